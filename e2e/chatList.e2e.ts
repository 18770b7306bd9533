/*
 * Checks the list of chats: the text and order of its rows, the unread counts, and what it says
 * when chats or keys can't be loaded. Nearly everything is read from the accessible label of a
 * row, which joins name, unread count, last message and time with commas. Other people act through
 * colleague while the list stays open, so the changes have to arrive without a reload. The failure
 * tests set the failure before signing in, so that the very first loading meets it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { opens } from './openScreen.ts';

const { signIn, signInAnew, control } = journeys();

/**
 * A row is known by the end of its label, either a time such as "14:05" or ten characters of
 * digits and slashes for a date. This keeps other buttons out of the count.
 */
const chats = (page: Page) => page.getByRole('button', { name: /, (\d\d:\d\d|[\d/]{10})$/ });
/**
 * The name becomes a pattern anchored at the start, so it may run on into the rest of the label. A
 * dot in it matches any character.
 */
const chat = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^${name}`) });
const tab = (page: Page) => page.getByRole('tab', { name: /^Chat/ });

const openChats = async () => {
  const page = await signIn();
  await tab(page).click();
  await chat(page, 'Khoa Nội tiết').waitFor();
  return page;
};

const colleague = (name: string, where: string, does: string, text?: string) =>
  control('chat-colleague', { email: `${name}@zeva.test`, in: where, does, text });

/** Waits until the latest chat reads so; otherwise the difference shows. */
const isFirst = async (page: Page, label: RegExp) => {
  const read = () => chats(page).first().getAttribute('aria-label');
  // The outcome of the wait is not used. The label is read once more for the assertion, so that a
  // failure prints what the row really says.
  await until(async () => label.test((await read()) ?? ''));
  assert.match((await read()) ?? '', label);
};

test('a doctor sees what was last said in her chats, and opens one', async () => {
  const page = await openChats();
  await chat(page, 'Khoa Nội tiết, Tin nhắn chưa đọc: 3, @Trương Bích Ngọc: Giường 11').waitFor();
  await chat(page, 'Phạm Thị Ngọc Lan, Tin nhắn chưa đọc: 1, Tuyệt. Chiều nay').waitFor();
  await chat(page, 'Trần Anh Đức, Đã xem, Bạn: QTc còn 465').click();
  const { channelId } = await opens(page, 'ChannelScreen');
  assert.match(String(channelId), /^!members-/);
});

test('chats that are read elsewhere are read here, too', async () => {
  const page = await openChats();
  await page.getByRole('tab', { name: 'Chat, Chưa đọc' }).waitFor();
  // The orders run as the doctor herself, as if from another device. The tab loses its mark only
  // when none of the four chats is unread any more.
  for (const where of ['noi-tiet', 'lan.pham@zeva.test', 'hoi-chan-ban-chan', 'truc-dem'])
    await colleague('doctor', where, 'read');
  await page.getByRole('tab', { name: 'Chat', exact: true }).waitFor();
  assert.equal(await page.getByRole('button', { name: /chưa đọc/ }).count(), 0);
});

test('chats come up as colleagues write, and count what is unread', async () => {
  const page = await openChats();
  // The line break in the message has to appear as a space, as a row has one line for it.
  await colleague('son.duong', 'doctor@zeva.test', 'write', 'Cảm ơn em nhé!\nMai gặp.');
  await isFirst(page, /^Dương Ngọc Sơn, Tin nhắn chưa đọc: 1, Cảm ơn em nhé! Mai gặp\., /);

  // An edit replaces the text but is no new message, so the count stays at 1 instead of rising to
  // 2.
  await colleague('son.duong', 'doctor@zeva.test', 'edit', 'Cảm ơn em!');
  await isFirst(page, /chưa đọc: 1, Cảm ơn em!, /);
  await colleague('son.duong', 'doctor@zeva.test', 'delete');
  await isFirst(page, /Tin nhắn đã bị xóa, /);

  await colleague('vinh.ly', 'cau-long', 'picture');
  await isFirst(page, /^Cầu lông thứ Năm.* chưa đọc: 1, @Lý Quang Vinh: 🏙 Tệp đính kèm\.\.\., /);

  // Somebody whom she has never written with
  await colleague('nga.bach', 'doctor@zeva.test', 'write', 'Chào chị, em là Nga.');
  await isFirst(page, /^Bạch Tố Nga, Tin nhắn chưa đọc: 1, Chào chị, em là Nga\., /);
});

test('what was missed while the connection was lost is there again', async () => {
  const page = await openChats();
  // The connection is dropped before the colleague writes, so the app has to catch up by itself
  // afterwards.
  await control('chat-drop', { email: 'doctor@zeva.test', seconds: '3' });
  await colleague('thao.le', 'doctor@zeva.test', 'write', 'Chị có đó không?');
  await isFirst(page, /^Lê Phương Thảo, Tin nhắn chưa đọc: 1, Chị có đó không\?, /);
});

test('what was said today has its date tomorrow, in a list that stays open', async () => {
  const page = await openChats();
  await colleague('thao.le', 'doctor@zeva.test', 'write', 'Mai chị trực ạ?');
  // The pattern asks for a time at the end. As soon as the row shows a date there, it no longer
  // matches and counts as detached.
  const latest = page.getByRole('button', { name: /Mai chị trực ạ\?, \d\d:\d\d$/ });
  await latest.waitFor();
  // Moves the clock on by 24 × 3,600,000 = 86,400,000 milliseconds without a reload, so the open
  // list has to notice the new day by itself.
  await page.clock.setSystemTime(Date.now() + 24 * 3600_000);
  await latest.waitFor({ state: 'detached' });
});

test('chats that can not be loaded say so, and come at another try', async () => {
  await control('fail', { path: 'chat/channels/query', status: '503' });
  const page = await signInAnew();
  await tab(page).click();
  const retry = page.getByRole('button', { name: 'Error loading channel list...' });
  await retry.waitFor();
  // The failure has to be lifted before the button is pressed, or the second try would fail like
  // the first.
  await control('fail', { path: 'chat/channels/query' });
  await retry.click();
  await chat(page, 'Khoa Nội tiết').waitFor();
});

test('without her keys a doctor is told so, and the chats come once she has them', async () => {
  await control('fail', { path: 'encryption/key', status: '503' });
  const page = await signInAnew();
  await tab(page).click();
  await page.getByText('Không thể giải mã hoặc mã hoá Chat!').waitFor();
  await control('fail', { path: 'encryption/key' });
  await page.getByRole('button', { name: 'Thử lại' }).click();
  await chat(page, 'Khoa Nội tiết').waitFor();
});
