import { act, render, screen } from '@testing-library/react-native';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import { newMessageId } from '../../platform/chat/messageId';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import { CoverHost } from '../conversation/CoverHost';
import { SCREENSHOT_TEXT } from '../texts/screenshotText';
import { Message } from './Message';

const UUID = '0b8f7a52-6c1d-4e3f-9a2b-5d4c3e2f1a0b';

const draw = (more: Partial<ChatMessage> = {}, decrypted?: DecryptedText) => {
  const client = { userID: '1' } as never;
  const decryptedTexts = { watch: () => () => {}, read: () => decrypted };
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const message = { id: '7', type: 'regular' as const, created_at: new Date(7), text: '', ...more };
  render(
    <ChatContext value={{ client, decryptedTexts } as unknown as ChatContextValue}>
      <ChannelContext value={{ channel } as unknown as ChannelContextValue}>
        <CoverHost>
          <Message row={{ message, groupStyle: 'single', readBy: 0 }} isGroup={false} />
        </CoverHost>
      </ChannelContext>
    </ChatContext>,
  );
  return { channel, message };
};

test('an answer that has failed can be found also when it is the first', () => {
  const { channel, message } = draw();
  const answer = { ...message, id: '8', parent_id: '7', status: 'failed' as const };
  const way = { name: /Chủ đề trả lời, Chưa gửi/i };
  expect(screen.queryByRole('button', way)).toBeNull();
  act(() => channel.hear({ type: 'message.new', message: answer }));
  expect(screen.getByRole('button', way)).toBeOnTheScreen();
});

test('a change is told with its time, since answers may have come before it', () => {
  draw();
  expect(screen.queryByText(/^Đã sửa/)).toBeNull();
  draw({ created_at: new Date(2026, 1, 3, 9, 5), edited_at: new Date(2026, 1, 3, 9, 20) });
  expect(screen.getByText('Đã sửa 09:20')).toBeOnTheScreen();
  draw({ created_at: new Date(2026, 1, 3, 9, 5), edited_at: new Date(2026, 1, 4, 7, 0) });
  expect(screen.getByText('Đã sửa 07:00 04/02/2026')).toBeOnTheScreen();
});

/** In seconds after nine */
const at = (second: number) => new Date(2026, 1, 3, 9, 0, second);
const [anh, lan] = [{ id: '501' }, { id: '507' }];
const order = { id: '6', type: 'regular' as const, text: '', user: anh, created_at: at(0) };

test.each([
  ['before the correction', { written: 10, arrived: 10, saw: 0, user: lan }, true],
  [
    'without a connection, after the correction',
    { written: 25, arrived: 50, saw: 0, user: lan },
    true,
  ],
  ['as the correction came', { written: 20, arrived: 21, saw: 0, user: lan }, true],
  ['after the correction', { written: 25, arrived: 26, saw: 20, user: lan }, false],
  [
    'in an older part of the chat, after it',
    { written: 25, arrived: 26, saw: 0, user: lan },
    false,
  ],
  ['by whoever has corrected it', { written: 10, arrived: 10, saw: 0, user: anh }, false],
])(
  'a corrected order, answered %s, says what the answer is about',
  (_, { written, arrived, saw, user }, isOfEarlier) => {
    const known = [{ ...order, created_at: at(saw) }];
    const id = newMessageId('507', UUID, known, at(written));
    draw({ id, user, created_at: at(arrived), quoted_message: { ...order, edited_at: at(20) } });
    const words = isOfEarlier ? 'Đã sửa 09:00, sau khi có phản hồi' : 'Đã sửa 09:00';
    expect(screen.getByText(words)).toBeOnTheScreen();
  },
);

test('a thumb up or an answer from before a correction does not pass for one to the new text', () => {
  const like = { type: 'like', message_id: '7', user_id: '507', updated_at: at(10) };
  const corrected = { user: anh, created_at: at(0), edited_at: at(20) };
  draw({ ...corrected, latest_reactions: [{ ...like, created_at: at(30) }] });
  expect(screen.getByText('Đã sửa 09:00')).toBeOnTheScreen();
  draw({ ...corrected, latest_reactions: [{ ...like, created_at: at(10) }] });
  expect(screen.getByText('Đã sửa 09:00, sau khi có phản hồi')).toBeOnTheScreen();
  const { channel, message } = draw(corrected);
  const answer = { ...message, id: '8', parent_id: '7', user: lan, created_at: at(10) };
  act(() => channel.hear({ type: 'message.new', message: { ...answer, edited_at: undefined } }));
  expect(screen.getByText('Đã sửa 09:00, sau khi có phản hồi')).toBeOnTheScreen();
});

test('a plain "yes" from before a correction does not pass for one to the new text', () => {
  const { channel, message } = draw({ user: anh, created_at: at(0), edited_at: at(20) });
  const say = (one: ChatMessage) => act(() => channel.hear({ type: 'message.new', message: one }));
  say(message);
  say({ ...order, id: '8', created_at: at(5) });
  expect(screen.getByText('Đã sửa 09:00')).toBeOnTheScreen();
  say({ ...order, id: '9', user: lan, created_at: at(10) });
  expect(screen.getByText('Đã sửa 09:00, sau khi có tin nhắn tiếp theo')).toBeOnTheScreen();
});

test('who asks for a "yes" to his own order, and then corrects that, has none to the new one', () => {
  const corrected = { ...order, edited_at: at(20) };
  const ask = { id: '8', user: anh, created_at: at(5), quoted_message: corrected };
  const like = { type: 'like', message_id: '8', user_id: '507', updated_at: at(10) };
  draw({ ...ask, latest_reactions: [{ ...like, created_at: at(30) }] });
  expect(screen.getByText('Đã sửa 09:00')).toBeOnTheScreen();
  draw({ ...ask, latest_reactions: [{ ...like, created_at: at(10) }] });
  expect(screen.getByText('Đã sửa 09:00, sau khi có phản hồi')).toBeOnTheScreen();

  const question = { ...order, id: '8', created_at: at(5) };
  const yes = { ...order, id: '9', user: lan, created_at: at(10), quoted_message_id: '8' };
  const liked = { ...question, latest_reactions: [{ ...like, created_at: at(10) }] };
  const inThread = { ...liked, parent_id: '7' };
  for (const [when, news] of [
    ['tin nhắn tiếp theo', [question, yes]],
    ['tin nhắn tiếp theo', [liked]],
    ['phản hồi', [inThread]],
  ] as const) {
    const { channel, message } = draw({ user: anh, created_at: at(0), edited_at: at(20) });
    act(() => {
      for (const one of [message, ...news]) channel.hear({ type: 'message.new', message: one });
    });
    expect(screen.getByText(`Đã sửa 09:00, sau khi có ${when}`)).toBeOnTheScreen();
  }
});

test('a message that has waited for a connection says when it was written', () => {
  const written = new Date(2026, 1, 3, 9, 5);
  const id = newMessageId('507', UUID, [], written);
  draw({ id, created_at: new Date(2026, 1, 3, 9, 6) });
  expect(screen.queryByText(/^Viết lúc/)).toBeNull();
  draw({ id, created_at: new Date(2026, 1, 3, 14, 0) });
  // It may be set to whatever he likes.
  screen.getByText('Viết lúc 09:05 theo giờ trên máy người gửi');
});

test.each<[what: string, DecryptedText]>([
  ['the word on a screenshot', { text: SCREENSHOT_TEXT }],
  ['a text that nobody can read', { failure: new Error('another key') }],
])('nobody exchanges a photo unseen beside %s', (_, decrypted) => {
  draw({ text: 'sealed', edited_at: new Date(8) }, decrypted);
  expect(screen.getByText(/^Đã sửa/)).toBeOnTheScreen();
});
