/*
 * Builds the two HTML pages of the trial payment gateway. `choicePage` shows the order code and
 * the amount with one button for each outcome, and `lastPage` takes the address at which the
 * payment ended and leads back to the app with it. Both put their content into the same frame,
 * `page`, and neither changes the order.
 */
import { asPage } from '../router.ts';
import type { OrderRecord } from './orders.ts';
import type { Outcome } from './payment.ts';

const page = (content: string) =>
  asPage(`<!doctype html><html lang="vi"><meta charset="utf-8">
  <meta name="viewport" content="width=device-width"><title>Cổng thanh toán</title>
  <style>
    body { background: #F2F4F7; color: #1D2939; font: 16px/1.5 sans-serif; margin: 0; padding: 24px 16px }
    main { background: #FFF; border-radius: 12px; margin: 0 auto; max-width: 420px; padding: 24px }
    h1 { font-size: 20px; margin: 0 0 16px }
    dl { display: grid; gap: 8px; grid-template-columns: 1fr auto; margin: 0 0 24px }
    dd { font-weight: 600; margin: 0 }
    button { background: #FFF; border: 1px solid #D0D5DD; border-radius: 10px; font: inherit;
      margin-top: 12px; min-height: 48px; width: 100% }
    button:first-of-type { background: #20409B; border: 0; color: #FFF; font-weight: 600 }
  </style><main>${content}</main></html>`);

/**
 * The keys are posted as `outcome`, and the type demands a button for each one in payment.ts.
 * Their order counts: the first button gets the blue style of the main action.
 */
const buttons: Record<Outcome, string> = {
  pay: 'Thanh toán',
  late: 'Thanh toán, ngân hàng xác nhận sau',
  refuse: 'Thẻ bị từ chối',
  cancel: 'Hủy giao dịch',
};

/**
 * The discount comes off the price, but never below 0. A price of 118,000 without a voucher shows
 * as 118,000, with the comma of the 'en' locale.
 */
const amountOf = ({ org_service_transaction: { price }, voucher_info }: OrderRecord) =>
  Math.max(price - (voucher_info?.discount_amount ?? 0), 0).toLocaleString('en');

export const choicePage = (order: OrderRecord) =>
  page(`<h1>Cổng thanh toán thử nghiệm</h1>
    <dl>
      <dt>Đơn hàng</dt><dd>${order.order_code}</dd>
      <dt>Số tiền</dt><dd>${amountOf(order)}đ</dd>
    </dl>
    <form method="post" enctype="multipart/form-data">${Object.entries(buttons)
      .map(([outcome, title]) => `<button name="outcome" value="${outcome}">${title}</button>`)
      .join('')}</form>`);

/**
 * Leads back to the app: in a browser it tells the window that has opened it, on a phone the system
 * takes the address. Where neither is there any more, the doctor goes back by himself.
 */
export const lastPage = (address: string) =>
  page(`<h1>Giao dịch đã kết thúc</h1>
    <p>Bạn có thể đóng trang này. <a href="/">Về ứng dụng</a></p>
    <script>
      const address = ${JSON.stringify(address)};
      if (opener) {
        opener.postMessage(address, '*');
        close();
      } else location.replace(address);
    </script>`);
