import type { IncomingMessage } from 'node:http';
import { addressOf, matches, open, pageOf, type Requests } from '../router.ts';
import { addresses, addressesOf, ownAddress, saveAddress } from './addresses.ts';
import { suppliers } from './catalogue.ts';
import { pictureAddress } from './catalogueRequests.ts';
import './orderSamples.ts';
import { cancelOrder, type OrderRecord, orders, ownOrder, placeOrder } from './orders.ts';
import { endPayment, type Outcome, paidOrder, startPayment } from './payment.ts';
import { choicePage, lastPage } from './paymentPage.ts';
import { balanceOf, movementsOf, POINT_RATE } from './points.ts';

const viewOf = (request: IncomingMessage, { buyerId: _, supplierId, ...order }: OrderRecord) => ({
  ...order,
  supplier_id: supplierId,
  order_items: order.order_items.map(({ product, variant: _, ...line }) => {
    const { name, slug, specifications, primary_image } = product;
    const picture = pictureAddress(request, primary_image);
    return { ...line, product: { name, slug, specifications, primary_image: picture } };
  }),
});

const fits = (order: OrderRecord, query: URLSearchParams) => {
  const at = Date.parse(order.created_at);
  const names = order.order_items.map(({ product }) => product.name);
  return (
    order.supplierId === Number(query.get('supplier_id')) &&
    (!query.get('status') || order.status === Number(query.get('status'))) &&
    at >= Number(query.get('from_date')) &&
    at <= Number(query.get('to_date') || Number.POSITIVE_INFINITY) &&
    matches(query.get('keyword'), order.order_code, ...names)
  );
};

/** Whose points are meant */
const supplierOf = (query: URLSearchParams) =>
  suppliers.rows.find(
    ({ scope, scope_id }) =>
      scope === query.get('scope') && scope_id === Number(query.get('scope_id')),
  )?.id;

const ordering: Requests = {
  'POST api/go/ecom/orders/create': ({ account, body, request }) =>
    viewOf(request, placeOrder(account.id, body)),
  'GET api/go/ecom/orders/my': ({ account, query, request }) => {
    const own = orders.rows
      .filter((order) => order.buyerId === account.id && fits(order, query))
      .sort((a, b) => b.created_at.localeCompare(a.created_at));
    const { data, page } = pageOf(own, query);
    return { data: data.map((order) => viewOf(request, order)), page };
  },
  'GET api/go/ecom/orders/:id': ({ account, params, request }) =>
    viewOf(request, ownOrder(account.id, params.id)),
  'POST api/go/ecom/orders/cancel/:id': ({ account, params, request }) =>
    viewOf(request, cancelOrder(ownOrder(account.id, params.id))),
};

const paying: Requests = {
  'POST api/go/core/payment/request_payment_mobile': ({ account, body, request }) => ({
    url: addressOf(request, `sandbox/payment/${startPayment(account.id, body)}`),
  }),
  'GET sandbox/payment/:key': open(({ params }) => choicePage(paidOrder(params.key))),
  'POST sandbox/payment/:key': open(({ params, body }) =>
    lastPage(endPayment(paidOrder(params.key), body.outcome as Outcome)),
  ),
};

const addressBook: Requests = {
  'GET api/go/ecom/customer': ({ account, query }) => {
    const search = query.get('keyword');
    const rows = addressesOf(account.id).filter(({ name, phone, address, city }) =>
      matches(search, name, phone, address, city),
    );
    return pageOf(rows, query);
  },
  'POST api/go/ecom/customer': ({ account, body }) => saveAddress(account.id, body),
  'GET api/go/ecom/customer/:id': ({ account, params }) => ownAddress(account.id, params.id),
  'PUT api/go/ecom/customer/:id': ({ account, params, body }) =>
    saveAddress(account.id, body, ownAddress(account.id, params.id)),
  'DELETE api/go/ecom/customer/:id': ({ account, params }) => {
    addresses.remove(ownAddress(account.id, params.id));
    return {};
  },
};

const points: Requests = {
  'GET api/go/ecom/zeva_point/balance': ({ account, query }) => ({
    available_balance: balanceOf(account.id, supplierOf(query)),
    exchange_rate: POINT_RATE,
  }),
  'GET api/go/ecom/buyer_transactions': ({ account, query }) => {
    const kinds = query.get('type')?.split(',').map(Number) ?? [];
    const rows = movementsOf(account.id, supplierOf(query));
    return pageOf(
      rows.filter(({ type }) => kinds.includes(type)),
      query,
    );
  },
};

export const orderRequests: Requests = { ...ordering, ...paying, ...addressBook, ...points };
