/*
 * Checks an invoice from the doctor's side: reminding the patient, copying the account number,
 * viewing the photo of a transfer and confirming the payment. Both tests reach the invoice through
 * openInvoice, and control prepares the server's side beforehand.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { button } from './seen.ts';

const { signIn, control } = journeys();

/**
 * Goes from the list of appointments to one of them and on to its invoice, and returns only when
 * the invoice's content is there.
 */
const openInvoice = async (page: Page) => {
  await button(page, /^Xem tất cả: Khám/).click();
  await button(page, /^Đặng Thu Thảo 09:00/).click();
  await button(page, 'Hóa đơn').click();
  await page.getByText('71 Hai Bà Trưng').waitFor();
};

test('a doctor reminds a patient and copies the account to pay to', async () => {
  // Reading the clipboard back from the page needs the browser's permission.
  const page = await signIn(undefined, { permissions: ['clipboard-read', 'clipboard-write'] });
  await openInvoice(page);
  const reminders: string[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/notify-unpaid')) reminders.push(request.url());
  });
  // Two quick taps must send one reminder. The listener was attached before, so it would hear a
  // second one.
  await button(page, 'Nhắc thanh toán').dblclick();
  await page.getByText('Gửi thông báo đến bệnh nhân thành công!').waitFor();
  assert.equal(reminders.length, 1);

  await button(page, 'Sao chép').click();
  await page.getByText('Đã sao chép ra bộ nhớ đệm').waitFor();
  const copied = await page.evaluate('navigator.clipboard.readText()');
  assert.equal(copied, '0071 0045 67890');
});

test('a doctor looks at the photo of a transfer and confirms the payment', async () => {
  const page = await signIn();
  await control('pay-invoice', { appointment: 6003 });
  await openInvoice(page);
  await page.getByText('Chưa thanh toán').waitFor();

  // Awaited only after the tap, because the response could otherwise arrive before anyone waits
  // for it.
  const photo = page.waitForResponse(/storage\/transfers\/.*png$/);
  await button(page, 'Kiểm tra sao kê').click();
  assert.equal((await photo).status(), 200);
  await page.getByRole('dialog').getByRole('button', { name: 'Đóng' }).click();

  // A confirmation that can't be sent must leave the invoice unpaid, and the same button must work
  // once the line is back.
  await page.context().setOffline(true);
  await button(page, 'Xác nhận thanh toán').click();
  await page.getByText(/Kết nối của bạn không ổn định/).waitFor();
  await page.getByText('Chưa thanh toán').waitFor();
  await page.context().setOffline(false);
  await button(page, 'Xác nhận thanh toán').click();
  // The locator is looked up anew at each wait, so it also serves for the appointment's screen
  // further down.
  const paid = page.getByText('Đã thanh toán').filter({ visible: true });
  await paid.waitFor();

  await page.goBack();
  await page.getByRole('heading', { name: 'Chi tiết lịch hẹn' }).waitFor();
  await paid.waitFor();
});
