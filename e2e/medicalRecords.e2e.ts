/*
 * Takes a hospital doctor through one patient's record, first to the laboratory results and then
 * to a treatment sheet. Both journeys begin with openRecord, which signs in, searches for the
 * patient and returns the page once her heading is there. Both then have control set up a 500 just
 * before the request it is meant for, and repeat the failed action on the same page without a
 * second control call.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { button, text } from './seen.ts';

const { signIn, control } = journeys();

const row = (page: Page, name: RegExp) => page.getByRole('row', { name }).filter({ visible: true });

const openRecord = async () => {
  const page = await signIn('hospital@zeva.test');
  await page.getByRole('tab', { name: 'BAĐT' }).click();
  await button(page, 'Tìm kiếm').click();
  await page.getByPlaceholder('Tên, SĐT, Mã BA, BHYT').fill('Nguyễn Thị Hoa');
  await button(page, /^Nguyễn Thị Hoa.*Đang điều trị/).click();
  // The birth year and age are matched by digits alone, so the journey doesn't break as the
  // patient grows older.
  await text(page, /^Nguyễn Thị Hoa - Nữ - \d{4} \(\d+ tuổi\)$/).waitFor();
  return page;
};

test('a doctor reads laboratory results with their flags, and hears when they don’t come', async () => {
  const page = await openRecord();
  await control('next-answer', { path: 'lis/indications_by_ids', status: 500 });
  await button(page, /^Xét Nghiệm/).click();
  await button(page, 'Thử lại').click();
  await row(page, /^Bạch cầu 11,2 \(H\) 4,0 - 10,0 ?10⁹\/L$/).waitFor();
  await row(page, /^Kali 3.3 \(L\) 3.5 - 5.1/).waitFor();
  // A value on the limit carries no flag: 10 in a range of 3.9 - 10 has to be followed directly by
  // the range, with no (H) between. The unescaped dots accept a decimal comma as well.
  await row(page, /^Glucose 10 3.9 - 10/).waitFor();
  await row(page, /^CRP <5 0 - 5/).waitFor();

  await button(page, 'Sinh hóa máu').click();
  const sheet = page.getByRole('dialog', { name: 'Phiếu xét nghiệm' });
  await sheet.getByText('hạ kali máu nhẹ').waitFor();
  await sheet.getByRole('button', { name: 'Nhận xét' }).waitFor();
  await sheet.getByRole('row', { name: /^HbA1c 8.1 \(H\)/ }).waitFor();
  await sheet.getByRole('button', { name: 'Đóng' }).last().click();
  await button(page, 'Cấy mủ vết loét').click();
  await sheet.getByText('Chưa có kết quả').waitFor();
  // count() doesn't wait, so it has to follow the wait for the second sheet's own words. The same
  // locator now finds the new dialog, and the first sheet's remark must be gone from it.
  assert.equal(await sheet.getByText('hạ kali máu nhẹ').count(), 0);
});

test('a doctor writes a note on a treatment sheet, and keeps it when it is refused', async () => {
  const page = await openRecord();
  await button(page, /^Phiếu điều trị buổi sáng/).click();
  const first = text(page, /^Phiếu điều trị: /).first();
  const place = async () => (await first.boundingBox())?.y ?? 0;
  const before = await place();
  await first.hover();
  await page.mouse.wheel(0, 200);
  // The wheel call returns before the scrolling is done, hence the polling. The y is measured from
  // the top of the window, so it shrinks as the sheets move up.
  assert(await until(async () => (await place()) < before), 'the sheets scroll');
  await button(page, 'Xem danh sách').click();
  await button(page, /^07h30/).click();
  const sheet = page.getByRole('dialog', { name: 'Chi tiết' });
  await sheet.getByText('Theo dõi kali máu.').waitFor();
  await sheet.getByText(/^07:30:00 • Khoa Nội tiết/).waitFor();
  await sheet.getByRole('button', { name: 'Chỉnh sửa' }).click();

  const note = page.getByLabel('Ghi chú');
  await note.fill('Bù kali đường uống.');
  await control('next-answer', { path: 'emr-treatments', status: 500 });
  await button(page, 'Lưu').click();
  await button(page, 'OK').click();
  // The second save below types nothing again; it relies on the refused words still standing in
  // the field.
  assert.equal(await note.inputValue(), 'Bù kali đường uống.');
  await button(page, 'Lưu').click();
  await text(page, 'Cập nhật phiếu điều trị thành công').waitFor();
  await page.goBack();
  await sheet.getByText('Bù kali đường uống.').waitFor();
});
