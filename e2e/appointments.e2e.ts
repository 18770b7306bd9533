import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';

const { signIn, control } = journeys();

const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name });
const openList = (page: Page) => button(page, /^Xem tất cả: Khám/).click();

/** The day's title in the list: "24/12 Thứ năm". */
const dayFromNow = (days: number) => {
  const date = new Date();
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
  await button(page, 'Quay lại').last().click();
  await control('pay-invoice', { appointment: 6003 });
  await button(page, /^Đặng Thu Thảo 09:00/).click();
  await page.getByText('Đang xử lý').waitFor();
});

test('a doctor without appointments is told so', async () => {
  const page = await signIn('new@zeva.test');
  await openList(page);
  await page.getByText('Danh sách trống').waitFor();
});
