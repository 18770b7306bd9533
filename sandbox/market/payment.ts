import { randomUUID } from 'node:crypto';
import type { PaymentRequest } from '../../src/api/records/market.ts';
import { refusal } from '../router.ts';
import { announce } from '../sockets/service.ts';
import { suppliers } from './catalogue.ts';
import { type OrderRecord, ownOrder } from './orders.ts';

/** What the gateway's page can end with, as it tells the app */
const results = {
  pay: { code: '0', message: 'Approved' },
  late: { code: '0', message: 'Approved' },
  refuse: { code: '3', message: 'Declined' },
  cancel: { code: '99', message: 'User cancelled' },
} as const;

export type Outcome = keyof typeof results;

/** In milliseconds: a bank sometimes answers when the doctor is back in the app. */
const LATE = 4000;

/** The app's own, where every result ends */
const RETURN: PaymentRequest['returnUrl'] = 'merchantappscheme://onepay/';

const payments = new Map<string, OrderRecord>();

const isOpen = ({ status, payment_status }: OrderRecord) => status === 1 && payment_status === 1;

export const startPayment = (buyerId: number, { orderId, tx_code, returnUrl }: PaymentRequest) => {
  const order = ownOrder(buyerId, orderId);
  if (order.tx_code !== tx_code || returnUrl !== RETURN)
    throw refusal(404, { message: 'No such transaction' });
  if (!isOpen(order)) throw refusal(409, { message: 'Nothing to pay' });
  const key = randomUUID();
  payments.set(key, order);
  return key;
};

export const paidOrder = (key?: string) => {
  const order = payments.get(key ?? '');
  if (!order) throw refusal(404, { message: 'No such payment' });
  return order;
};

/**
 * First the order is paid, then the app hears of it. The money has come also when the doctor has
 * cancelled meanwhile.
 */
const markPaid = (order: OrderRecord) => {
  if (order.payment_status === 2) return;
  order.payment_status = 2;
  const org = suppliers.byId(order.supplierId)?.org_id;
  const payload = { data: { MetaData: { vpc_OrderInfo: order.order_code } } };
  announce(`internal_market.org${org}`, 'EcomOPEvents', payload);
};

/** Gives the address at which the page ends. */
export const endPayment = (order: OrderRecord, outcome: Outcome) => {
  const { code, message } = isOpen(order) ? results[outcome] : results.refuse;
  if (outcome === 'pay') markPaid(order);
  if (outcome === 'late') setTimeout(markPaid, LATE, order);
  const result = new URLSearchParams({
    vpc_OrderInfo: order.order_code,
    vpc_MerchTxnRef: order.tx_code,
    vpc_TxnResponseCode: code,
    vpc_Message: message,
  });
  return `${RETURN}?${result}`;
};
