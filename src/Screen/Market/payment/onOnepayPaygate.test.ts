import { RequestFactory } from '../../../api/RequestFactory';
import { openPaymentPage } from '../../../platform/payment/openPaymentPage';
import { fakeBackEnd } from '../../../testing/fakeBackEnd';
import { alert } from '../../../utils/alert';
import { queryClient } from '../../../utils/queryClient';
import { settings } from '../../../utils/settings';
import { onOnepayPaygate } from './onOnepayPaygate';
import { underWay } from './underWay';

jest.mock('../../../utils/alert');
jest.mock('../../../platform/payment/openPaymentPage', () => ({ openPaymentPage: jest.fn() }));

const order = { id: 7, tx_code: 'TX7' };
const REQUEST = 'request_payment_mobile';
const RETURN_URL = 'merchantappscheme://onepay/';

const unpaid = { body: { payment_status: 1 } };
const pageAt = (url: string) => ({ [REQUEST]: { body: { url } }, 'orders/7': unpaid });

const pay = async (onStart = jest.fn()) => {
  await onOnepayPaygate(order, onStart);
  while (underWay.has(order.id)) await new Promise((resolve) => setTimeout(resolve, 5));
};
const told = () => jest.mocked(alert).mock.calls.map(([, text]) => text);

beforeEach(() => {
  jest.clearAllMocks();
  queryClient.clear();
  globalThis.$rf = new RequestFactory({ jwtToken: 'secret' }, 'https://api.test/');
});

test.each([
  ['00', 1, ['Thanh toán thất bại']],
  [undefined, 1, ['Thanh toán thất bại']],
  ['99', 2, []],
  ['0', 2, []],
])('the page says %s, the server %i', async (vpc_TxnResponseCode, payment_status, notices) => {
  const page = `${settings.paymentOrigin}/pay/Đ%20`;
  fakeBackEnd({ ...pageAt(page), 'orders/7': { body: { payment_status } } });
  jest.mocked(openPaymentPage).mockResolvedValue({ vpc_TxnResponseCode } as never);
  await pay();
  const escaped = `${settings.paymentOrigin}/pay/%C4%90%2520`;
  expect(openPaymentPage).toHaveBeenCalledWith(escaped, RETURN_URL);
  expect(told()).toEqual(notices);
});

test('no page but the gateway’s own opens', async () => {
  fakeBackEnd(pageAt('https://evil.test/pay'));
  await pay();
  expect(openPaymentPage).not.toHaveBeenCalled();
  expect(told()).toEqual(['Thanh toán thất bại: 1']);
});

test('the order opens although its page can’t, and a double tap asks for one page', async () => {
  const { names } = fakeBackEnd({ ...pageAt(''), [REQUEST]: { status: 409 } });
  const onStart = jest.fn();
  await Promise.all([pay(onStart), pay(onStart)]);
  expect(onStart).toHaveBeenCalledTimes(2);
  expect(names().filter((name) => name === REQUEST)).toHaveLength(1);
  expect(openPaymentPage).not.toHaveBeenCalled();
  expect(told()).toHaveLength(1);
});
