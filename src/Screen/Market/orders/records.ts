import type { EcomOrder, EcomOrderStatus } from '../../../api/records/market';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { PaymentMethod } from '../payment/records';

export type DayRange = { start: Date; end: Date };

/** The days of which the list shows the orders until others are picked */
export const firstRange = (today: Date): DayRange => ({
  start: localTime(today).subtract(7, 'day').toDate(),
  end: today,
});

type OrderState = { status: EcomOrderStatus; label: TextKey; color: string };

export const cancelled: OrderState = {
  status: 100,
  label: 'Market.order.cancel',
  color: Colors.red_545,
};

/** In the order of their tabs */
export const orderStates: OrderState[] = [
  { status: 1, label: 'Market.order.receive', color: Colors.blue_5 },
  { status: 2, label: 'Market.order.processing', color: Colors.blue_5 },
  { status: 3, label: 'Market.order.issue', color: Colors.blue_5 },
  { status: 4, label: 'Market.order.delivery', color: Colors.blue_5 },
  { status: 5, label: 'Market.order.complete', color: Colors.blue_5 },
  cancelled,
];

export const stateOf = ({ status }: Pick<EcomOrder, 'status'>) =>
  orderStates.find((state) => state.status === status);

export const paid = {
  label: 'Market.order.paid',
  color: Colors.green_110,
  textColor: Colors.green_625,
} as const;

export const unpaid = {
  label: 'Market.order.unpaid',
  color: Colors.orange_140,
  textColor: Colors.orange_655,
} as const;

export const isCancelled = ({ status }: Pick<EcomOrder, 'status'>) => status === cancelled.status;

/** Only an order that the shop hasn't begun with can be cancelled or paid. */
export const isNew = ({ status }: Pick<EcomOrder, 'status'>) => status === 1;

export const isPaid = ({ payment_status }: Pick<EcomOrder, 'payment_status'>) =>
  payment_status === 2;

/**
 * Money that the shop has to give back: it came just before or after the end of the order. Points
 * come back by themselves.
 */
export const isPaidInVain = (
  order: Pick<EcomOrder, 'status' | 'payment_method' | 'payment_status'>,
) => isCancelled(order) && isPaid(order) && order.payment_method !== PaymentMethod.points;

/** In lists whatever isn't called unpaid counts as paid. */
export const isListedAsPaid = ({ payment_status }: Pick<EcomOrder, 'payment_status'>) =>
  payment_status !== 1;

export const isPayable = (order: Pick<EcomOrder, 'status' | 'payment_method' | 'payment_status'>) =>
  isNew(order) && order.payment_method === PaymentMethod.online && order.payment_status === 1;

type Deduction = Pick<EcomOrder, 'voucher_info'>;

/** What is left of a sum after the order's deduction, and what that saves */
const afterDeduction = (total: number, { voucher_info }: Deduction) => {
  const toPay = Math.max(total - (voucher_info?.discount_amount ?? 0), 0);
  return { total, toPay, saved: total - toPay };
};

export const amountsOf = (order: Deduction & Pick<EcomOrder, 'org_service_transaction'>) =>
  afterDeduction(order.org_service_transaction?.price ?? 0, order);

/** Orders in a list come without their sum, so it is calculated from the lines. */
export const rowAmount = (order: Deduction & Pick<EcomOrder, 'order_items'>) => {
  const lines = order.order_items ?? [];
  return afterDeduction(
    lines.reduce((sum, { qty, price }) => sum + qty * price, 0),
    order,
  ).toPay;
};
