import { translate } from '../i18n/i18n';
import { alert } from './alert';

/**
 * What was sent first has arrived although its answer got lost, and the doctor has changed it since.
 * Tells whether he wants the changed one beside it.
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
