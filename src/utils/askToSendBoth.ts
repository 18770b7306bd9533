import { translate } from '../i18n/i18n';
import { ask } from './ask';

/**
 * Asked when a first send has arrived although its answer was lost, and the doctor has changed the
 * text since. Tells whether he wants to send the changed one as well.
 */
export const askToSendBoth = (canReplace: boolean) =>
  ask(translate('common.alert'), translate('common.hasArrived'), [
    { text: translate(canReplace ? 'common.replaceFirst' : 'common.keepFirst'), value: false },
    { text: translate('common.sendBoth'), value: true },
  ]);
