/*
 * Checks what a message shows before the service has it: the message it quotes, and its time. Both
 * tests use a real client and channel without a connection.
 */
import { ChatClient } from '../../platform/chat/ChatClient';
import type { ChatMessage } from '../../platform/chat/records';
import { serverClock } from '../../utils/serverClock';
import { newMessage } from './newMessage';

// Makes the ids predictable; Jest lifts this call above the imports.
jest.mock('../../utils/newUUID', () => ({ newUUID: () => 'new' }));

test('what it answers is shown at once, in the channel and in a thread', () => {
  const channel = new ChatClient(() => '').channel('messaging', 'a');
  const parent: ChatMessage = { id: 'parent', type: 'regular', created_at: new Date(1) };
  const reply = { ...parent, id: 'reply', parent_id: 'parent' };
  for (const message of [parent, reply]) channel.state.arrive(message);
  const quotedBy = (quoted_message_id?: string) =>
    newMessage(channel, undefined, { quoted_message_id }).quoted_message?.id;
  expect([quotedBy('parent'), quotedBy('reply'), quotedBy()]).toEqual([
    'parent',
    'reply',
    undefined,
  ]);
});

test('a new message stands at its hour on a phone whose clock is a day ahead', () => {
  const yesterday = Date.now() - 86_400_000;
  // The header puts the service a day behind the phone.
  serverClock.hear({ headers: { date: new Date(yesterday).toUTCString() } });
  const time = new ChatClient(() => '').channel('messaging', 'a').timeForNew();
  // The clock is shared by the whole module, so it is set right again before the check.
  serverClock.hear({ headers: { date: new Date().toUTCString() } });
  // A date header has whole seconds only, so up to one second is lost.
  expect(Math.abs(time.getTime() - yesterday)).toBeLessThan(5000);
});
