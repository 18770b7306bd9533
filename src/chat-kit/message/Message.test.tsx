/*
 * Draws one Message at a time and looks for what can be read or pressed on the screen: the way to
 * a failed answer, the sign of a correction, the status of an own message and the cut of a quote.
 * The channel is a real ChatChannel, so events can be sent through it, while the store of readable
 * texts is a stub. The expected words are Vietnamese, so that must be the language in use.
 */
import { act, render, screen } from '@testing-library/react-native';
import { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import type { DecryptedText } from '../../platform/encryption/DecryptedTexts';
import { ChatContext, type ChatContextValue } from '../base/ChatContext';
import { ChannelContext, type ChannelContextValue } from '../channel/ChannelContext';
import { CoverHost } from '../conversation/CoverHost';
import { Message } from './Message';
import { type MessageRow, messageRows } from './messageRows';

/**
 * The defaults give a message standing alone that nobody has read; more and place override them.
 * With isGroup false no number of readers is added to the status, so it can be found by its bare
 * words.
 */
const draw = (
  more: Partial<ChatMessage> = {},
  decrypted?: DecryptedText,
  place: Partial<MessageRow> = {},
) => {
  // Tests make a message the reader's own by giving its user this same id.
  const client = { userID: '1' } as never;
  // Whichever message is asked for gets the same text, a quoted one too.
  const decryptedTexts = { watch: () => () => {}, read: () => decrypted };
  const channel = new ChatChannel(client, 'messaging', 'ward');
  const message = { id: '7', type: 'regular' as const, created_at: new Date(7), text: '', ...more };
  render(
    <ChatContext value={{ client, decryptedTexts } as unknown as ChatContextValue}>
      <ChannelContext value={{ channel } as unknown as ChannelContextValue}>
        <CoverHost>
          <Message
            row={{ message, groupStyle: 'single', readBy: 0, readAnewBy: 0, ...place }}
            isGroup={false}
          />
        </CoverHost>
      </ChannelContext>
    </ChatContext>,
  );
  return { channel, message };
};

// The message has no reply_count, so the row of answers can come only from the failed answer that
// the channel hears of.
test('an answer that has failed can be found also when it is the first', () => {
  const { channel, message } = draw();
  const answer = { ...message, id: '8', parent_id: '7', status: 'failed' as const };
  const way = { name: /Chủ đề trả lời, Chưa gửi/i };
  expect(screen.queryByRole('button', way)).toBeNull();
  act(() => channel.hear({ type: 'message.new', message: answer }));
  expect(screen.getByRole('button', way)).toBeOnTheScreen();
});

// Screen looks at the latest drawing alone: the 2 at the end are the message and its quote, not
// leftovers of the drawing before.
test('a text that carries the sign of a change says so, also where another message quotes it', () => {
  const decrypted = { text: 'Insulin 4', isEdited: true };
  const { message } = draw({ text: 'sealed' });
  expect(screen.queryByText('Đã sửa')).toBeNull();
  draw({ text: 'sealed' }, decrypted);
  expect(screen.getAllByText('Đã sửa')).toHaveLength(1);
  draw({ text: 'sealed', quoted_message: { ...message, id: '6' } }, decrypted);
  expect(screen.getAllByText('Đã sửa')).toHaveLength(2);
});

// Written at 7 and changed at 40: a mark of 30 covers the writing but not the correction, 50
// covers both. A reaction also moves updated_at, yet without isEdited the 30 is enough.
test.each([
  ['a corrected dose', { text: 'Insulin 4', isEdited: true }, 30, 'Đã gửi'],
  ['a corrected dose that he has seen', { text: 'Insulin 4', isEdited: true }, 50, 'Đã xem'],
  ['a dose to which somebody has reacted', { text: 'Insulin 20' }, 30, 'Đã xem'],
])('%s is as read as what stands there', (_, decrypted, mark, status) => {
  const own = { text: 'sealed', user: { id: '1' }, updated_at: new Date(40) };
  const [row] = messageRows(
    [{ id: '7', type: 'regular', created_at: new Date(7), ...own }],
    [mark],
  );
  draw(own, decrypted, row);
  expect(screen.getByText(status)).toBeTruthy();
});

// The readAnewBy of 0 from draw is below the readBy of 1, which brings out a footer that a 'top'
// row otherwise lacks.
test('a correction in the middle of a run that has been read shows that it has not', () => {
  const place = { groupStyle: 'top', readBy: 1 } as const;
  const own = { text: 'sealed', user: { id: '1' } };
  draw(own, { text: 'Insulin 20' }, place);
  expect(screen.queryByText('Đã gửi')).toBeNull();
  draw(own, { text: 'Insulin 4', isEdited: true }, place);
  expect(screen.getByText('Đã gửi')).toBeTruthy();
});

test('of a quoted message all lines of its first 170 characters can be read', () => {
  const quoted_message = {
    id: '6',
    type: 'regular',
    text: 'sealed',
    created_at: new Date(6),
  } as const;
  draw({ quoted_message }, { text: 'x'.repeat(200) });
  const quote = screen.getByText(`${'x'.repeat(170)}...`);
  expect(quote.props.numberOfLines).toBeUndefined();
});
