/*
 * Has a doctor follow one patient's plan at home: her symptoms, her readings and the older screens
 * that still open by route. The first two journeys reach a tile through openTile, save something
 * while control disturbs the request, and save again from the same form. The last one opens screen
 * after screen with the same plan and looks for one known text on each.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { goHome, openRoute } from './appObjects.ts';
import { button, text } from './seen.ts';

const { signIn, control } = journeys();

const checkbox = (page: Page, name: string) =>
  page.getByRole('checkbox', { name, exact: true }).filter({ visible: true });

const openTile = async (page: Page, tile: string) => {
  await page.getByRole('tab', { name: 'HSSK' }).click();
  await button(page, /Nguyễn Thị Hoa.*Đái tháo đường típ 2/).click();
  await button(page, tile).click();
};

test("a doctor reads the diary and writes down a day's answers", async () => {
  const page = await signIn();
  await openTile(page, 'Triệu chứng');
  await text(page, 'Chóng mặt khi đứng dậy, ngồi nghỉ 5 phút thì hết.').waitFor();

  await button(page, 'Thêm triệu chứng').click();
  await checkbox(page, 'Khát nước nhiều').click();
  const description = page.getByRole('textbox', { name: 'Khát nước nhiều: Mô tả' });
  await description.fill('Uống 2 lít từ sáng');
  await control('next-answer', { path: 'person-symptoms-value', status: 500 });
  await button(page, 'Cập nhật').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  // The refused description must still be there, since the next press sends it without typing it
  // again.
  assert.equal(await description.inputValue(), 'Uống 2 lít từ sáng');
  await button(page, 'Cập nhật').click();
  await text(page, 'Đã cập nhật').waitFor();
  // The time stands beside the text and not in it, so the parent element is read.
  const answer = text(page, 'Uống 2 lít từ sáng').locator('..');
  await answer.waitFor();
  // Like its day, the time is the hospital's, whatever the phone's zone is.
  const [shown = ''] = (await answer.innerText()).match(/\d\d:\d\d, \d\d\/\d\d\/\d{4}/) ?? [];
  const [time, day = ''] = shown.split(', ');
  // Turns "07:05, 03/02/2026" into 2026-02-03T07:05+07:00. The minutes are cut off, so a fresh
  // entry may look up to a minute old; below, five minutes are allowed, but no time in the future.
  // If no time was found, the age is NaN and fails both comparisons.
  const age = Date.now() - Date.parse(`${day.split('/').reverse().join('-')}T${time}+07:00`);
  assert.ok(age >= 0 && age < 5 * 60_000, shown);
});

test('a doctor follows the blood pressure and chooses what is watched', async () => {
  const page = await signIn();
  await openTile(page, 'Chỉ số sinh hiệu');
  await button(page, /^Huyết áp/).click();
  const chart = page.getByRole('img', { name: /mmHg$/ });
  const latest = await chart.getAttribute('aria-label');
  // The chart's label tells the reading that is chosen, so touching a point further left must
  // change it.
  await chart.click({ position: { x: 45, y: 80 } });
  assert.notEqual(await chart.getAttribute('aria-label'), latest);

  await button(page, 'Thêm chỉ số').last().click();
  await page.getByLabel('Tâm thu').fill('163');
  await page.getByLabel('Tâm trương').fill('91');
  await control('lose-answer', { path: 'person-stats/20001/update' });
  await button(page, 'Lưu').click();
  await text(page, /^Kết nối của bạn không ổn định/).waitFor();
  // The same values are saved a second time after the connection failed. The list must still hold
  // them once, whether or not the first attempt was stored.
  await button(page, 'Lưu').click();
  await page.getByLabel('Tâm thu').waitFor({ state: 'detached' });
  const reading = text(page, /^163\/91 mmHg/);
  await reading.last().waitFor();
  // The first value of a day also stands above the chart, within its line.
  assert.equal(await reading.and(page.locator('div')).count(), 1);
  await page.goBack();
  await button(page, /^Huyết áp\s*163\/91/).waitFor();

  await button(page, 'Cài đặt thông số').click();
  await text(page, '60 - 140, Theo dõi 1 ngày').waitFor();
  await checkbox(page, 'Nhịp tim (nhịp/phút)').click();
  // The box is busy while the choice is being saved; leaving before that ends could show the tiles
  // without it.
  await page.locator('[role=checkbox][aria-busy=true]').waitFor({ state: 'detached' });
  await goHome(page);
  await openTile(page, 'Chỉ số sinh hiệu');
  await button(page, /^Nhịp tim/).waitFor();
});

test('screens that only links of earlier days open show the same plan', async () => {
  const page = await signIn();
  // The same plan goes in as carePlan or careplan, depending on the screen. The spelling in each
  // row belongs to that screen.
  const careplan = { id: 7001, person_id: 20001 };
  const result = { person_diseases_id: 7001, person_test_result_id: 7601, title: 'Sinh hóa máu' };
  const index = { code: 'weight', value: '60.8', suffixes: 'kg' };
  const report = { type: 'weight', title: 'Cân nặng', unit: 'kg', healthProfileArray: [index] };
  // The range ends at the moment of the run, so the report doesn't go out of date.
  const days = { startDate: '2020-01-01', endDate: new Date().toISOString() };
  // As const keeps each row a tuple, so the loop gets a name, its parameters and a text rather
  // than a mix of the three.
  const screens = [
    ['MedicineList', { carePlan: careplan }, 'Metformin 1000 mg'],
    ['MedicineDocument', { carePlan: careplan }, 'Đơn thuốc phòng khám Tâm Đức'],
    ['TestInformation', { careplan }, '25 Xét nghiệm'],
    ['TestList', { careplan }, 'Không xử lý được tài liệu'],
    ['TestDocument', { careplan }, 'X-quang ngực thẳng'],
    ['TestDetail', result, '9.4H'],
    ['SettingParameter', { carePlan: careplan }, 'Huyết áp (mmHg)'],
    ['HealthIndexReport', { person_id: 20001, ...report, ...days }, '60,8 kg'],
  ] as const;
  for (const [name, params, words] of screens) {
    await openRoute(page, name, params);
    // The text may occur more than once on a screen; first() keeps the wait from failing over
    // that.
    await text(page, words).first().waitFor();
  }

  await openRoute(page, 'SymptomUpdate', { carePlan: careplan });
  const thirst = page.getByRole('radiogroup', { name: 'Khát nước nhiều' });
  await thirst.getByRole('radio', { name: 'Có' }).click();
  await button(page, 'Cập nhật').click();
  await text(page, 'Đã cập nhật').waitFor();
  await thirst.getByRole('radio', { name: 'Có', checked: true }).waitFor();
});
