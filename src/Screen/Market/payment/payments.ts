import { useEffect, useReducer } from 'react';
import type { EcomOrder } from '../../../api/records/market';
import type { Milliseconds } from '../../../api/records/values';
import { changeUnsettled, useUnsettled } from '../unsettled';

type OrderId = EcomOrder['id'];

/** Banks answer the shop a little later than the doctor. */
const PATIENCE: Milliseconds = 120_000;

const patienceLeft = (since?: Milliseconds) =>
  since === undefined ? 0 : PATIENCE - Math.abs(Date.now() - since);

/** Tells what stood there before. What can't be written must not keep anybody from paying. */
const mark = async (id: OrderId, since?: Milliseconds) => {
  let former: Milliseconds | undefined;
  await changeUnsettled((now) => {
    former = now.payments[id];
    return former === since ? now : { ...now, payments: { ...now.payments, [id]: since } };
  }).catch(() => {});
  return former;
};

/** The orders whose payment has begun, until the outcome is known. */
export const payments = {
  /**
   * Gives what to call when nothing was paid this time: an earlier payment may still be confirmed.
   * Gives nothing while the order is being paid already.
   */
  async begin(id: OrderId) {
    const former = await mark(id, Date.now());
    return patienceLeft(former) > 0 ? undefined : () => mark(id, former);
  },

  /** The bank has agreed, and the shop is to hear of it. */
  approve: (id: OrderId) => mark(id, Date.now()),

  end: (id: OrderId) => mark(id),
};

/** `waiting`: the outcome is due. `unconfirmed`: it should be there, and nobody knows it. */
export const usePayment = (id: OrderId) => {
  const since = useUnsettled()?.payments[id];
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const left = patienceLeft(since);
    if (left <= 0) return;
    const timer = setTimeout(redraw, left);
    return () => clearTimeout(timer);
  }, [since]);

  if (since === undefined) return undefined;
  return patienceLeft(since) > 0 ? 'waiting' : 'unconfirmed';
};
