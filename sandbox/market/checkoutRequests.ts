import type { IncomingMessage } from 'node:http';
import type { EcomAddress, EcomOrder, EcomOrderBody } from '../../src/api/records/market.ts';
import { now } from '../clock.ts';
import { accountOf } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { matches, pageOf, type Requests, refusal } from '../router.ts';
import { Table } from '../Table.ts';
import { offerOf, takeFromStock } from './catalogue.ts';
import { pictureAddress } from './catalogueRequests.ts';

type OrderRecord = EcomOrder & { buyerId: number; supplierId: number };

const orders = new Table<OrderRecord>(6001);

const addresses = new Table<EcomAddress & { ownerId: number }>(6501);

const buyer = accountOf(doctors.anh);
const receiver = { ownerId: buyer.id, name: buyer.name, phone: '0903123456', email: buyer.email };
addresses.add({
  ...{ ...receiver, address: '201 Nguyễn Chí Thanh, Phường 12', city: 'Quận 5, TP. Hồ Chí Minh' },
  default: 2,
});
addresses.add({
  ...{ ...receiver, address: '12 Nguyễn Huệ, Bến Nghé', city: 'Quận 1, TP. Hồ Chí Minh' },
  default: 1,
});

const STEPS = ['Tiếp nhận', 'Đang xử lý', 'Xuất kho', 'Giao hàng', 'Hoàn thành'];

/** All lines are looked at before anything leaves the warehouse. */
const linesOf = ({ supplier_id, order_items }: EcomOrderBody) => {
  if (!order_items?.length || order_items.some(({ qty }) => !(qty > 0)))
    throw refusal(422, { message: 'Nothing ordered' });
  return order_items.map((line) => ({ ...offerOf(supplier_id, line), qty: line.qty }));
};

const placeOrder = (buyerId: number, body: EcomOrderBody) => {
  const lines = linesOf(body);
  if (body.payment_method === 3) throw refusal(409, { message: 'Not enough points' });
  for (const { variant, qty } of lines) takeFromStock(variant, qty);
  const order = orders.add({
    ...{ buyerId, supplierId: body.supplier_id, order_code: '', tx_code: '' },
    status: 1,
    payment_status: 1,
    payment_method: body.payment_method,
    created_at: now().toISOString(),
    order_items: lines.map(({ product, variant, qty }) => ({
      product,
      variants: { ecom_unit: variant.ecom_unit },
      qty,
      price: variant.price,
    })),
    contact_order: body.order_contact,
    org_service_transaction: {
      price: lines.reduce((sum, { variant, qty }) => sum + variant.price * qty, 0),
    },
    product_delivery_configs: { product_delivery_states: STEPS.map((title) => ({ title })) },
  });
  return Object.assign(order, { order_code: `DH${order.id}`, tx_code: `TX${order.id}` });
};

const viewOf = (request: IncomingMessage, { buyerId: _, supplierId, ...order }: OrderRecord) => ({
  ...order,
  supplier_id: supplierId,
  order_items: order.order_items.map(({ product, ...line }) => {
    const { name, slug, specifications, primary_image } = product;
    const picture = pictureAddress(request, primary_image);
    return { ...line, product: { name, slug, specifications, primary_image: picture } };
  }),
});

const fits = (order: OrderRecord, query: URLSearchParams) => {
  const at = Date.parse(order.created_at);
  return (
    order.supplierId === Number(query.get('supplier_id')) &&
    (!query.get('status') || order.status === Number(query.get('status'))) &&
    at >= Number(query.get('from_date')) &&
    at <= Number(query.get('to_date') || Number.POSITIVE_INFINITY) &&
    matches(query.get('keyword'), order.order_code, ...order.order_items.map((l) => l.product.name))
  );
};

/** What a checkout can't do without. */
export const checkoutRequests: Requests = {
  'POST api/go/ecom/orders/create': ({ account, body, request }) =>
    viewOf(request, placeOrder(account.id, body)),
  'GET api/go/ecom/orders/my': ({ account, query, request }) => {
    const own = orders.rows.filter(({ buyerId }) => buyerId === account.id).reverse();
    const { data, page } = pageOf(
      own.filter((order) => fits(order, query)),
      query,
    );
    return { data: data.map((order) => viewOf(request, order)), page };
  },
  'GET api/go/ecom/customer': ({ account, query }) => {
    const own = addresses.rows.filter(({ ownerId }) => ownerId === account.id).reverse();
    const rows = own.map(({ ownerId: _, ...address }) => address);
    const search = query.get('keyword');
    return pageOf(
      rows.filter(({ name, phone, address, city }) => matches(search, name, phone, address, city)),
      query,
    );
  },
};
