/*
 * Follows a doctor from the list of appointments to their details while something changes
 * underneath: a payment, the network, a cancellation or his own way back. The sandbox's controls
 * cause the changes by appointment number, and the tests then look for the result without
 * reloading the page. Rows are found by patient and time, so they depend on the sample data.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openScreen } from './openScreen.ts';
import { button } from './seen.ts';

const { signIn, control } = journeys();

const openList = (page: Page) => button(page, /^Xem tất cả: Khám/).click();

/** The day's title in the list: "24/12 Thứ năm". */
const dayFromNow = (days: number) => {
  // The day is counted in this process's time zone; openPhone passes TZ on, so that the browser
  // counts alike.
  const date = new Date();
  // setDate carries over: one day after 31 December is 1 January, which gives "01/01 ".
  date.setDate(date.getDate() + days);
  const [day, month] = [date.getDate(), date.getMonth() + 1].map((part) =>
    String(part).padStart(2, '0'),
  );
  return new RegExp(`^${day}/${month} `);
};

test('a doctor finds tomorrow’s appointment and sees the patient’s payment arrive', async () => {
  const page = await signIn();
  await openList(page);
  await page.getByRole('heading', { name: dayFromNow(1) }).waitFor();
  await button(page, /^Đặng Thu Thảo 09:00/).click();

  await page.getByRole('heading', { name: 'Chi tiết lịch hẹn' }).waitFor();
  await page.getByText('150.000 VNĐ').waitFor();
  // A thumb that just misses the arrow still goes back.
  await button(page, 'Quay lại')
    .last()
    .click({ position: { x: 16, y: -4 } });
  await control('pay-invoice', { appointment: 6003 });
  // The details were already loaded before the payment, so a copy kept from then would show the
  // old status.
  await button(page, /^Đặng Thu Thảo 09:00/).click();
  await page.getByText('Đang xử lý').waitFor();
});

test('an appointment opened without a network appears with it, and goes when the patient cancels', async () => {
  const page = await signIn();
  await openList(page);
  const row = button(page, /^Đặng Thu Thảo 09:00/);
  await row.click();
  await page.getByText('Không có ghi chú').waitFor();
  await page.goBack();
  await page.context().setOffline(true);
  await button(page, /^Lê Thị Lan 14:00/).click();
  await button(page, 'Thử lại').waitFor();
  await page.context().setOffline(false);
  // Nobody presses "Thử lại": the details have to load by themselves once the network is back.
  await page.getByText(/^14:00 - /).waitFor();
  await control('move-visit', { appointment: 6005 });
  await page.getByText('Lịch hẹn này không còn nữa.').waitFor();
});

test('who goes back while a call is being joined isn’t put before the camera', async () => {
  const page = await signIn();
  await openList(page);
  await button(page, /^Đặng Thu Thảo 09:00/).click();
  // Holds back the room code until the doctor has left, so that the answer always comes too late.
  const isLeft = Promise.withResolvers<void>();
  await page.route('**/room_code', async (route) => {
    await isLeft.promise;
    await route.continue();
  });
  const asked = page.waitForRequest('**/room_code');
  await button(page, 'Tham gia cuộc gọi').click();
  await page.getByText('Đang tham gia cuộc gọi').waitFor();
  // Makes sure that the request is under way before he goes back; otherwise there might be no late
  // answer to test.
  await asked;
  await page.goBack();
  // Listens before the answer is let go, or it could be missed.
  const code = page.waitForResponse('**/room_code');
  isLeft.resolve();
  await (await code).finished();
  // Nothing announces that a call was not opened, so the app gets a moment in which it could do so
  // wrongly.
  await page.waitForTimeout(300);
  assert.equal((await openScreen(page)).name, 'AppointmentScreen');
});

test('a doctor without appointments is told so', async () => {
  const page = await signIn('new@zeva.test');
  await openList(page);
  await page.getByText('Danh sách trống').waitFor();
});
