import { useState } from 'react';
import type { CartLine } from '../records';
import { isSelected } from './lines';
import { useCart } from './useCart';

/** What can be ordered of the cart: a selected line may hold no units. */
export const orderedLines = (lines: CartLine[]) =>
  lines.filter((line) => isSelected(line) && line.cart.quantity > 0);

/** The lines of a checkout. They stay as they are, even if the cart changes meanwhile. */
export const useOrderedLines = (boughtNow?: CartLine[]) => {
  const inCart = useCart();
  const [lines, setLines] = useState(boughtNow);
  if (!lines && inCart) setLines(orderedLines(inCart));
  return lines ?? [];
};
