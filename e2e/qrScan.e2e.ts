import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { pictureOf, showCode } from './camera.ts';
import { button } from './seen.ts';

const { signIn, address } = journeys();

const heading = (page: Page, name: string) => page.getByRole('heading', { name });

const show = (page: Page, code: string) => showCode(page, address(), code);

const openScanner = async () => {
  const page = await signIn();
  await show(page, 'foreign');
  await button(page, 'Quét mã QR').click();
  await page.getByText('ZEVA không nhận ra mã QR này').waitFor();
  return page;
};

test('a scanned patient is taken in, a scanned colleague is shown', async () => {
  const page = await openScanner();
  await show(page, 'patient');
  await page.getByText('Mã giao dịch: GD-260815').waitFor();
  await page.getByText('ZID: ZV7*****34').waitFor();
  await button(page, 'Đóng').click();

  await show(page, 'unknown-doctor');
  await page.getByText('Không tìm thấy thông tin bác sĩ').waitFor();
  assert.equal(await page.getByRole('alertdialog').count(), 0, 'the patient was taken in twice');

  await page.context().setOffline(true);
  await show(page, 'doctor');
  await page.getByText('Kết nối của bạn không ổn định').waitFor();
  await page.context().setOffline(false);
  await page.getByText('Trần Anh Đức').waitFor();
  await page.goBack();
  await button(page, 'Quét mã QR').waitFor();
});

test('a health record opens at once, on asking, or later', async () => {
  const page = await openScanner();
  const choose = (choice: string) =>
    page.getByRole('alertdialog', { name: 'Thông báo' }).getByRole('button', { name: choice });

  await show(page, 'record-guarded');
  await choose('Tham gia').click();
  await page.getByText('Đã gửi yêu cầu tham gia').waitFor();
  await show(page, 'record-open');
  await choose('Từ chối').click();

  await button(page, 'Quét mã QR').click();
  await choose('Tham gia').click();
  await heading(page, 'Bệnh mạch vành').waitFor();
  await page.goBack();

  await show(page, 'record-invited');
  await button(page, 'Quét mã QR').click();
  await heading(page, 'Lời mời').waitFor();
});

test('without a camera, a picture of the code does', async () => {
  const page = await signIn();
  await page.evaluate(() => {
    navigator.mediaDevices.getUserMedia = () => Promise.reject(new Error('Refused'));
  });
  await button(page, 'Quét mã QR').click();
  await page.getByText('Không mở được máy ảnh').waitFor();

  const upload = async (name: string, buffer: Buffer) => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Tải ảnh lên').click();
    await (await chooser).setFiles({ name, mimeType: 'image/png', buffer });
  };
  const avatar = await fetch(`${address()}/storage/logos/minh-tam.png`);
  await upload('house.png', Buffer.from(await avatar.arrayBuffer()));
  await page.getByText('Không tìm thấy mã QR trong ảnh này').waitFor();
  await upload('code.png', await pictureOf(address(), 'record-joined'));
  await heading(page, 'Đái tháo đường típ 2').waitFor();
});
