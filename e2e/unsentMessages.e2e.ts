import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';

const { signIn, control } = journeys();

const box = (page: Page) => page.getByRole('textbox', { name: 'Gửi tin nhắn' });
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });
const row = (page: Page, name: RegExp) => page.getByRole('button', { name });

const openChat = async (page: Page) => {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await row(page, /^Cầu lông/).click();
  await box(page).waitFor();
};

/** Only in the conversation, not in the list of chats behind it */
const message = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

const write = async (page: Page, text: string) => {
  await box(page).fill(text);
  await button(page, 'Gửi').click();
  await message(page, text).waitFor();
  assert.equal(await box(page).inputValue(), '');
};

const becomes = (state: string) =>
  control('chat-state', { email: 'doctor@zeva.test', in: 'cau-long', state });

/** As when the doctor looks into another app */
const show = (page: Page, isShown: boolean) =>
  page.evaluate(
    (state) => {
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    },
    isShown ? 'visible' : 'hidden',
  );

test('a message stays in sight from the tap on "send" until it has arrived', async () => {
  const page = await signIn();
  await openChat(page);
  await show(page, false);
  await page.context().setOffline(true);
  await show(page, true);
  await write(page, 'Ca mổ dời sang 14h');
  await becomes('frozen');
  await page.context().setOffline(false);
  await button(page, 'Gửi lại').waitFor();
  await becomes('thawed');
  await control('chat-colleague', {
    ...{ email: 'vinh.ly@zeva.test', in: 'cau-long', does: 'write', text: 'Mai 6h nhé' },
  });
  await message(page, 'Mai 6h nhé').waitFor();

  await page.reload();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await row(page, /^Cầu lông.*Chưa gửi.*Mai 6h nhé/).waitFor();
  await openRoute(page, 'AccountScreen');
  await button(page, 'Đăng xuất').click();
  await page.getByText(/^Còn 1 tin nhắn chưa gửi được/).waitFor();
  await button(page, 'Hủy').click();
  await page.goBack();

  await row(page, /^Cầu lông/).click();
  await message(page, 'Ca mổ dời sang 14h').waitFor();
  await button(page, 'Gửi lại').click();
  await page.goBack();
  await row(page, /^Cầu lông thứ Năm \S+, Bạn: Ca mổ dời sang 14h/).waitFor();
});

test('a message that waits does not take the doctor past what colleagues have written', async () => {
  const page = await signIn();
  await openChat(page);
  await page.route(/\/messages\?/, () => {});
  await write(page, 'Mấy giờ chơi?');
  await page.goBack();
  await control('chat-many', { email: 'vinh.ly@zeva.test', in: 'cau-long', count: '40' });
  await row(page, /^Cầu lông.*Tin nhắn chưa đọc: 40/).click();
  await message(page, 'Tin nhắn số 1').waitFor();
});

test('who is removed from a group keeps what he wrote there, to copy or to delete', async () => {
  const page = await signIn();
  await openChat(page);
  await control('fail', { path: '/messages', status: '0' });
  await write(page, 'Em đổi ca với anh');
  await box(page).fill('Sáng thứ Bảy');
  await control('chat-colleague', { email: 'doctor@zeva.test', in: 'cau-long', does: 'leave' });
  await page.getByText(/bạn không còn là thành viên/).waitFor();
  const refusal = page.waitForResponse(
    (reply) => reply.url().includes('cau-long/messages') && reply.status() === 403,
  );
  await control('fail', { path: '/messages', status: '' });
  await refusal;
  await message(page, 'Sáng thứ Bảy').waitFor();

  await page.reload();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await row(page, /^Cầu lông.*Chưa gửi/).click();
  await message(page, 'Em đổi ca với anh').waitFor();
  await button(page, 'Xóa tin nhắn').click();
  await message(page, 'Em đổi ca với anh').waitFor({ state: 'hidden' });
  await page.goBack();
  await row(page, /^Cầu lông/).waitFor({ state: 'hidden' });
});
