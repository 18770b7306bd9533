/*
 * Runs `tellLineIsOpen` down both its paths: offline, where it only sets the manager online and
 * returns, and online, where it refetches active queries that failed for want of a network.
 */
import { onlineManager, QueryObserver } from '@tanstack/react-query';
import { pass } from '../testing/pass';
import { NETWORK_ERROR } from './isNetworkFailure';
import { queryClient } from './queryClient';
import { tellLineIsOpen } from './tellLineIsOpen';

test('a socket that connects ends “no network”, and has what was missed read anew', async () => {
  onlineManager.setOnline(false);
  tellLineIsOpen();
  expect(onlineManager.isOnline()).toBe(true);

  const load = jest.fn().mockRejectedValueOnce({ message: NETWORK_ERROR }).mockResolvedValue('Hoa');
  const other = jest.fn().mockRejectedValue({ message: 'Refused', response: { status: 500 } });
  const [patient, refused] = [load, other].map(
    (queryFn, place) =>
      new QueryObserver(queryClient, { queryKey: [place], queryFn, retry: false }),
  );
  // A query without a subscriber isn't active, so the refetch would pass it over.
  const stops = [patient, refused].map((query) => query?.subscribe(() => {}));
  await pass();
  expect(patient?.getCurrentResult().isError).toBe(true);
  tellLineIsOpen();
  await pass();
  expect(patient?.getCurrentResult().data).toBe('Hoa');
  // An answer with status 500 isn't a network failure, so this query isn't read again.
  expect(other).toHaveBeenCalledTimes(1);
  for (const stop of stops) stop?.();
  queryClient.clear();
});
