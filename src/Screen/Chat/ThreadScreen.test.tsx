/*
 * Checks that a half-written answer in a thread is still on the screen after its author was
 * removed from the group.
 */
import { screen } from '@testing-library/react-native';
import { ChatContext, type ChatContextValue } from '../../chat-kit/base/ChatContext';
import { composerOf } from '../../chat-kit/composer/composerOf';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { openScreen } from '../../testing/openScreen';
import ThreadScreen from './ThreadScreen';

/**
 * Its requests never settle, so the screen has to draw from what the channel already holds.
 */
const rest = { request: () => new Promise(() => {}) };
const channel = new ChatChannel({ rest, userID: '1' } as never, 'messaging', 'ward');
const context = { client: { userID: '1', channel: () => channel } } as unknown as ChatContextValue;

const SignedIn = () => (
  <ChatContext value={context}>
    <ThreadScreen />
  </ChatContext>
);

test('who was taken out of a group while he answered in a thread still has that answer', async () => {
  // Two drafts, one of the conversation and one of thread 'm': finding the second text shows that
  // the thread's own composer is used. The removal is heard after both are written.
  composerOf(channel).store.setState({ text: 'Em đồng ý' });
  composerOf(channel, 'm').store.setState({ text: 'Giảm còn 10 đơn vị' });
  channel.hear({ type: 'notification.removed_from_channel' });
  const thread = { id: 'm', type: 'regular', created_at: '2026-01-01' };
  await openScreen(SignedIn, {}, { channelId: 'ward', thread });
  expect(screen.getByText('Giảm còn 10 đơn vị')).toBeOnTheScreen();
});
