/*
 * Follows a doctor to the findings of the clinics by two ways: through one patient's record, and
 * through the list of the day's results, narrowed by room and by search. Most steps check
 * themselves, since each waits for the element that the step before should have brought up. Counts
 * of zero are read only after such a wait.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { button, text } from './seen.ts';

const { signIn, control } = journeys();

/**
 * A row's accessible name is the text of its cells in order, so one expression covers the test,
 * its value, the flag and the normal range.
 */
const row = (page: Page, name: RegExp) => page.getByRole('row', { name }).filter({ visible: true });

test('a doctor reads what the clinics have found on his patient', async () => {
  const page = await signIn();
  await page.getByRole('tab', { name: 'HSSK', exact: true }).click();
  await button(page, /Nguyễn Thị Hoa.*Đái tháo đường típ 2/).click();
  // Only the next answer fails, so the retry two lines down gets the real one.
  await control('next-answer', { path: 'health_profiles/health_records', status: 500 });
  await button(page, 'Sổ Khám Bệnh').click();
  await button(page, 'Thử lại').click();
  await button(page, /^Trung tâm Chăm sóc Sức khỏe/).click();
  await text(page, 'Không có dữ liệu phiên khám').waitFor();
  await page.goBack();

  await page.getByLabel('Nhập nơi khám').fill('khoa nội');
  // The other clinic has to vanish before the click, which proves that the filter has worked on
  // the typed words.
  await button(page, /^Phòng khám Bình An/).waitFor({ state: 'detached' });
  await button(page, /^Bệnh viện Đa khoa Minh Tâm/).click();
  const sheet = page.getByRole('dialog', { name: 'Lượt khám' });
  // At night yesterday's afternoon is newer.
  await button(page, /^Ngày khám/).click();
  // The visit is picked by its complaint because its place in the list changes with the time of
  // day.
  await sheet.getByRole('radio', { name: /tê hai bàn chân/ }).click();
  await page.keyboard.press('Escape');
  // 9,4 lies above the upper limit of 6,4, hence the (H).
  await row(page, /^Glucose 9,4 \(H\) 3,9 - 6,4/).waitFor();
  await row(page, /^Kali 3,3 \(L\)/).waitFor();
  await row(page, /^Bạch cầu 11,2 \(H\) 4,0 - 10,0 ?10⁹\/L/).waitFor();
  await button(page, 'Phiếu đọc phim').click();
  await page.getByRole('heading', { name: 'Phiếu đọc phim' }).waitFor();
  await page.locator('canvas').waitFor();
  await page.goBack();

  // The button is labelled with the time of the chosen visit, so this also shows that the choice
  // outlived the way to the film report and back.
  await button(page, /^Ngày khám: 07:10/).click();
  await sheet
    .getByRole('radio', { name: /Tái khám định kỳ/ })
    .first()
    .click();
  // 6,1 lies within 3,9 to 6,4. The expression wants the range right after the value, so a flag
  // between them would fail.
  await row(page, /^Glucose 6,1 3,9 - 6,4/).waitFor();
  assert.equal(await row(page, /^Kali/).count(), 0);
});

test('a doctor goes through today’s results, room by room', async () => {
  const page = await signIn();
  await button(page, /^Kết quả khám bệnh/).click();
  await button(page, /^Lê Thị Thu/).waitFor();
  await button(page, 'Lựa chọn phòng khám').click();
  await page.getByRole('checkbox', { name: 'Phòng khám Chuyên gia' }).click();
  await page.keyboard.press('Escape');
  await text(page, 'Không có dữ liệu sổ khám').waitFor();

  // The button now bears the name of the chosen room. A second click on the same checkbox takes
  // the filter off again.
  await button(page, 'Phòng khám Chuyên gia').click();
  await page.getByRole('checkbox', { name: 'Phòng khám Chuyên gia' }).click();
  await page.keyboard.press('Escape');
  await button(page, 'Tìm kiếm').click();
  await page.getByPlaceholder('Nhập tên bệnh nhân, SĐT').fill('0918273645');
  // Searching by phone number must drop one patient and keep the other, so both are checked.
  await button(page, /^Lê Thị Thu/).waitFor({ state: 'detached' });
  await button(page, /^Võ Văn Tài/).click();
  await button(page, /^Ngày khám: \d\d:\d\d/).waitFor();
});
