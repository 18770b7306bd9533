/*
 * Checks two limits of the chat by calling its code directly. The first test sends messages
 * through the request handler as a signed-in author and adds up the size of the answers over a
 * simulated hour. The second works on the count of newcomers itself.
 */
import assert from 'node:assert/strict';
import { mock, test } from 'node:test';
import type { ChatMessage, MessageToSend } from '../../src/platform/chat/records.ts';
import '../appModules.ts';
import { MINUTE } from '../clock.ts';
import type { Call, Handler } from '../router.ts';
import { startSession } from '../sessions.ts';

// Static imports run before this assignment, so the modules below are loaded with await import and
// find the port already set.
process.env.PORT = '0';
const { chatRequests } = await import('./requests.ts');
const { addChannel } = await import('./channels.ts');
const { bringIn, countNewcomers } = await import('./newcomers.ts');
const { chatTokenOf } = await import('./users.ts');

const [AUTHOR, OTHER] = [1001, 1007];

test('nobody fills phones by answers of two letters, with each of which comes a long text', async () => {
  // Only Date is faked, and it moves by tick alone, so the 50 tries of one minute share one
  // instant.
  mock.timers.enable({ apis: ['Date'], now: Date.now() });
  const { cid } = addChannel({ id: 'ngap', created_by: AUTHOR, members: [OTHER] });
  const authorization = `Bearer ${chatTokenOf(startSession(AUTHOR))}`;
  const { open } = chatRequests['POST api/chat/channels/:cid/messages'] as { open: Handler };
  const write = async (message: MessageToSend) => {
    const call = { params: { cid }, body: { message }, request: { headers: { authorization } } };
    return (await open(call as never as Call)) as { message: ChatMessage };
  };
  const { message } = await write({ text: 'x'.repeat(20_000) });
  let length = 0;
  for (let minute = 0; minute < 60; minute += 1) {
    mock.timers.tick(MINUTE);
    for (let count = 0; count < 50; count += 1)
      await write({ text: 'ok', quoted_message_id: message.id }).then(
        (answer) => (length += JSON.stringify(answer).length),
        () => {},
      );
  }
  // With 20,000 quoted characters per accepted answer, the bounds stand for roughly 1,000 to 1,500
  // of the 3,000 tries; refused ones add nothing.
  assert.ok(length > 20_000_000 && length < 31_000_000, `${length}`);
  mock.timers.reset();
});

test('whoever has brought in a thousand people today may still leave a group, or take somebody out', async () => {
  const channel = addChannel({ id: 'dong-nguoi', created_by: AUTHOR, members: [OTHER] });
  const people = Array.from({ length: 1000 }, (_, index) => 5000 + index);
  // Fills the count, so that one more newcomer throws while an empty list still passes.
  countNewcomers(AUTHOR, people);
  assert.throws(() => bringIn(channel, AUTHOR, [1002]));
  bringIn(channel, AUTHOR, []);
});
