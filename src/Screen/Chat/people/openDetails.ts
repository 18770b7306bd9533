/*
 * Puts the keyboard away and opens the details of a conversation. isOneOnOne decides between the
 * two screens, and both get the channel's id as their parameter.
 */
import { Keyboard } from 'react-native';
import { isOneOnOne } from '../../../chat-kit/channel/channelMembers';
import type { OwnScreen } from '../../../navigation/useOwnScreen';
import type { ChatChannel } from '../../../platform/chat/ChatChannel';

/** Who belongs to a conversation, and its settings */
export const openDetails = ({ navigate }: OwnScreen, channel: ChatChannel) => {
  Keyboard.dismiss();
  navigate(isOneOnOne(channel) ? 'OneOnOneChannelDetailScreen' : 'GroupChannelDetailsScreen', {
    channelId: channel.id ?? '',
  });
};
