/*
 * Reads and writes the advice on a care plan while the sandbox loses answers, returns errors and
 * ends the session. The first test walks there by taps and checks that repeated saving leaves one
 * entry. The second opens the form directly with openRoute and checks that an unsaved to-do is
 * still there after signing in again. Both work on plan 7001.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn } from './app.ts';
import { openRoute } from './appObjects.ts';
import { button } from './seen.ts';

const { signIn, control } = journeys();

const PLAN = /^Nguyễn Thị Hoa.*Đái tháo đường típ 2$/;
const NEW = 'Ăn sáng trước 8 giờ';

const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
/**
 * Picks the dialog by its text, so that an unexpected one isn't answered by mistake.
 */
const answer = (page: Page, text: string, choice: string) =>
  page
    .getByRole('alertdialog')
    .filter({ hasText: text })
    .getByRole('button', { name: choice })
    .click();

test('a doctor reads the advice on a care plan and adds some', async () => {
  const page = await signIn();
  await page.getByRole('tab', { name: 'HSSK' }).click();
  await button(page, PLAN).click();
  await button(page, 'Lời dặn').click();

  const oldest = button(page, /^Mang theo sổ đo đường huyết/);
  // The wheel turns whatever lies under the pointer, so the pointer has to be on the list first.
  await button(page, /^Kiểm soát đường huyết trong ba tháng tới/).hover();
  // isVisible answers at once, and also for rows outside the screen: this scrolls until the list
  // has drawn the oldest one.
  while (!(await oldest.isVisible())) await page.mouse.wheel(0, 600);
  await page.mouse.wheel(0, -9000);
  await button(page, /^Kiểm soát đường huyết/).click();
  await page.getByText('3 tuần', { exact: true }).waitFor();
  await button(page, 'Quay lại').click();

  await button(page, 'Thêm lời dặn').click();
  assert.equal(await button(page, 'Lưu').isDisabled(), true);
  await field(page, 'Tiêu đề').fill(NEW);
  await button(page, 'Thêm việc cần làm').click();
  // The button just pressed has the same name; field() looks for a text box only.
  await field(page, 'Thêm việc cần làm').fill('Ghi giờ ăn vào sổ');
  await button(page, 'Đóng').click({ position: { x: 100, y: 100 } });
  await answer(page, 'chưa được lưu', 'Ở lại');
  await field(page, 'Tần suất:').fill('1.5');
  await button(page, 'Thêm').last().click();
  await answer(page, 'số nguyên dương', 'OK');
  await field(page, 'Tần suất:').fill('2');
  await page.getByRole('radio', { name: 'Tuần' }).click();
  await button(page, 'Thêm').last().click();
  // Joins both inputs: 2 and "Tuần" become "2 tuần một lần".
  await page.getByText('2 tuần một lần').waitFor();

  // The app can't tell here whether the advice was saved, so the next attempt must not create it
  // twice.
  await control('lose-answer', { path: '7001/advice' });
  await button(page, 'Lưu').click();
  await page.getByText('chưa rõ đã lưu hay chưa').waitFor();
  await control('next-answer', { path: 'multi-create-todos', status: 500 });
  await button(page, 'Lưu').click();
  await answer(page, 'Có lỗi xảy ra', 'OK');
  await button(page, 'Lưu').dblclick();
  await page.getByText('Thêm lời dặn dò thành công').waitFor();
  await button(page, new RegExp(`^${NEW}`)).click();
  await page.getByText('Ghi giờ ăn vào sổ').waitFor();
  await page.goBack();
  // Save was pressed four times: once without an answer, once with an error and twice in the
  // double click. One entry may come of it.
  assert.equal(await button(page, new RegExp(`^${NEW}`)).count(), 1);
});

test('a to-do that is being written outlives the session', async () => {
  const email = 'doctor@zeva.test';
  const page = await signIn(email);
  const advice = { id: 7001 };
  await openRoute(page, 'AddDoctorAdvice', advice);
  await button(page, 'Thêm việc cần làm').click();
  await field(page, 'Thêm việc cần làm').fill('Ghi giờ ăn vào sổ');
  await control('expire-session', { email });
  await openRoute(page, 'CircleInvitation');
  await answer(page, 'Hết phiên làm việc', 'OK');
  await signInOn(page, email);
  await openRoute(page, 'AddDoctorAdvice', advice);
  // The button that adds a to-do isn't pressed this time: the field has to be open already, with
  // its text.
  assert.equal(await field(page, 'Thêm việc cần làm').inputValue(), 'Ghi giờ ăn vào sổ');
});
