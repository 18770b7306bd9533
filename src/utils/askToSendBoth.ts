import { translate } from '../i18n/i18n';
import { alert } from './alert';

/**
 * Asked when a first send has arrived although its answer was lost, and the doctor has changed the
 * text since. Tells whether he wants to send the changed one as well.
 */
export const askToSendBoth = (canReplace: boolean) =>
  new Promise<boolean>((resolve) => {
    alert(translate('common.alert'), translate('common.hasArrived'), [
      {
        text: translate(canReplace ? 'common.replaceFirst' : 'common.keepFirst'),
        onPress: () => resolve(false),
      },
      { text: translate('common.sendBoth'), onPress: () => resolve(true) },
    ]);
  });
