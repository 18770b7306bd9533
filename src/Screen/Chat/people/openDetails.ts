import { Keyboard } from 'react-native';
import { isDirect } from '../../../chat-kit/channelList/displayAvatar';
import { navigate } from '../../../navigation/navigationService';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';

/** Who belongs to a conversation, and its settings */
export const openDetails = (channel: ChatChannel) => {
  const { id = '', state } = channel;
  const isOneOnOne = isDirect(channel) && Object.keys(state.members).length === 2;
  Keyboard.dismiss();
  navigate(isOneOnOne ? 'OneOnOneChannelDetailScreen' : 'GroupChannelDetailsScreen', {
    channelId: id,
  });
};
