/*
 * Checks that a `Channel` already on the screen brings the newest messages when it is given
 * another `target`, whether it was opened at an old message or at the end. The faked request tells
 * the two kinds of page apart by their ids, and a context consumer records the `place` that the
 * conversation has reached.
 */
import { render, waitFor } from '@testing-library/react-native';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import type { Place } from '../channel/useMessagePages';
import { Channel } from './Channel';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));

const request = async (_method: string, _path: string, body: { messages: object }) => {
  // A page around a message has the ids 50 to 79, the newest page 200 to 229.
  const first = 'id_around' in body.messages ? 50 : 200;
  const messages = Array.from({ length: 30 }, (_, index) => ({
    id: String(first + index),
    type: 'regular',
    created_at: new Date(first + index),
  }));
  return { channel: { id: 'ward', cid: 'messaging:ward' }, messages };
};

test.each([
  ['older messages', '50'],
  ['the newest ones', undefined],
])('who comes back by a notice to a chat with %s sees what is new', async (_, messageId) => {
  const client = { rest: { request }, userID: '1', dispatch: () => {} } as never;
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const context = { client, isOnline: true } as unknown as ChatContextValue;
  let place: Place | undefined;
  const look = (shown: ChannelContextValue) => {
    // Written at each render, so `waitFor` can see the latest place from outside the tree.
    place = shown.place;
    return null;
  };
  const at = (target: { messageId?: string }) => (
    <ChatContext value={context}>
      <Channel channel={channel} target={target}>
        <ChannelContext.Consumer>{look}</ChannelContext.Consumer>
      </Channel>
    </ChatContext>
  );
  const { rerender } = render(at({ messageId }));
  await waitFor(() => expect(place).toEqual({ id: messageId, number: 1 }));
  // The empty target is a new object, and that alone counts as coming again: the number goes from
  // 1 to 2.
  rerender(at({}));
  await waitFor(() => expect(place).toEqual({ id: undefined, number: 2 }));
  expect(channel.state.messages[0]?.id).toBe('200');
});
