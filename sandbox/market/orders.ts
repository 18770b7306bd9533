/*
 * Places, stores and cancels the orders of the market. `placeOrder` checks the body, prices the
 * lines and takes the stock, then hands over to `addOrder`, which writes the row without any check
 * of its own. Status 1 is an order that can still be cancelled, and 100 is a cancelled one.
 * `cancelOrder` reverses the stock and the points by means of the variants and the order code kept
 * in the row.
 */
import type { EcomOrder, EcomOrderBody, EcomVariant } from '../../src/api/records/market.ts';
import { now } from '../clock.ts';
import { refusal } from '../router.ts';
import { Table } from '../Table.ts';
import { offerOf, type ProductRecord, takeFromStock } from './catalogue.ts';
import { balanceOf, movements, POINT_RATE, returnPoints, SPENT } from './points.ts';

type Line = { product: ProductRecord; variant: EcomVariant; qty: number };

export type OrderRecord = Omit<EcomOrder, 'order_items'> & {
  buyerId: number;
  supplierId: number;
  order_items: (Omit<EcomOrder['order_items'][number], 'product'> & {
    product: ProductRecord;
    variant: EcomVariant;
  })[];
};

export const orders = new Table<OrderRecord>(6001);

export const ownOrder = (buyerId: number, id?: string | number) => {
  const order = orders.byId(id);
  // A missing order and one of another buyer get the same 404, so the answer does not tell which
  // ids exist.
  if (order?.buyerId !== buyerId) throw refusal(404, { message: 'No such order' });
  return order;
};

const STEPS = ['Tiếp nhận', 'Đang xử lý', 'Xuất kho', 'Giao hàng', 'Hoàn thành'];

type Placed = Pick<OrderRecord, 'buyerId' | 'supplierId' | 'payment_method' | 'contact_order'> & {
  lines: Line[];
  at: Date;
  /** The buyer's points that pay for all of it */
  points?: number;
};

const spend = ({ buyerId, supplierId, points, at }: Placed & { points: number }, code: string) =>
  movements.add({
    buyerId,
    supplierId,
    type: SPENT,
    point_use: points,
    order_code: code,
    txn_date: at.toISOString(),
  });

/** Writes down an order that may be placed. */
export const addOrder = (placed: Placed) => {
  const { buyerId, supplierId, payment_method, contact_order, lines, at, points = 0 } = placed;
  // Method 3 is paid at once by points, so payment status 2 keeps `startPayment` from opening it.
  // With 0 points the spread adds no `voucher_info`.
  const order = orders.add({
    buyerId,
    supplierId,
    payment_method,
    contact_order,
    order_code: '',
    tx_code: '',
    status: 1,
    payment_status: payment_method === 3 ? 2 : 1,
    created_at: at.toISOString(),
    order_items: lines.map(({ product, variant, qty }) => ({
      product,
      variant,
      qty,
      variants: { ecom_unit: variant.ecom_unit },
      price: variant.price,
    })),
    org_service_transaction: {
      price: lines.reduce((sum, { variant, qty }) => sum + variant.price * qty, 0),
    },
    ...(points && {
      voucher_info: { discount_amount: points * POINT_RATE, point_use: points, type: POINT_RATE },
    }),
    product_delivery_configs: { product_delivery_states: STEPS.map((title) => ({ title })) },
  });
  // The codes contain the id, which is known only after `add`: id 6001 gives DH6001 and TX6001.
  // They must be set before `spend`, because `returnPoints` finds the movement by order code.
  Object.assign(order, { order_code: `DH${order.id}`, tx_code: `TX${order.id}` });
  if (points) spend({ ...placed, points }, order.order_code);
  return order;
};

/** Points pay for a whole order or for nothing of it. */
const pointsOf = (buyerId: number, { supplier_id, points }: EcomOrderBody, total: number) => {
  const isEnough = balanceOf(buyerId, supplier_id) * POINT_RATE >= total;
  // At 1000 đồng a point, a total of 118,000 takes exactly 118 points; fewer, more or none is
  // refused.
  if (!isEnough || points !== Math.round(total / POINT_RATE))
    throw refusal(409, { message: 'Not enough points' });
  return points;
};

export const placeOrder = (buyerId: number, body: EcomOrderBody) => {
  const { supplier_id: supplierId, order_items = [], payment_method, order_contact } = body;
  if (!order_items.length || order_items.some(({ qty }) => !Number.isSafeInteger(qty) || qty < 1))
    throw refusal(422, { message: 'Nothing ordered' });
  if (![1, 2, 3].includes(payment_method)) throw refusal(422, { message: 'Paid in no known way' });
  // All lines are looked at before anything leaves the warehouse, and several may want the same.
  const lines = order_items.map((line) => {
    // Two lines of 3 and 4 of one variant are each checked as 7, yet keep their own 3 and 4 for
    // price and stock.
    const same = order_items.filter((one) => one.product_variant_id === line.product_variant_id);
    const qty = same.reduce((sum, one) => sum + one.qty, 0);
    return { ...offerOf(supplierId, { ...line, qty }), qty: line.qty };
  });
  const total = lines.reduce((sum, { variant, qty }) => sum + variant.price * qty, 0);
  if (payment_method !== 3 && body.points)
    throw refusal(422, { message: 'Points pay for a whole order or for nothing of it' });
  const points = payment_method === 3 ? pointsOf(buyerId, body, total) : 0;
  // Nothing below refuses the order, so stock is not taken for one that fails a check.
  for (const { variant, qty } of lines) takeFromStock(variant, qty);
  return addOrder({
    buyerId,
    supplierId,
    payment_method,
    contact_order: order_contact,
    lines,
    points,
    at: now(),
  });
};

export const cancelOrder = (order: OrderRecord) => {
  // A second cancellation stops here, as the status is then 100; otherwise the stock would be
  // given back twice.
  if (order.status !== 1) throw refusal(409, { message: 'The order is on its way' });
  order.status = 100;
  for (const { variant, qty } of order.order_items) takeFromStock(variant, -qty);
  returnPoints(order.order_code);
  return order;
};
