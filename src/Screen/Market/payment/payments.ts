import { useEffect, useReducer } from 'react';
import type { EcomOrder } from '../../../api/records/market';
import type { Milliseconds } from '../../../api/records/values';
import { changeUnsettled, useUnsettled } from '../unsettled';

type OrderId = EcomOrder['id'];

/**
 * How long we wait for the shop to confirm a payment: it hears from the bank a little later than
 * the doctor.
 */
const PATIENCE: Milliseconds = 120_000;

const patienceLeft = (since?: Milliseconds) =>
  since === undefined ? 0 : PATIENCE - Math.abs(Date.now() - since);

/**
 * Stores when the doctor last paid for an order, and returns the former time. A failing storage is
 * ignored, since it must not prevent the payment.
 */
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
   * Begins a payment. Resolves with a function to call if nothing was paid, which restores the
   * state of an earlier payment that may still be confirmed. Resolves with nothing if the order is
   * already being paid.
   */
  async begin(id: OrderId) {
    const former = await mark(id, Date.now());
    return patienceLeft(former) > 0 ? undefined : () => mark(id, former);
  },

  /** The bank has accepted the payment; now wait for the shop to confirm it. */
  approve: (id: OrderId) => mark(id, Date.now()),

  end: (id: OrderId) => mark(id),
};

/**
 * `waiting`: the shop should confirm the payment soon. `unconfirmed`: it should have done so by
 * now.
 */
export const useOrderPayment = (id: OrderId) => {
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
