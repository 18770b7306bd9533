/*
 * Takes a doctor through the screens around a case meeting: reading cases and reports, excusing
 * himself, admitting others and saving a reminder. openRoom signs in and opens the room from the
 * first screen, and each test goes on from the page it returns. Where a failure or another
 * starting time is needed, the test arranges it before the step that meets it.
 */
import assert from 'node:assert/strict';
import { readFile } from 'node:fs/promises';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { goHome, openRoute } from './appObjects.ts';
import { button, text } from './seen.ts';

const { signIn, control } = journeys();

const openRoom = async (name: string | RegExp, prepare?: (page: Page) => Promise<unknown>) => {
  const page = await signIn();
  // Runs before the room is opened, so that a route set here already catches the room's first
  // request.
  await prepare?.(page);
  await button(page, name).first().click();
  await text(page, 'Thông tin phòng').waitFor();
  return page;
};

test('a doctor reads the cases of his next case meeting, with their pictures and report', async () => {
  const page = await openRoom(/Hội chẩn nội tiết hằng ngày/);
  await text(page, 'Phòng họp 3, lầu 2, khu A').waitFor();
  await button(page, /^Chờ hội chẩn \(\d+\)$/).click();
  await button(page, /Nhân giáp thùy trái/).waitFor();
  await page.getByPlaceholder('Nhập tên bác sĩ, ca bệnh').fill('thận mạn');
  await button(page, /Nhân giáp thùy trái/).waitFor({ state: 'detached' });
  await page.goBack();

  await button(page, /^Đã có kết luận \(\d+\)$/).click();
  await button(page, /Suy giáp sau điều trị/).click();
  await text(page, 'Tăng levothyroxine lên 88 µg').waitFor();
  await button(page, /^Biên bản hội chẩn/).click();
  await text(page, 'Biên bản hội chẩn').waitFor();
  await page.goBack();
  await text(page, 'Tăng levothyroxine lên 88 µg').waitFor();

  await openRoute(page, 'DisciplinaryDocument', { diseaseId: 94_001, type: 1 });
  await text(page, 'Kết quả giải phẫu bệnh').waitFor();
});

/** Whoever excuses himself when the day's meeting is over can't come to the next day's. */
const meetLate = (page: Page) =>
  page.route(/\/mdt_rooms\/\d+$/, async (route) => {
    // The real answer is fetched and only its starting time replaced. The pattern ends after the
    // id, so requests for anything below the room pass unchanged.
    const response = await route.fetch();
    await route.fulfill({
      response,
      json: { ...(await response.json()), start_time: '23:59:00' },
    });
  });

test('a doctor excuses himself from the next meeting, and nothing typed gets lost', async () => {
  const page = await openRoom(/Hội chẩn nội tiết hằng ngày/, meetLate);
  await button(page, 'Tôi không thể tham gia').click();
  await page.getByRole('radio', { name: 'Khác' }).click();
  await page.getByPlaceholder('Nhập nội dung').fill('Đưa bệnh nhân đi chụp');
  // Only the next answer fails. After the message is closed, the second press sends the reason
  // without typing it again, which shows that the form has kept it.
  await control('next-answer', { path: 'mdt-checkin', status: 500 });
  await button(page, 'Gửi').click();
  await button(page, 'OK').click();
  await button(page, 'Gửi').click();
  await text(page, 'Lý do: Đưa bệnh nhân đi chụp').waitFor();
  await button(page, 'Tham gia lại').waitFor();
  assert.equal(await button(page, 'Tôi không thể tham gia').count(), 0);

  // Opening the room anew shows that the excuse was kept beyond the screen on which it was given.
  await goHome(page);
  await button(page, /Hội chẩn nội tiết hằng ngày/)
    .first()
    .click();
  const excuse = page.getByText('Lý do: Đưa bệnh nhân đi chụp');
  await excuse.waitFor();
  await button(page, 'Tham gia lại').click();
  await button(page, 'Bắt đầu').click();
  await excuse.waitFor({ state: 'detached' });
});

test('the owner of a room admits who asks and changes a role; a reminder becomes a file', async () => {
  const page = await openRoom(/Hội chẩn nội tiết hằng ngày/);
  await text(page, 'Yêu cầu tham gia (2)').waitFor();
  await button(page, 'Đồng ý').first().click();
  // The button in the list has the same name, so the search is limited to the dialog.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();
  await text(page, 'Yêu cầu tham gia (1)').waitFor();
  await text(page, 'Được mời (9)').waitFor();

  await button(page, 'Thêm vào lịch').click();
  const download = page.waitForEvent('download');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();
  const file = await readFile(await (await download).path(), 'utf8');
  // 13:30 in Vietnam, wherever the phone is
  assert.match(file, /DTSTART:\d{8}T063000Z\r\n(.+\r\n)+RRULE:FREQ=DAILY/);
  // The alarm goes off ten minutes before the start, at 13:20 in Vietnam. The \r is matched too
  // because lines in a calendar file end with \r\n.
  assert.match(file, /^TRIGGER:-PT10M\r$/m);
});
