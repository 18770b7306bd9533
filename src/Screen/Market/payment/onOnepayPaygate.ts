import { backEnd } from '../../../api/backEnd';
import type { EcomOrder } from '../../../api/records/market';
import { tellFailure } from '../../../api/tellFailure';
import { openPaymentPage } from '../../../platform/payment/openPaymentPage';
import type { OnepayFailure } from '../../../platform/payment/records';
import { queryClient } from '../../../utils/queryClient';
import { settings } from '../../../utils/settings';
import { showAlert } from '../../../utils/showAlert';
import { wait } from '../../../utils/wait';
import { orderQuery, reloadOrders } from '../orders/queries';
import { isPaid, isPayable } from '../orders/records';
import { alertPayment } from './alertPayment';
import { payments } from './payments';
import { tellPayment } from './tellPayment';

type PayableOrder = Pick<EcomOrder, 'id' | 'order_code' | 'tx_code'>;

const RETURN_URL = 'merchantappscheme://onepay/';
const APPROVED = '0';
const FAILED = 'Thanh toán thất bại';

const readPaid = async ({ id }: PayableOrder) =>
  isPaid(await queryClient.fetchQuery(orderQuery(id)));

/** In milliseconds */
const PAUSE = 2500;
const TRIES = 5;

/**
 * A doctor who closes the payment page may have paid before, and the bank needs a few seconds to
 * confirm it. Undefined if the server couldn't be asked in the end.
 */
const isSoonPaid = async (order: PayableOrder, tries: number) => {
  let isNowPaid: boolean | undefined;
  for (let left = tries; left > 0 && !isNowPaid; left -= 1) {
    isNowPaid = await readPaid(order).catch(() => undefined);
    if (!isNowPaid && left > 1) await wait(PAUSE);
  }
  return isNowPaid;
};

const isGateway = (page: string) => new URL(page).origin === new URL(settings.paymentOrigin).origin;

/** Shows the page and follows what becomes of it. Only the server knows whether an order is paid. */
const pay = async (order: PayableOrder, page: string, takeBack: () => Promise<unknown>) => {
  let notice = FAILED;
  let tell = tellPayment;
  let tries = 1;
  try {
    if (!isGateway(page)) throw { errorCase: 1 } satisfies OnepayFailure;
    const { vpc_TxnResponseCode: outcome } = await openPaymentPage(page, RETURN_URL, order.id);
    // The order's screen waits for the bank from now on.
    if (outcome === APPROVED) return await payments.approve(order.id);
    if (!outcome) tries = TRIES;
  } catch (failure) {
    notice = `${FAILED}: ${(failure as Partial<OnepayFailure>).errorCase ?? 1}`;
    tell = alertPayment;
  }
  const isNowPaid = await isSoonPaid(order, tries);
  if (isNowPaid) return payments.end(order.id);
  // Told that it had failed, he would pay twice.
  if (isNowPaid === undefined && tries === TRIES) return payments.approve(order.id);
  await takeBack();
  tell(order.order_code, notice);
};

const requestPage = async ({ id, tx_code }: PayableOrder) => {
  const body = { orderType: 4, orderId: id, tx_code, returnUrl: RETURN_URL } as const;
  const { url } = await backEnd().postRequestPayment(body);
  if (!url) throw new Error('No payment page');
  return encodeURI(url);
};

/** The shop may have cancelled the order or begun with it, or another device may have paid it. */
const explainRefusal = async ({ id }: PayableOrder) => {
  const order = await queryClient.fetchQuery(orderQuery(id)).catch(() => undefined);
  const isOver = order && !isPayable(order);
  if (isOver) void reloadOrders();
  showAlert(isOver ? 'Market.payment.notPayable' : 'Market.payment.pageFailed');
};

/**
 * Lets the doctor pay an existing order. Resolves when the payment page opens, not when it is paid.
 * `onStart` runs first, whether there is a payment page or not.
 */
export const onOnepayPaygate = async (order: PayableOrder, onStart?: () => void) => {
  onStart?.();
  const takeBack = await payments.begin(order.id);
  if (!takeBack) return;
  try {
    const page = await requestPage(order);
    void pay(order, page, takeBack);
  } catch (failure) {
    await takeBack();
    tellFailure(failure, () => void explainRefusal(order));
  }
};
