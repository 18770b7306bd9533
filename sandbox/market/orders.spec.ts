import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { EcomOrder, EcomProduct } from '../../src/api/records/market.ts';
import { testServer } from '../testServer.ts';

const { signIn, send, address } = testServer();

type Doctor = Awaited<ReturnType<typeof signIn>>;

const SCOPE = 'org_id=201&scope=organization&scope_id=201';
const CREATE = 'api/go/ecom/orders/create';

const productOf = async ({ get }: Doctor, name: string): Promise<EcomProduct> =>
  (await get(`api/go/ecom/products?supplier_id=71&keyword=${encodeURIComponent(name)}`)).body
    .data[0];

const stockOf = ({ variants: [variant] }: EcomProduct) => variant?.ecom_warehouse_variants?.balance;

const orderOf = ({ id, variants: [variant] }: EcomProduct, qty: number, more: object = {}) => ({
  supplier_id: 71,
  payment_method: 2,
  points: 0,
  order_contact: [],
  order_items: [{ product_id: id, product_variant_id: variant?.id, qty, price: variant?.price }],
  ...more,
});

test('points pay a whole order, and come back with the goods when it is cancelled', async () => {
  const doctor = await signIn();
  const { get, post } = doctor;
  const balance = async () =>
    (await get(`api/go/ecom/zeva_point/balance?${SCOPE}`)).body.available_balance;
  const product = await productOf(doctor, 'Vitamin D3');
  const before = await balance();
  assert.ok(before > 290 && before < 700, `${before} points`);

  const tooDear = orderOf(product, 5, { payment_method: 3, points: 725 });
  assert.equal((await post(CREATE, tooDear)).status, 409);
  const tooFew = orderOf(product, 2, { payment_method: 3, points: 1 });
  assert.equal((await post(CREATE, tooFew)).status, 409);
  const unpaid = orderOf(product, 2, { payment_method: '3', points: 0 });
  assert.equal((await post(CREATE, unpaid)).status, 422, 'it would pass for paid with points');
  const both = orderOf(product, 2, { payment_method: 1, points: 290 });
  assert.equal((await post(CREATE, both)).status, 422, 'he would pay for it twice');
  const crumbs = orderOf(product, 0.001, { payment_method: 3, points: 0 });
  assert.equal((await post(CREATE, crumbs)).status, 422);
  const [line] = orderOf(product, stockOf(product) ?? 0).order_items;
  const twice = orderOf(product, 1, { order_items: [line, line] });
  assert.equal((await post(CREATE, twice)).status, 409);
  const notThere = orderOf(product, (stockOf(product) ?? 0) + 1);
  assert.equal((await post(CREATE, notThere)).status, 409);

  const { body } = await post(CREATE, orderOf(product, 2, { payment_method: 3, points: 290 }));
  const order: EcomOrder = body;
  assert.equal(order.payment_status, 2);
  assert.deepEqual(order.voucher_info, { discount_amount: 290_000, point_use: 290, type: 1000 });
  assert.equal(await balance(), before - 290);

  const cancel = `api/go/ecom/orders/cancel/${order.id}`;
  assert.equal((await (await signIn('hospital')).post(cancel)).status, 404);
  assert.equal((await post(cancel)).body.status, 100);
  assert.equal((await post(cancel)).status, 409);
  assert.equal(await balance(), before);
  assert.equal(stockOf(await productOf(doctor, 'Vitamin D3')), stockOf(product));
});

test('only the payment page makes an order paid, and only when the bank agrees', async () => {
  const doctor = await signIn();
  const { get, post } = doctor;
  const order: EcomOrder = (await post(CREATE, orderOf(await productOf(doctor, 'Acid folic'), 1)))
    .body;
  const request = { orderType: 4, orderId: order.id, returnUrl: 'merchantappscheme://onepay/' };
  const PAYMENT = 'api/go/core/payment/request_payment_mobile';
  assert.equal((await post(PAYMENT, { ...request, tx_code: 'TX1' })).status, 404);

  const { url } = (await post(PAYMENT, { ...request, tx_code: order.tx_code })).body;
  assert.ok(url.startsWith(address()));
  assert.match(await (await fetch(url)).text(), new RegExp(`${order.order_code}.*38,000đ`, 's'));
  const end = async (outcome: string) => {
    const body = new FormData();
    body.append('outcome', outcome);
    const page = await (await fetch(url, { method: 'POST', body })).text();
    const code = page.match(/vpc_TxnResponseCode=(\w+)/)?.[1];
    return [code, (await get(`api/go/ecom/orders/${order.id}`)).body.payment_status];
  };
  assert.deepEqual(await end('cancel'), ['99', 1]);
  assert.deepEqual(await end('refuse'), ['3', 1]);
  assert.deepEqual(await end('late'), ['0', 1]);
  assert.deepEqual(await end('pay'), ['0', 2]);
  assert.equal((await post(PAYMENT, { ...request, tx_code: order.tx_code })).status, 409);
});

test('a voucher is used up once, in its time, by partners of its organisation', async () => {
  const { get, post, token } = await signIn();
  const look = (code: string, org = 201) =>
    get(`second/api/go/comm/get-voucher/${code}?org_id=${org}`);
  const redeem = async (code: string, org?: number) => {
    const { id } = (await look(code, org)).body.data;
    return (await send('PUT', `second/api/go/comm/redeem-voucher/${id}`, {}, token)).status;
  };
  assert.equal((await look('BINHAN30')).status, 404);
  const counted = await send('PUT', 'second/api/go/comm/redeem-voucher/9201', {}, token);
  assert.equal(counted.status, 404, 'its patient has yet to show it');
  const codes = ['MINHTAM50', 'MINHTAM50', 'NAMMOI100', 'TRIAN20', 'THANTHIET10'];
  const statuses: number[] = [];
  for (const code of codes) statuses.push(await redeem(code));
  assert.deepEqual(statuses, [200, 409, 409, 409, 200]);
  const stranger = await signIn('hospital');
  const path = 'second/api/go/comm/get-voucher/MINHTAM51?org_id=201';
  assert.equal((await stranger.get(path)).status, 403);

  await post('sandbox/leave-workspace', { email: 'doctor@zeva.test', workspace: '301' });
  assert.equal((await look('MINHTAM50')).status, 403, 'he works there no more');
});
