/*
 * Brings together what one checkout needs and hands it to `usePurchase`. The lines are fixed once,
 * while prices come from the current offers for them: the total is summed from those offers, and
 * the points are measured against that total.
 */
import { useState } from 'react';
import type { EcomAddress } from '../../../api/records/market';
import { useDefaultAddress } from '../addresses/queries';
import { type ChosenMethod, PaymentMethod } from '../payment/records';
import type { CartLine } from '../records';
import { orderedLines, sumOf } from './lines';
import { useCurrentLines } from './queries';
import { useCart } from './useCart';
import { usePoints } from './usePoints';
import { usePurchase } from './usePurchase';

/** The lines of a checkout. They stay as they are, even if the cart changes meanwhile. */
const useOrderedLines = (boughtNow?: CartLine[]) => {
  const inCart = useCart();
  const [lines, setLines] = useState(boughtNow);
  // Setting state while rendering makes React render again at once. It happens once: even an empty
  // list counts as set. Until the cart has been read, `inCart` is undefined and nothing is fixed.
  if (!lines && inCart) setLines(orderedLines(inCart));
  return lines ?? [];
};

/** What the doctor has chosen at the checkout. `purchase` orders it. */
export const useCheckout = (boughtNow?: CartLine[]) => {
  const lines = useOrderedLines(boughtNow);
  const offers = useCurrentLines(lines);
  const shown = offers.current;
  const total = sumOf(shown);

  const usual = useDefaultAddress();
  const [chosen, setAddress] = useState<EcomAddress>();
  // An address picked here wins over the usual one; a null from the query becomes undefined.
  const address = chosen ?? usual.data ?? undefined;

  const [method, setMethod] = useState<ChosenMethod>(PaymentMethod.onDelivery);
  const points = usePoints(total);

  const { isSending, purchase } = usePurchase({
    lines,
    isFromCart: !boughtNow,
    offers,
    address,
    method,
    points,
  });

  return {
    lines,
    shown,
    total,
    offers: offers.query,
    isSending,
    purchase,
    address,
    isAddressComing: usual.isLoading,
    setAddress,
    method,
    setMethod,
    points,
  };
};
