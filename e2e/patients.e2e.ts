/*
 * Adds a patient through the form, with two risks in the way: a birthday that the calendar doesn't
 * have, and a request that is carried out although its answer is lost. The birthday is first
 * chosen from the lists and then typed, and the typed one has to be kept. The form is sent twice,
 * and the list must show one patient.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { button } from './seen.ts';

const { signIn } = journeys();

test('a patient is added once, with the birthday that was typed', async () => {
  const page = await signIn();
  await openRoute(page, 'SelectPatient');
  await button(page, 'Thêm bệnh nhân').click();
  await page.getByLabel('Họ và Tên').fill('Lý Thị Mơ');
  await button(page, /^Ngày sinh/).click();
  // A day that doesn't exist: what is taken instead is told before he goes on.
  const part = (name: string) => page.getByLabel(`Ngày sinh: ${name}`, { exact: true });
  // Year and month come first, so day 31 meets February 2024. As a leap year it ends on the 29th,
  // hence 29/02/2024 in the status.
  await part('Năm').selectOption('2024');
  await part('Tháng').selectOption({ label: '02' });
  await part('Ngày').selectOption('31');
  await page.getByRole('status').filter({ hasText: '29/02/2024' }).waitFor();
  await part('Ngày').focus();
  // Day, month and year are typed in the order of the fields, with Tab leading from one to the
  // next.
  for (const part of ['31', '05', '1968']) {
    await page.keyboard.type(part, { delay: 50 });
    await page.keyboard.press('Tab');
  }
  await button(page, 'Xong').click();
  await button(page, 'Ngày sinh: 31 - 05 - 1968').waitFor();
  await page.getByLabel('Số điện thoại').fill('0912345678');

  // It arrives, but its answer doesn't.
  await page.route(
    '**/patients/persons',
    async (route) => {
      // The request reaches the server and is stored there, and only then does the app see a
      // broken connection. It happens once, so the second press gets through.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await button(page, 'Thêm mới bệnh nhân').click();
  await page.getByText('Kết nối của bạn không ổn định').waitFor();
  await button(page, 'Thêm mới bệnh nhân').click();
  await page.getByText('Thêm mới bệnh nhân Lý Thị Mơ thành công').waitFor();
  const added = button(page, /^Lý Thị Mơ/);
  await added.waitFor();
  assert.equal(await added.count(), 1);
});
