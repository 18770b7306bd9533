/*
 * Shops as a doctor would: orders and their payment, addresses, and vouchers read by the camera.
 * The payment page is a popup, so most payment tests hold two pages at once, press something in
 * the popup and read the result in the app. Two rules run through the tests: only the server's
 * word makes an order paid, and an action whose answer gets lost has still happened once, neither
 * failed nor doubled. Lost answers and failures are ordered through the control channel just
 * before the step they concern.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { showCode } from './camera.ts';
import { opens } from './openScreen.ts';
import { button, tab } from './seen.ts';

const { signIn, control, address } = journeys();

/**
 * Takes the first visible match only, so counting it gives 0 or 1, whatever the number of places
 * that show the words.
 */
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words).filter({ visible: true }).first();

/** Answers what the app says or asks. */
const answer = async (page: Page, words: string, choice = 'OK') => {
  const dialog = page.getByRole('alertdialog');
  // The words must match in full and be there before the button is pressed, or the press could
  // answer a different dialog.
  await dialog.getByText(words, { exact: true }).waitFor();
  await dialog.getByRole('button', { name: choice, exact: true }).click();
};

/** The payment page that opens with the press of a button */
const paymentAfter = async (page: Page, press: () => Promise<void>) => {
  // The wait begins before the press, since a popup that opens at once would otherwise be missed.
  const opened = page.waitForEvent('popup');
  await press();
  return opened;
};

const payAgain = (page: Page) =>
  paymentAfter(page, () => button(page, 'Thanh toán Online').click());

/**
 * Goes through the menus instead of opening the route, as one has to after a restart.
 */
const openOrders = async (page: Page) => {
  await button(page, 'Chợ nội bộ').click();
  await button(page, 'Tài khoản').click();
  await button(page, 'Đơn hàng').click();
};

/** Buys a test in the shop; the payment page opens with the order. */
const buyOnline = async (page: Page) => {
  await openRoute(page, 'ProductDetail', { slug: 'que-thu-thai-71' });
  await button(page, 'Chọn mua').click();
  await page.getByRole('radio').first().click();
  await button(page, 'Mua ngay').click();
  await button(page, /^Phương thức thanh toán/).click();
  await page.getByRole('radio', { name: /ONEPAY/ }).click();
  await button(page, 'Áp dụng').click();
  return paymentAfter(page, () => button(page, 'Mua hàng').click());
};

test('a doctor orders and pays online; only the server makes the order paid', async () => {
  const page = await signIn();
  const refused = await buyOnline(page);
  await text(refused, '75,000đ').waitFor();
  // The app shows the order while the payment page is still open beside it.
  await opens(page, 'OderDetail');
  await text(page, 'Đang chờ kết quả thanh toán').waitFor();

  // A message from any other window is ignored.
  await page.evaluate(() => postMessage('merchantappscheme://onepay/?vpc_TxnResponseCode=0', '*'));
  await button(refused, 'Thẻ bị từ chối').click();
  // This dialog has to report the refusal of the card, although a message with the code of a
  // success came before it.
  await answer(page, 'Thanh toán thất bại');
  await text(page, 'Chưa thanh toán').waitFor();

  const closed = await payAgain(page);
  // Closing the window without a choice ends the payment as failed, so the app doesn't wait for
  // ever.
  await closed.close();
  await answer(page, 'Thanh toán thất bại');

  // Another order that is paid already opens without news of a payment.
  await openRoute(page, 'ListOrder');
  await tab(page, 'Giao hàng').click();
  await button(page, /Vitamin D3/).click();
  await text(page, 'Đã thanh toán').waitFor();
  assert.equal(await page.getByRole('alertdialog').count(), 0);
  await page.goBack();
  await tab(page, 'Giao hàng').waitFor();
  await page.goBack();
  // Two steps back lead from the paid order over the list to the first one, which must not have
  // taken over the other's state.
  await text(page, 'Chưa thanh toán').waitFor();

  // After a restart, the app asks the server.
  await page.reload();
  await openOrders(page);
  await button(page, /Que thử thai/).click();
  const paid = await payAgain(page);
  await button(paid, 'Thanh toán').click();
  await answer(page, 'Thanh toán thành công');
  await text(page, 'Đã thanh toán').waitFor();
  // A paid order offers no second payment.
  assert.equal(await button(page, 'Thanh toán Online').count(), 0);

  // The payment page's own word isn't enough either.
  const forged = await buyOnline(page);
  // This time the message comes from the payment window itself, through its opener. The app asks
  // the server all the same and finds the order unpaid.
  await forged.evaluate(() => {
    opener.postMessage('merchantappscheme://onepay/?vpc_TxnResponseCode=0', '*');
    close();
  });
  await text(page, 'Đang chờ kết quả thanh toán').waitFor();
  await text(page, 'Chưa thanh toán').waitFor();
});

test('a payment survives a blocked window and a slow bank', async () => {
  const page = await signIn();
  await openOrders(page);
  await button(page, /Que thử đường huyết/).click();
  // Returns null once, as a browser does that blocks a popup, and puts the real function back at
  // the same time, so the next try succeeds.
  await page.evaluate(() => {
    const { open } = window;
    window.open = () => {
      window.open = open;
      return null;
    };
  });
  await button(page, 'Thanh toán Online').click();
  // The answer to the dialog is itself the press that opens the window; a browser lets a popup
  // through more readily after a click.
  const payment = await paymentAfter(page, () =>
    answer(page, 'Trình duyệt chưa cho mở trang thanh toán.', 'Mở trang thanh toán'),
  );
  await button(payment, /xác nhận sau/).click();
  await text(page, 'Đang chờ kết quả thanh toán').waitFor();
  // Nothing is pressed after the bank's late confirmation, so the app has to find out by itself.
  await answer(page, 'Thanh toán thành công');
});

test('the payment page opens in no tab of another site, whatever name that has taken', async () => {
  const page = await signIn();
  const url = `${address().replace('localhost', '127.0.0.1')}/khuyen-cao`;
  await page.context().route(url, (route) => route.fulfill({ body: 'Khuyến cáo' }));
  const opened = page.waitForEvent('popup');
  await openRoute(page, 'WebViewer', { title: 'Khuyến cáo', url });
  const strange = await opened;
  await strange.waitForURL(url);
  // Opening a window under a name that a related tab already bears would load the page into that
  // tab. The strange tab takes the name here before the request goes on, so the name is taken when
  // the app gets its answer. Only the name is returned, not the window object.
  await page.route('**/request_payment_mobile', async (route) => {
    const { orderId } = route.request().postDataJSON();
    await strange.evaluate((name) => Object.assign(window, { name }).name, `payment of ${orderId}`);
    await route.continue();
  });
  const payment = await buyOnline(page);
  await text(payment, '75,000đ').waitFor();
  // The strange tab still shows its own page, so the payment has opened elsewhere.
  assert.equal(strange.url(), url);
  await strange.close();
  await button(payment, 'Thẻ bị từ chối').click();
  await answer(page, 'Thanh toán thất bại');
});

test('a doctor looks through his orders and cancels one, though the answer gets lost', async () => {
  const page = await signIn();
  await openOrders(page);
  await tab(page, 'Giao hàng').click();
  await text(page, 'Có 2 đơn hàng').waitFor();
  await button(page, /Vitamin D3/).click();
  await text(page, '308,000đ').waitFor();
  // Anchored at both ends, because the bare amount would also be found within a larger one such as
  // 120,000đ.
  await text(page, /^20,000đ$/).waitFor();
  await page.goBack();

  await tab(page, 'Tiếp nhận').click();
  await button(page, /Gạc tiệt trùng/).click();
  await text(page, '90 điểm ~ 90,000đ').waitFor();
  // The order is cancelled on the server but the app doesn't hear of it. It still has to report
  // success, not an error.
  await control('lose-answer', { path: 'orders/cancel' });
  await button(page, 'Hủy đơn hàng').click();
  await answer(page, 'Bạn có muốn hủy đơn hàng này?', 'Đồng ý');
  await text(page, 'Hủy đơn hàng thành công').waitFor();
  await text(page, 'Đơn hàng đã hủy').waitFor();
  await page.goBack();
  await button(page, /Gạc tiệt trùng/).waitFor({ state: 'detached' });
  // The other order is still listed, so the cancelled one is missing by itself and not because the
  // list is empty.
  await button(page, /Vitamin D3/).waitFor();
  await tab(page, 'Hủy đơn hàng').click();
  await text(page, 'Có 2 đơn hàng').waitFor();
});

test('a new address is there once, can be changed and removed', async () => {
  const page = await signIn();
  await openRoute(page, 'MarketAddress');
  await button(page, 'Thêm địa chỉ mới').click();
  await page.getByLabel('Họ và Tên').fill('Lê Thu Hà');
  await button(page, 'Lưu').click();
  await answer(page, 'Vui lòng nhập đầy đủ các trường thông tin bắt buộc');
  await page.getByLabel('Số điện thoại').fill('0912345678');
  await page.getByLabel('Địa chỉ cụ thể').fill('5 Lê Lợi');
  await page.getByLabel('Email').fill('ha@zeva.test');
  // The first save arrives without the app knowing. Saving again must not add a second card, so
  // the count below has to be 1.
  await control('lose-answer', { path: 'ecom/customer' });
  await button(page, 'Lưu').click();
  await text(page, 'Kết nối của bạn không ổn định').waitFor();
  await button(page, 'Lưu').click();
  const card = button(page, /^Lê Thu Hà/);
  await card.waitFor();
  assert.equal(await card.count(), 1);

  await card.click();
  await page.getByRole('switch').click();
  await button(page, 'Lưu').click();
  // The label now has to end with the mark of the default address, which proves that the switch
  // was saved.
  await button(page, /^Lê Thu Hà.*mặc định$/).click();
  // An emptied field must not keep him from removing the address.
  await page.getByLabel('Email').fill('');
  await button(page, 'Xoá').click();
  await answer(page, 'Bạn có muốn xóa địa chỉ này?', 'Đồng ý');
  await card.waitFor({ state: 'detached' });
});

test('a doctor redeems vouchers, each once', async () => {
  const page = await signIn();
  await button(page, 'Vouchers').click();
  await text(page, 'Tuần lễ sức khỏe Minh Tâm').waitFor();
  const show = (code: string) => showCode(page, address(), code);
  await control('fail', { path: 'get-voucher', status: '0' });
  await show('voucher-quoted');
  await button(page, 'Quét mã QR').click();
  await text(page, 'Kết nối của bạn không ổn định').waitFor();
  // A failed request says nothing about the voucher, so it must not be reported as one that
  // doesn't exist.
  assert.equal(await text(page, 'Voucher không tồn tại').count(), 0);

  await control('fail', { path: 'get-voucher', status: '' });
  // No button is pressed after the failure ends: the code is still before the camera and is
  // checked again by itself.
  await text(page, 'Voucher hợp lệ').waitFor();
  await text(page, '50.000đ').waitFor();
  // The voucher is used up, but what came of it stays unclear to the app, and the dialog has to
  // say just that.
  await control('lose-answer', { path: 'redeem-voucher' });
  await button(page, 'Sử dụng').click();
  await page
    .getByRole('alertdialog')
    .getByText(/^Voucher này đã được sử dụng, nhưng chưa rõ/)
    .waitFor();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();

  await show('voucher-foreign');
  await text(page, 'Voucher không tồn tại').waitFor();
  await button(page, 'Huỷ').click();
  await show('voucher-quoted');
  // The same code again: that it counts as used shows that the lost answer had done its work.
  await text(page, 'Voucher đã sử dụng').waitFor();
  // The new code is held up before the scan starts again, otherwise the camera could read the old
  // one once more.
  await show('voucher-early');
  await button(page, 'Quét lại').click();
  await text(page, 'Voucher chưa sẵn sàng').waitFor();
  await show('voucher');
  await button(page, 'Quét lại').click();
  await button(page, 'Sử dụng').click();
  await text(page, 'Sử dụng voucher thành công!').waitFor();
});
