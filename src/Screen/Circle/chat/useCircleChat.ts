import { useNavigation } from '@react-navigation/native';
import type { Circle } from '../../../api/records/circles';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useText } from '../../../i18n/useText';
import { navigateToChannel } from '../../../navigation/navigateToChannel';
import { navigate } from '../../../navigation/navigationService';
import { useSession } from '../../../session/useSession';
import { alert } from '../../../utils/alert';
import { showToast } from '../../../utils/showToast';
import { findChannel } from '../../Chat/shared/moveConversation';
import { useEncryptionStart } from '../../Chat/shared/useEncryptionStart';
import { useChange } from '../shared/useChange';
import { useKeysForNewcomers } from './useKeysForNewcomers';

/** The circle's encrypted chat. Until its owner has moved it there, the older one can be read. */
export const useCircleChat = (circle: Circle) => {
  const t = useText();
  const userId = useSession()?.userID;
  const { isFocused } = useNavigation();
  const encryption = useEncryptionStart();
  const { isBusy, change } = useChange();
  const { name, created_by, twilio_conversation: older } = circle;

  const { data: known } = useScreenQuery({
    queryKey: ['circle_chat', older?.twilio_conv_id],
    queryFn: async () => (await findChannel(older?.twilio_conv_id ?? '')) ?? null,
    enabled: !!older,
  });
  useKeysForNewcomers(known, circle.member_count);

  const openOlder = () =>
    navigate('TwilioChatRoom', { channelId: older?.twilio_conv_id, channelName: older?.name });

  const offerMove = () =>
    alert(t('common.alert'), t('common.alertContent.alertChat'), [
      {
        text: t('common.alertContent.alertChatUpgradeV2'),
        onPress: () => navigate('CircleChatMigration', { CircleDetails: circle }),
      },
      { text: t('Channel.olderConversation'), onPress: openOlder },
      { text: t('common.close'), style: 'cancel' },
    ]);

  const openChat = async () => {
    if (!older) return alert(t('common.alert'), `${t('CircleDetail.noCircleRoom')} "${name}"`);
    // The owner may have moved it since the circle was opened.
    const channel = known ?? (await findChannel(older.twilio_conv_id));
    if (!isFocused()) return;
    if (channel) navigateToChannel(channel);
    else if (created_by === userId) offerMove();
    else openOlder();
  };

  return {
    isBusy,
    open: () => {
      if (encryption.isReady) return change(openChat);
      const { hasFailed, retry } = encryption;
      if (hasFailed) {
        showToast(true, 'success', t('common.alert'), t('Channel.cannotStart'));
        retry();
      } else showToast(true, 'success', t('common.alert'), t('Channel.encryptionStarts'), 1000);
    },
  };
};
