import { backEnd } from '../../../api/backEnd';
import type { EcomOrder } from '../../../api/records/market';
import type { RequestFailure } from '../../../api/records/reply';
import { openPaymentPage } from '../../../platform/payment/openPaymentPage';
import type { OnepayFailure } from '../../../platform/payment/records';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { queryClient } from '../../../utils/queryClient';
import { settings } from '../../../utils/settings';
import { showAlert } from '../../../utils/showAlert';
import { orderQuery } from '../orders/queries';
import { isPaid } from '../orders/records';
import { tell } from './tell';
import { underWay } from './underWay';

type PayableOrder = Pick<EcomOrder, 'id' | 'tx_code'>;

const RETURN_URL = 'merchantappscheme://onepay/';
const APPROVED = '0';
const FAILED = 'Thanh toán thất bại';

const readPaid = async ({ id }: PayableOrder) =>
  isPaid(await queryClient.fetchQuery(orderQuery(id)));

/** In milliseconds: banks answer the shop a little later than the doctor. */
const PAUSE = 3000;
const TRIES = 40;

/** Until then the doctor isn't offered to pay a second time. */
const waitForBank = async (order: PayableOrder) => {
  for (let tries = 0; tries < TRIES; tries += 1) {
    if (await readPaid(order).catch(() => false)) return;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
};

const isGateway = (page: string) => new URL(page).origin === new URL(settings.paymentOrigin).origin;

/** Shows the page and follows what becomes of it. Only the server knows whether an order is paid. */
const pay = async (order: PayableOrder, page: string) => {
  let notice = FAILED;
  try {
    if (!isGateway(page)) throw { errorCase: 1 } satisfies OnepayFailure;
    const { vpc_TxnResponseCode } = await openPaymentPage(page, RETURN_URL);
    if (vpc_TxnResponseCode === APPROVED) return await waitForBank(order);
  } catch (failure) {
    notice = `${FAILED}: ${(failure as Partial<OnepayFailure>).errorCase ?? 1}`;
  }
  if (!(await readPaid(order).catch(() => false))) tell(notice);
};

const requestPage = async ({ id, tx_code }: PayableOrder) => {
  const body = { orderType: 4, orderId: id, tx_code, returnUrl: RETURN_URL } as const;
  const { url } = await backEnd().postRequestPayment(body);
  if (!url) throw new Error('No payment page');
  return encodeURI(url);
};

const explain = (order: PayableOrder, failure: unknown) => {
  const status = (failure as RequestFailure).response?.status;
  // The request tells of a lost connection, and the end of the session is told elsewhere.
  if (isNetworkFailure(failure) || status === 401) return;
  void queryClient.invalidateQueries({ queryKey: orderQuery(order.id).queryKey });
  showAlert('Market.payment.pageFailed');
};

/**
 * Lets the doctor pay an order that is there already; ends when the payment page opens. `onStart`
 * runs before anything else: it opens the order, whose screen hears of the payment.
 */
export const onOnepayPaygate = async (order: PayableOrder, onStart: () => void) => {
  onStart();
  if (underWay.has(order.id)) return;
  underWay.begin(order.id);
  try {
    const page = await requestPage(order);
    void pay(order, page).finally(() => underWay.end(order.id));
  } catch (failure) {
    underWay.end(order.id);
    explain(order, failure);
  }
};
