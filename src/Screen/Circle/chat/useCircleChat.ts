/*
 * Opens the chat of a circle by the quickest way there is. Once encryption is ready, `openChat`
 * looks among the channels on the device, then asks through `findChannel`, and passes the result
 * to `open`. With a channel, `open` goes to it; without one, the owner is offered the move and
 * other members get the older conversation with a notice. `isBusy` covers the request alone, since
 * the local look-up is immediate.
 */
import { useMutation } from '@tanstack/react-query';
import type { Circle } from '../../../api/records/circles';
import { useChatContext } from '../../../chat-kit/base/ChatContext';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useSession } from '../../../session/useSession';
import { alert } from '../../../utils/alert';
import { tell } from '../../../utils/tell';
import { findChannel } from '../../Chat/shared/moveConversation';
import { useEncryptionStart } from '../../Chat/shared/useEncryptionStart';
import { useRefusedMember } from '../queries';
import { isOwnerOf } from '../records';
import { tellCircleFailure } from '../shared/tellCircleFailure';

/** The circle's encrypted chat. Until its owner has moved it there, the older one can be read. */
export const useCircleChat = (circle: Circle) => {
  const t = useText();
  const userId = useSession()?.userID;
  const { isInFront, navigate, navigateToChannel } = useOwnScreen();
  const { client } = useChatContext();
  const encryption = useEncryptionStart();
  const { name, twilio_conversation: older } = circle;
  // Empty when the circle has no older conversation; `openChat` stops there, because both look-ups
  // go by this id.
  const conversation = older?.twilio_conv_id ?? '';

  // The notice tells members why they are in the older chat; the owner, who chose it in the alert,
  // gets none.
  const openOlder = (notice?: 'Channel.circleNotMoved') =>
    navigate('TwilioChatRoom', { channelId: conversation, channelName: older?.name, notice });

  const offerMove = () =>
    alert(t('common.alert'), t('common.alertContent.alertChat'), [
      {
        text: t('common.alertContent.alertChatUpgradeV2'),
        onPress: () => navigate('CircleChatMigration', { CircleDetails: circle }),
      },
      { text: t('Channel.olderConversation'), onPress: () => openOlder() },
      { text: t('common.close'), style: 'cancel' },
    ]);

  // A missing id means that no encrypted channel was found, not that the search failed.
  const open = (channelId?: string) => {
    if (channelId) navigateToChannel(channelId);
    else if (isOwnerOf(circle, userId)) offerMove();
    else openOlder('Channel.circleNotMoved');
  };

  /** Looks among the channels on this device, which needs no request. */
  const known = () =>
    Object.values(client?.activeChannels ?? {}).find(
      ({ data, hasEnded }) => data.twillioId === conversation && !hasEnded,
    )?.id;

  const explain = useRefusedMember(circle.id);
  // A failed search goes to `explain` first; what that throws ends up in `onError`.
  const search = useMutation({ mutationFn: () => findChannel(conversation).catch(explain) });
  const openChat = () => {
    if (!conversation)
      return alert(t('common.alert'), `${t('CircleDetail.noCircleRoom')} "${name}"`);
    const channelId = known();
    if (channelId) return open(channelId);
    // The doctor may have gone elsewhere before the answer arrives. `isInFront` then keeps a late
    // result from navigating or showing a failure over another screen.
    search.mutate(undefined, {
      onSuccess: (found) => isInFront() && open(found),
      onError: (failure) => isInFront() && tellCircleFailure(failure),
    });
  };

  return {
    isBusy: search.isPending,
    // A press before encryption is ready is not remembered: it shows a message, and after a failed
    // start also tries again, so the doctor has to press once more.
    open: () => {
      if (encryption.isReady) return openChat();
      const { hasFailed, retry } = encryption;
      if (hasFailed) {
        tell(t('common.alert'), { more: t('Channel.cannotStart') });
        retry();
      } else tell(t('common.alert'), { more: t('Channel.encryptionStarts'), time: 1000 });
    },
  };
};
