import type { EcomPointTransaction, EcomSupplier } from '../../src/api/records/market.ts';
import { Table } from '../Table.ts';

/** What a point is worth, in đồng */
export const POINT_RATE = 1000;

type Movement = EcomPointTransaction & { id: number; buyerId: number; supplierId: number };

/** The kind of a movement that takes points away */
export const SPENT = 2;

export const movements = new Table<Movement>(6801);

/** A doctor's movements at one supplier, the newest first */
export const movementsOf = (buyerId: number, supplierId?: EcomSupplier['id']) =>
  movements.rows
    .filter((movement) => movement.buyerId === buyerId && movement.supplierId === supplierId)
    .sort((a, b) => b.txn_date.localeCompare(a.txn_date));

export const balanceOf = (buyerId: number, supplierId?: EcomSupplier['id']) =>
  movementsOf(buyerId, supplierId).reduce(
    (sum, { type, point_use }) => sum + (type === SPENT ? -point_use : point_use),
    0,
  );

/** An order that is cancelled gives back the points that it has cost. */
export const returnPoints = (orderCode: string) => {
  for (const movement of movements.rows)
    if (movement.type === SPENT && movement.order_code === orderCode) movements.remove(movement);
};
