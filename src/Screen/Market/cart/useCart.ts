import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import type { Id } from '../../../api/records/values';
import type { CartLine } from '../records';
import { useSupplier } from '../useSupplier';
import { cart } from './cart';

/** Another workspace has another shop; its lines wait until the doctor is back there. */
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
