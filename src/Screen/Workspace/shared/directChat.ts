import { backEnd } from '../../../api/backEnd';
import type { Id } from '../../../api/records/values';
import { translate } from '../../../i18n/i18n';
import type { OwnScreen } from '../../../navigation/useOwnScreen';
import { alert } from '../../../utils/alert';
import { logFailure } from '../../../utils/logFailure';
import { tell } from '../../../utils/tell';
import { findChannel, moveConversation } from '../../Chat/shared/moveConversation';

/** The screen that asks for a chat */
type Asking = Pick<OwnScreen, 'isInFront' | 'navigateToChannel'> & {
  setBusy: (isBusy: boolean) => void;
};

/** Opens the encrypted chat with a colleague, or offers to move the older conversation there. */
export const openDirectChat = async (userId: Id | undefined, name: string, screen: Asking) => {
  screen.setBusy(true);
  try {
    if (!userId) throw new Error('no account');
    const { twilio_conv_id: conversation } = await backEnd().createDirectMsg(userId);
    if (!conversation) return;
    const channel = await findChannel(conversation);
    if (!screen.isInFront()) return;
    if (channel) screen.navigateToChannel(channel);
    else offerUpgrade(() => upgradeDirectConversation(conversation, name, screen));
  } catch (failure) {
    logFailure('Direct chat', failure);
    if (!screen.isInFront()) return;
    alert(
      translate('common.alert'),
      translate('common.alertContent.alertChatError', { userName: name }),
    );
  } finally {
    screen.setBusy(false);
  }
};

const offerUpgrade = (onPress: () => void) =>
  alert(translate('common.alert'), translate('common.alertContent.alertChat'), [
    { text: translate('common.alertContent.alertChatUpgradeV2'), onPress },
    { text: translate('common.close'), style: 'cancel' },
  ]);

/** Moves a conversation to an encrypted channel and opens it. */
export const upgradeDirectConversation = async (
  conversation: string,
  name: string,
  screen: Asking,
) => {
  screen.setBusy(true);
  try {
    const move = await moveConversation(conversation);
    if ('channelId' in move) {
      tell(translate('Channel.success'));
      if (screen.isInFront()) screen.navigateToChannel(move.channelId);
    } else if ('leftBehind' in move) tell(translate('Channel.cannotConvert2', { username: name }));
  } catch (failure) {
    logFailure('Chat upgrade', failure);
    alert(translate('Channel.transitionFailed'), translate('Channel.tryAgainOrContact'));
  } finally {
    screen.setBusy(false);
  }
};
