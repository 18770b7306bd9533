import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import type { Id } from '../../../api/records/values';
import type { CartLine } from '../records';
import { useSupplier } from '../useSupplier';
import { cart } from './cart';

/**
 * Each workspace has its own shop. The cart keeps the lines of the others, but doesn't show them.
 */
const isSoldBy =
  (supplierId?: Id) =>
  ({ product }: CartLine) =>
    !product.supplier_id || product.supplier_id === supplierId;

/** The lines from the shop of the current workspace; nothing until they have been read. */
export const useCart = () => {
  const supplierId = useSupplier()?.id;
  const [stored, setStored] = useState<CartLine[]>();
  useFocusEffect(useCallback(() => cart.follow(setStored), []));
  return useMemo(() => stored?.filter(isSoldBy(supplierId)), [stored, supplierId]);
};
