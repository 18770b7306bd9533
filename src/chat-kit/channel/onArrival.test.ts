/*
 * Plays a series of events to one subscription and counts the checks after each. The counts add
 * up, so the order of the rows matters: typing counts only if nothing has been checked since the
 * member last came.
 */
import type { ChannelState } from '../../platform/chat/ChannelState';
import { Listenable } from '../../platform/chat/Listenable';
import type { ChatEvent } from '../../platform/chat/records';
import { onArrival } from './onArrival';

class Channel extends Listenable {
  /**
   * Of these two members, '1' is the doctor himself, so only events of '2' can lead to a check.
   */
  state = { members: { '1': {}, '2': {} } } as unknown as ChannelState;
  ownId = '1';
  hear(type: string, id: string, more: Partial<ChatEvent> = {}) {
    this.tell({ type, user: { id }, ...more });
    // Time for a check that fails
    return new Promise(setImmediate);
  }
}

test('a member who may hold a new phone is checked once each time he comes, and again after a failure', async () => {
  const channel = new Channel();
  const check = jest.fn(async () => {});
  const subscription = onArrival(channel, check);
  for (const [type, id, more, times] of [
    ['typing.start', '1', {}, 0],
    ['typing.start', 'stranger', {}, 0],
    ['message.read', '2', {}, 0],
    ['typing.start', '2', {}, 1],
    ['typing.start', '2', {}, 1],
    ['watchers.changed', '2', { online: false }, 1],
    ['watchers.changed', '2', { online: true }, 2],
    ['user.presence.changed', '2', { user: { id: '2', online: true } }, 3],
    ['typing.start', '2', {}, 3],
  ] as const) {
    await channel.hear(type, id, more);
    // The type is compared along with the count so that a failing row can be told by its name.
    expect([type, check.mock.calls.length]).toEqual([type, times]);
  }
  // Three checks have been made so far. Coming online starts the fourth, which fails and is
  // forgotten, so the typing that follows starts a fifth.
  check.mockRejectedValueOnce(new Error('Network Error'));
  await channel.hear('watchers.changed', '2', { online: true });
  await channel.hear('typing.start', '2');
  expect(check).toHaveBeenCalledTimes(5);
  subscription.unsubscribe();
});
