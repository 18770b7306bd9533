/*
 * Draws a group conversation with a fixed tag picture and the group's own name. A tap opens the
 * room without a peer, so senders there are found among the members.
 */
import { Image } from 'react-native';
import type { ConversationSummary } from '../../../../api/records/chatLookups';
import { Images } from '../../../../Image/Images';
import { useOwnScreen } from '../../../../navigation/useOwnScreen';
import { ConversationRow } from './ConversationRow';

type Props = { conversation: ConversationSummary };

export const GroupRow = ({ conversation: { twilio_conv_id, name, unread_count } }: Props) => {
  const { navigate } = useOwnScreen();
  return (
    <ConversationRow
      picture={<Image source={Images.TAG} resizeMode="contain" style={{ height: 20, width: 20 }} />}
      name={name}
      unread={unread_count}
      onPress={() =>
        navigate('TwilioChatRoom', { channelId: twilio_conv_id, channelName: name, isGroup: true })
      }
    />
  );
};
