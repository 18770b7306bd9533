import { carryOut } from './carryOut';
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
  for (const answer of ['', 'Please log in', null])
    await expect(send(Promise.resolve(answer))).rejects.toThrow('without the message');
});
