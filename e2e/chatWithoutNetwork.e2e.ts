/*
 * Browser tests of a chat whose network or code fails: what was never opened must still open
 * offline, and what can't be loaded must be reported and work later. The first two tests share a
 * list of code parts, once to wait until they have been fetched and once to refuse them. The
 * others hold back the keys of messages, or scroll up in a conversation that is offline.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';

const { openPhone, signIn, signInAnew } = journeys();

/**
 * Several screens can lie in the document at once with buttons of the same name. The last visible
 * one is taken.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const photo = (page: Page) => button(page, /^Ảnh: mri-ban-chan-3/);

const openChat = async (page: Page) => {
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await button(page, /^Hội chẩn hình ảnh/).click();
  await photo(page).waitFor();
};

const findSound = async (page: Page) => {
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the messages
  // first.
  await page.mouse.move(200, 400);
  // Each try scrolls up by another 300 pixels and then looks for the play button, so older
  // messages come into view step by step.
  const isThere = async () => {
    await page.mouse.wheel(0, -300);
    return (await button(page, 'Phát').count()) > 0;
  };
  assert.ok(await until(isThere));
};

/** A layer that is still gliding in is no dialog yet, and doesn't hear the key. */
const close = async (page: Page) => {
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');
};

/** The doctor is told, and goes on where he was. */
const answerAlert = async (page: Page) => {
  const alert = page.getByRole('alertdialog');
  await alert.getByText(/vui lòng .*thử lại/i).waitFor();
  await alert.getByRole('button', { name: 'OK' }).click();
  await page.getByRole('textbox', { name: 'Gửi tin nhắn' }).waitFor();
};

/** The code of what opens at a touch in a conversation */
const parts = ['ImageGallery', 'MessageOverlay', 'Player', 'AttachmentPicker'];
const screens = ['ThreadScreen', 'GroupChannelDetailsScreen'];

test('what is in a chat opens without a network, though it was never opened before', async () => {
  const page = await openPhone();
  const awaited = new Set([...parts, ...screens]);
  // A file named like "Player-x1y2.js" gives "Player", which is struck off the list. Other
  // requests give an empty name, which strikes off nothing. The listener has to be there before
  // the sign-in, or early files would be missed.
  page.on('requestfinished', (request) => {
    awaited.delete(request.url().match(/(\w+)-\w+\.js$/)?.[1] ?? '');
  });
  await signInOn(page, 'doctor@zeva.test');
  await openChat(page);
  assert.ok(await until(async () => awaited.size === 0));
  // Offline only once the list is empty. From here on, a part that opens can't have been fetched
  // at the touch.
  await page.context().setOffline(true);

  await photo(page).click();
  await page.getByText('3 of 6').waitFor();
  await close(page);
  await photo(page).click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Chủ đề trả lời' }).click();
  await page.getByRole('heading', { name: 'Chủ đề trả lời' }).waitFor();
  await page.goBack();
  await button(page, /^Xem thông tin: /).click();
  await button(page, 'Ảnh và Video').waitFor();
  await page.goBack();
  await button(page, 'Đính kèm').click();
  await page.getByText('Tệp', { exact: true }).waitFor();
  await button(page, 'Đóng').click();

  // The list above names only code and no recordings, so the sound is played with the network
  // back.
  await page.context().setOffline(false);
  await findSound(page);
  await button(page, 'Phát').click();
  await page.getByText('00:02').waitFor();
});

test('code that cannot be had breaks nothing, and is asked for again', async () => {
  const page = await openPhone();
  // The names become one pattern that matches "/Player-" and the like. The two screens aren't in
  // it, so they still load.
  const code = new RegExp(`/(${parts.join('|')})-`);
  await page.route(code, (route) => route.fulfill({ status: 404 }));
  await signInOn(page, 'doctor@zeva.test');
  await openChat(page);
  await photo(page).click();
  await answerAlert(page);
  await photo(page).click({ button: 'right' });
  await answerAlert(page);
  await button(page, 'Đính kèm').click();
  await answerAlert(page);
  await findSound(page);
  await button(page, 'Phát').click();
  await answerAlert(page);

  // The page isn't reloaded in between. The same buttons have to ask for the code again, so a
  // failed load must not be remembered as final.
  await page.unroute(code);
  await button(page, 'Phát').click();
  await page.getByText('00:02').waitFor();
  await photo(page).click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Chủ đề trả lời' }).waitFor();
  await close(page);
  await photo(page).click();
  await page.getByText('3 of 6').waitFor();
});

test('texts whose keys cannot be had yet say so, and show by themselves later', async () => {
  const page = await signInAnew();
  const keys = /\/api\/encryption\/groups\//;
  await page.route(keys, (route) => route.abort());
  await page.getByRole('tab', { name: /^Chat/ }).click();
  // Either text counts as unreadable for the waits, but the second one, a failed decryption, must
  // not appear while the keys merely can't be fetched.
  const unreadable = page.getByText(/Cần có mạng để đọc|Giải mã thất bại/);
  await unreadable.first().waitFor();
  assert.equal(await page.getByText('Giải mã thất bại').count(), 0);
  await page.unroute(keys);
  // Nothing is touched after the keys can be had again: the texts have to replace the notices by
  // themselves.
  assert.ok(await until(async () => (await unreadable.count()) === 0));
});

test('without a network the doctor is told where older messages may be missing', async () => {
  const page = await signIn();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await button(page, /^Toàn viện Minh Tâm/).click();
  await page.getByRole('textbox', { name: 'Gửi tin nhắn' }).waitFor();
  await page.context().setOffline(true);
  await page.mouse.move(200, 400);
  // Each try scrolls further up until what is stored ends and the notice about older messages
  // comes into sight.
  const isTold = async () => {
    await page.mouse.wheel(0, -1500);
    return page.getByText(/^Tin nhắn cũ hơn/).isVisible();
  };
  assert.ok(await until(isTold));
});
