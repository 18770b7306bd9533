import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { EcomOrder } from '../../../api/records/market';

type OrderId = EcomOrder['id'];

const orders = createStore<readonly OrderId[]>(() => []);

/** The orders that are being paid: from the opening of the page until the outcome is known. */
export const underWay = {
  has: (id: OrderId) => orders.getState().includes(id),
  begin: (id: OrderId) => orders.setState((former) => [...former, id], true),
  end: (id: OrderId) => orders.setState((former) => former.filter((one) => one !== id), true),
};

export const useIsUnderWay = (id: OrderId) => useStore(orders, (all) => all.includes(id));
