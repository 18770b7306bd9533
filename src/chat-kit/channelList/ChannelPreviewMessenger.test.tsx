/*
 * Draws one row with a real client and channel filled by hand, and reads its spoken label before
 * and after the colleague is muted.
 */
import { render, screen } from '@testing-library/react-native';
import { ChatClient } from '../../platform/chat/ChatClient';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelPreviewMessenger } from './ChannelPreviewMessenger';
import { ChannelsContext } from './ChannelsContext';
import type { ChannelPreviewProps } from './channelPreviewProps';
import { MessageReadStatus } from './latestMessagePreview';

const [anh, duc] = [
  { id: '1001', name: 'Nguyễn Minh Anh' },
  { id: '1008', name: 'Trần Anh Đức' },
];

test('a chat says that its colleague is muted: somebody may have done it at a computer left alone', () => {
  const client = new ChatClient(() => '');
  client.user = anh;
  const channel = client.channel('messaging', '!members-anh-duc');
  // Members are kept by user id, the same shape in which the row looks for the other person.
  channel.state.members = Object.fromEntries(
    [anh, duc].map((user) => [user.id, { user_id: user.id, user }]),
  );
  const preview: ChannelPreviewProps = {
    channel,
    unread: 2,
    latestMessagePreview: {
      isDecrypted: true,
      previews: [],
      status: MessageReadStatus.NOT_SENT_BY_CURRENT_USER,
      dateText: '01:02',
    },
  };
  // Only `mutedUsers` differs between the two drawings; the channel's own mute is not touched, so
  // the added words must come from muting the person.
  const row = (muted: (typeof duc)[]) => {
    const mutedUsers = muted.map((target) => ({ user: anh, target }));
    return (
      <ChatContext value={{ client, mutedUsers } as ChatContextValue}>
        <ChannelsContext value={{}}>
          <ChannelPreviewMessenger {...preview} />
        </ChannelsContext>
      </ChatContext>
    );
  };
  const { rerender } = render(row([]));
  // `getByRole` throws if no button has this name, so it is the check itself. The empty preview
  // and the status of a message by somebody else add nothing to the label, not even a comma.
  screen.getByRole('button', { name: 'Trần Anh Đức, Tin nhắn chưa đọc: 2, 01:02' });
  rerender(row([duc]));
  screen.getByRole('button', { name: 'Trần Anh Đức, Đã tắt tiếng, Tin nhắn chưa đọc: 2, 01:02' });
});
