/*
 * Runs tasks against stub channels that have just the methods each path calls, and checks which
 * outcome the message ends with. The first test covers sending at once, the second a correction
 * that first compares the message's present text.
 */
import { carryOut, carryOutLate } from './carryOut';
import type { PendingTask } from './PendingTask';

const message = { id: 'a', type: 'regular' as const, text: 'Kali 6,1', status: 'sending' as const };
const task: PendingTask = {
  channelId: 'ward',
  channelType: 'messaging',
  messageId: 'a',
  type: 'send-message',
  payload: [],
};

const send = (answer: Promise<unknown>) => {
  const channel = { cid: 'messaging:ward', sendMessage: () => answer };
  return carryOut({ channelOf: () => channel, client: {} } as never, task, message as never);
};

test('only a refusal ends a message; what a proxy says in the service’s place leaves it waiting', async () => {
  const refusal = Object.assign(new Error('Frozen'), { response: { status: 403 } });
  await expect(send(Promise.reject(refusal))).resolves.toMatchObject({
    message: { id: 'a', status: 'failed' },
  });
  // `carryOut` takes only `undefined` for a refusal, so even an empty text or null must reject and
  // keep the task for another try.
  for (const answer of ['', 'Please log in', null])
    await expect(send(Promise.resolve(answer))).rejects.toThrow('without the message');
});

test.each([
  ['still says what he had before him', '5000', true],
  ['says it already, as only the answer was lost', '2500', true],
  ['says something else by now', 'stop', false],
])('a correction that has waited goes out if the message %s', async (_, text, goesOut) => {
  const now = { ...message, status: undefined, text };
  const updateMessage = jest.fn(async (corrected: object) => ({
    message: { ...now, ...corrected },
  }));
  const channel = { getMessages: async () => ({ messages: [now] }) };
  const session = { channelOf: () => channel, client: { updateMessage } } as never;
  // The payload holds the new text and the one he had before him: "5000" and "2500" both let it
  // out, "stop" doesn't.
  const outcome = await carryOutLate(session, {
    ...task,
    type: 'update-message',
    payload: [{ id: 'a', text: '2500' }, '5000'],
  });
  expect(outcome.message).toMatchObject(
    goesOut ? { text: '2500' } : { text, refused: 'update-message', refused_text: '2500' },
  );
  // Where the service already says "2500", the correction is simply sent once more.
  expect(updateMessage).toHaveBeenCalledTimes(goesOut ? 1 : 0);
});
