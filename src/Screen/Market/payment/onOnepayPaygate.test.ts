/*
 * Runs a payment from the tap to its outcome against a fake back end, with the payment page and
 * the notices mocked. Two things are checked after most runs: what the doctor was told, and
 * whether the order is still stored as awaiting confirmation. Storage and timers matter, since a
 * recent mark on an order blocks another payment of it.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { RequestFactory } from '../../../api/RequestFactory';
import { openPaymentPage } from '../../../platform/payment/openPaymentPage';
import { fakeBackEnd } from '../../../testing/fakeBackEnd';
import { alert } from '../../../utils/alert';
import { queryClient } from '../../../utils/queryClient';
import { settings } from '../../../utils/settings';
import { readUnsettled } from '../unsettled';
import { onOnepayPaygate } from './onOnepayPaygate';
import { tellPayment } from './tellPayment';

jest.mock('../../../utils/alert');
// On Android a toast, which doesn't stay
jest.mock('./tellPayment', () => ({ tellPayment: jest.fn() }));
jest.mock('../../../platform/payment/openPaymentPage', () => ({ openPaymentPage: jest.fn() }));

/**
 * Shared by the tests, so a mark left in storage by one would block the next.
 */
const order = { id: 7, order_code: 'DH7', tx_code: 'TX7' };
const REQUEST = 'request_payment_mobile';
const RETURN_URL = 'merchantappscheme://onepay/';

/**
 * In these answers a `payment_status` of 1 is unpaid and 2 is paid.
 */
const unpaid = { body: { payment_status: 1 } };
const pageAt = (url: string) => ({ [REQUEST]: { body: { url } }, 'orders/7': unpaid });

/**
 * `onOnepayPaygate` resolves before the outcome is known. The longest follow-up is five reads with
 * four pauses of 2.5 seconds, 10 seconds in all, so 15 are enough to see its end.
 */
const pay = async (onStart = jest.fn()) => {
  await onOnepayPaygate(order, onStart);
  await jest.advanceTimersByTimeAsync(15_000);
};
const isAwaited = async () => !!(await readUnsettled()).payments[order.id];
/**
 * Takes the second argument, the text, of both kinds of notice. `alertPayment` isn't mocked and
 * ends in `alert`.
 */
const told = () =>
  [tellPayment, alert].flatMap((tell) => jest.mocked(tell).mock.calls.map(([, text]) => text));

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
  queryClient.clear();
  globalThis.$rf = new RequestFactory({ jwtToken: 'secret' }, 'https://api.test/');
});

// Columns: the page's code, the payment states that the server gives in turn, the expected
// notices, and whether the order is still awaited. Without a code the server is read up to five
// times, with a refusal once, and after '0' not at all.
test.each([
  ['refused', '00', [1], ['Thanh toán thất bại'], false],
  ['nothing', undefined, [1], ['Thanh toán thất bại'], false],
  ['nothing, and the bank agrees late', undefined, [1, 1, 2], [], false],
  ['cancelled', '99', [2], [], false],
  ['nothing, and neither does the server', undefined, [], [], true],
  ['approved', '0', [1], [], true],
])('the page says %s', async (_, vpc_TxnResponseCode, states, notices, isStillAwaited) => {
  const page = `${settings.paymentOrigin}/pay/Đ%20`;
  // The last state is repeated, so the reads don't run out. An empty list has no last state, and
  // every read then answers 503.
  const reads = [...states, ...Array(9).fill(states.at(-1))];
  const answers = reads.map((payment_status) =>
    payment_status ? { body: { payment_status } } : { status: 503 },
  );
  fakeBackEnd({ ...pageAt(page), 'orders/7': answers });
  jest.mocked(openPaymentPage).mockResolvedValue({ vpc_TxnResponseCode } as never);
  await pay();
  // `encodeURI` escapes the letter and also the percent sign, so `%20` arrives as `%2520`.
  const escaped = `${settings.paymentOrigin}/pay/%C4%90%2520`;
  expect(openPaymentPage).toHaveBeenCalledWith(escaped, RETURN_URL, order.id);
  expect(told()).toEqual(notices);
  expect(await isAwaited()).toBe(isStillAwaited);
});

// The request for a page is refused both times. What differs is the order's own status, which is
// read afterwards and picks the message.
test.each([
  ['still stands', 1, /Đơn hàng vẫn được giữ/],
  ['was cancelled by the shop', 100, /không còn thanh toán được/],
])('who gets no payment page hears the truth of an order that %s', async (_, status, words) => {
  const body = { status, payment_method: 2, payment_status: 1 };
  fakeBackEnd({ [REQUEST]: { status: 409 }, 'orders/7': { body } });
  await pay();
  expect(told()).toEqual([expect.stringMatching(words)]);
});

test('a second payment that is given up leaves the first one in doubt', async () => {
  fakeBackEnd(pageAt(`${settings.paymentOrigin}/pay`));
  for (const [vpc_TxnResponseCode, notices] of [
    ['0', []],
    ['99', ['Thanh toán thất bại']],
  ] as const) {
    jest.mocked(openPaymentPage).mockResolvedValue({ vpc_TxnResponseCode } as never);
    await pay();
    expect(told()).toEqual(notices);
    expect(await isAwaited()).toBe(true);
    // With the 15 seconds of `pay`, this passes the two minutes during which a new payment is
    // blocked. The second round can then begin, and giving it up restores the first one's time
    // instead of clearing it.
    await jest.advanceTimersByTimeAsync(120_000);
  }
});

test('no page but the gateway’s own opens, and that stays on the screen until it is read', async () => {
  fakeBackEnd(pageAt('https://evil.test/pay'));
  await pay();
  expect(openPaymentPage).not.toHaveBeenCalled();
  // The number is the `errorCase` thrown for a foreign origin. It goes through `alert`, not the
  // toast.
  expect(alert).toHaveBeenCalledWith('Đơn hàng #DH7', 'Thanh toán thất bại: 1');
});

test('the order opens although its page can’t, and a double tap asks for one page', async () => {
  const { names } = fakeBackEnd({ ...pageAt(''), [REQUEST]: { status: 409 } });
  const onStart = jest.fn();
  // `onStart` runs before the check for a payment under way, hence twice. The second tap then
  // finds the first one's mark and stops.
  await Promise.all([pay(onStart), pay(onStart)]);
  expect(onStart).toHaveBeenCalledTimes(2);
  expect(names().filter((name) => name === REQUEST)).toHaveLength(1);
  expect(openPaymentPage).not.toHaveBeenCalled();
  expect(told()).toHaveLength(1);
});
