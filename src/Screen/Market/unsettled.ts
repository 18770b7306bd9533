import { useQuery } from '@tanstack/react-query';
import type { EcomOrder } from '../../api/records/market';
import type { Milliseconds } from '../../api/records/values';
import { reload } from '../../api/reload';
import { READ_ONCE } from '../../api/useScreenQuery';
import { withLock } from '../../platform/tabs/withLock';
import { currentSession } from '../../session/currentSession';
import { queryClient } from '../../utils/queryClient';
import { steadyStorage } from '../../utils/steadyStorage';
import { JsonString } from '../../utils/text';

type OrderId = EcomOrder['id'];

/** Orders and payments that may have succeeded although their answer was lost */
type Unsettled = {
  /** Orders that were sent: by their goods, the time. A later one with the same goods is the lost one. */
  orders: Record<string, Milliseconds>;
  /** Orders that may have been paid, with the time at which the doctor was last seen paying. */
  payments: Record<OrderId, Milliseconds | undefined>;
};

/** The storage key, one for each doctor. The entry survives a restart and a sign-out. */
const placeOf = () => `MARKETPLACE_UNSETTLED ${currentSession()?.userID}`;

const read = async (place: string): Promise<Unsettled> => ({
  orders: {},
  payments: {},
  ...JsonString<Partial<Unsettled>>(await steadyStorage.getItem(place)),
});

/** Of two tabs in which the doctor pays for the same order at once, one pays. */
const inTurn = <Value>(task: () => Promise<Value>) => withLock('unsettled orders', task);

export const readUnsettled = (place = placeOf()) => inTurn(() => read(place));

/** Resolves when it is stored. */
export const changeUnsettled = (edit: (now: Unsettled) => Unsettled) => {
  const place = placeOf();
  return inTurn(async () => {
    const now = await read(place);
    const next = edit(now);
    if (next === now) return;
    await steadyStorage.setItem(place, JSON.stringify(next));
    queryClient.setQueryData([place], next);
    // His other tabs would offer to pay once more.
    void reload([place]);
  });
};

export const useUnsettled = () => {
  const place = placeOf();
  return useQuery({ ...READ_ONCE, queryKey: [place], queryFn: () => readUnsettled(place) }).data;
};
