import { Image } from 'react-native';
import type { ConversationSummary } from '../../../../api/records/chatLookups';
import { Images } from '../../../../Image/Images';
import { navigate } from '../../../../navigation/navigationService';
import { ConversationRow } from './ConversationRow';

type Props = { conversation: ConversationSummary };

export const GroupRow = ({ conversation: { twilio_conv_id, name, unread_count } }: Props) => (
  <ConversationRow
    picture={<Image source={Images.TAG} resizeMode="contain" style={{ height: 20, width: 20 }} />}
    name={name}
    unread={unread_count}
    onPress={() =>
      navigate('TwilioChatRoom', { channelId: twilio_conv_id, channelName: name, isGroup: true })
    }
  />
);
