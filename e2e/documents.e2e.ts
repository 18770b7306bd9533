/*
 * Walks a signed-in doctor through the documents, test results and imaging studies of one plan in
 * a real browser. Each test starts at openTile, which signs in and goes by way of the patient's
 * plan to the named tile, and then works on the page it returns. Uploads go through choose, which
 * answers the browser's file dialog with a path or with bytes held in memory. Server failures are
 * ordered through control just before the press that is to meet them, so that order must stay.
 */
import assert from 'node:assert/strict';
import { appendFile } from 'node:fs/promises';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { emptyFile, journeys } from './app.ts';
import { button, tab, text } from './seen.ts';

const { signIn, control, address } = journeys();

type FilePayload = { name: string; mimeType: string; buffer: Buffer };

/** Into one of the things kept about the sample patient's first plan. */
const openTile = async (name: string) => {
  const page = await signIn();
  await tab(page, 'HSSK').click();
  await button(page, /Nguyễn Thị Hoa.*Đái tháo đường típ 2/).click();
  // The tiles belong to the plan, so its own words must be on the screen before one is pressed.
  await text(page, 'Phát hiện 6 năm trước').waitFor();
  await button(page, name).click();
  return page;
};

const choose = async (page: Page, kind: string, file: string | FilePayload) => {
  // Listening starts before the press and is awaited after it. The dialog's event could otherwise
  // pass before anyone waits for it.
  const chooser = page.waitForEvent('filechooser');
  await button(page, kind).click();
  await (await chooser).setFiles(file);
};

const LIMIT = 15 * 1024 * 1024;

test('a doctor looks through the medicines and uploads a photo of a prescription', async () => {
  const page = await openTile('Đơn thuốc');
  await tab(page, /^Danh sách thuốc \([1-9]\d*\)$/).waitFor();
  await text(page, 'Uống ngay sau ăn sáng và ăn tối.').waitFor();
  await tab(page, 'Tài liệu').click();
  await button(page, 'Tải lên đơn thuốc').click();

  await page.getByLabel('Tên đơn thuốc').fill('Đơn tái khám');
  // One byte over 15 * 1024 * 1024 = 15,728,640, the smallest size that has to be refused.
  await choose(page, 'Tài liệu', emptyFile('quet.pdf', LIMIT + 1));
  await text(page, 'Tài liệu của bạn có dung lượng quá lớn (Tối đa 15MB)').waitFor();
  await button(page, 'OK').click();
  // He sees a mistake in it, and writes it anew.
  const letter = emptyFile('don.docx', 900);
  await choose(page, 'Tài liệu', letter);
  await button(page, 'Xoá: don.docx').waitFor();
  // The file grows on the disk after it was chosen, so what is saved would differ from what was
  // picked. The app has to notice this and ask for the file again.
  await appendFile(letter, 'Amlodipin');
  await button(page, 'Lưu').click();
  await text(page, 'Tệp đã thay đổi từ khi bạn chọn. Vui lòng chọn lại tệp.').waitFor();
  await button(page, 'OK').click();
  await button(page, 'Xoá: don.docx').click();
  const photo = await fetch(`${address()}/storage/logos/minh-tam.png`);
  const buffer = Buffer.from(await photo.arrayBuffer());
  await choose(page, 'Hình ảnh', { name: 'don.png', mimeType: 'image/png', buffer });
  await button(page, 'Xoá: don.png').waitFor();

  // What can't be sent stays in the sheet.
  await control('next-answer', { path: 'persons/20001/documents', status: 500 });
  await button(page, 'Lưu').click();
  await text(page, 'Lỗi khi upload tài liệu').waitFor();
  await button(page, 'OK').click();
  assert.equal(await page.getByLabel('Tên đơn thuốc').inputValue(), 'Đơn tái khám');
  // A double press must store one document, which the count further down checks.
  await button(page, 'Lưu').dblclick();
  await text(page, 'Tải lên thành công').waitFor();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  // The entry takes the title that was typed, not the name of the file, and ends in .jpg although
  // a PNG was chosen.
  const uploaded = button(page, /^Đơn tái khám\.jpg/);
  await uploaded.waitFor();
  assert.equal(await uploaded.count(), 1);
  await uploaded.click();
  await page.getByRole('img', { name: 'Đơn tái khám.jpg' }).waitFor();
  await page.goBack();
  await uploaded.waitFor();
});

test('a doctor reads a test result and the files of a test document', async () => {
  const page = await openTile('Xét nghiệm');
  await button(page, /^Sinh hóa máu/).click();
  await page.getByRole('row', { name: /Kali 3\.3L mmol\/L 3\.5 - 5\.1/ }).waitFor();
  await page.getByRole('row', { name: /Siêu âm bụng .* sỏi < 5 mm/ }).waitFor();
  await button(page, 'Phiếu kết quả').click();
  await button(page, 'Đóng').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await page.goBack();

  await tab(page, 'Tài liệu').click();
  await button(page, /^Bộ kết quả tháng này/).click();
  const chart = button(page, /^Đường huyết 6 lần đo/);
  await chart.waitFor();
  // count() doesn't wait, so it means something only after the chart has come.
  assert.equal(await text(page, 'Trang cuối').count(), 0);
  await chart.click();
  await page.getByRole('img', { name: 'Đường huyết 6 lần đo.png' }).waitFor();
  // Once back from the picture to the document, once more to the list, which must still be on the
  // tab it was left on.
  await page.goBack();
  await page.goBack();
  assert.equal(await tab(page, 'Tài liệu').getAttribute('aria-selected'), 'true');
});

test('a doctor opens an imaging study, and hears when its pictures can’t be found', async () => {
  const page = await openTile('Chẩn đoán Hình ảnh');
  const study = button(page, /X-quang ngực thẳng.*Hoàn thành/);
  // The error is for one answer: the first press gets the message, and the same press afterwards
  // opens the study.
  await control('next-answer', { path: 'pacs-dicoms/get-url', status: 500 });
  await study.click();
  await text(page, 'Không lấy được đường dẫn của PACS').waitFor();
  await button(page, 'OK').click();
  await study.click();
  await page.frameLocator('iframe[title]').getByText('CR-240311').waitFor();
});
