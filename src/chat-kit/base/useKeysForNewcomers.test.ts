/*
 * Follows which channels have their keys shared after loading, after a new connection and after
 * somebody joins. Time is faked, so that delays and the later retry run at once.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ChatClient } from '../../platform/chat/ChatClient';
import type { DecryptedTexts } from '../../platform/encryption/DecryptedTexts';
import { useKeysForNewcomers } from './useKeysForNewcomers';

it('shares the keys after each connection and with whoever joins, on whatever screen', async () => {
  jest.useFakeTimers();
  const client = new ChatClient(() => '');
  const watched = client.channel('messaging', 'ab');
  const other = client.channel('messaging', 'cd');
  // Only this channel counts as loaded at the start; the other has to be watched first.
  watched.initialized = true;
  other.watch = jest.fn(async () => ({ channel: other.data }));
  const shareWithNewcomers = jest.fn().mockResolvedValue(true);
  const keys = { sharing: { shareWithNewcomers } } as unknown as DecryptedTexts;
  const { unmount } = renderHook(() => useKeysForNewcomers(client, keys));

  // Returns the channels shared since the last call, as splice empties the mock's record.
  const shared = async (event?: Parameters<typeof client.dispatch>[0]) => {
    if (event) client.dispatch(event);
    await act(() => jest.advanceTimersByTimeAsync(100));
    return shareWithNewcomers.mock.calls.splice(0).map(([{ id }]) => id);
  };
  const loaded = {
    type: 'channels.queried',
    queriedChannels: { channels: [{ channel: watched.data }] },
  };
  const joins = (cid: string) => ({ type: 'member.added', cid, member: { user_id: '7' } });
  expect(await shared()).toEqual(['ab']);
  expect(await shared(loaded)).toEqual([]);
  // A new object stands for a new connection, so the same event that just did nothing now shares
  // again.
  client.line = {};
  expect(await shared(loaded)).toEqual(['ab']);
  // Two joins in one channel lead to a single sharing.
  expect(
    await shared({ type: 'events.missed', missed: [1, 2].map(() => joins('messaging:cd')) }),
  ).toEqual(['cd']);
  expect(other.watch).toHaveBeenCalledTimes(1);

  // His own keys come a moment after him.
  shareWithNewcomers.mockResolvedValueOnce(false);
  // The mock answers false this once, which leaves the channel due for another try.
  expect(await shared(joins('messaging:ab'))).toEqual(['ab']);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(await shared()).toEqual(['ab']);
  unmount();
});
