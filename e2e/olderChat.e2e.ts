/*
 * Plays doctors who use three kinds of chat: the old conversations, the encrypted chat that
 * follows them, and the hospitals' chat, which runs in a frame. Colleagues mostly write through
 * the control channel, so a message can arrive at a chosen moment, even while the page is offline.
 * Where order matters, an answer is held back until the test calls the function that holdAnswers
 * gave it. The tests then look at the texts on the page and at the screen and parameters that the
 * navigator reports.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';
import { holdAnswers } from './seen.ts';

const { signIn, control } = journeys();

const DOCTOR = 'conference@zeva.test';
const FIRST_LINE = 'Bảo ơi, giường 12 đêm qua thế nào?';
const LAST_LINE = 'Ca thứ Hai em trình bệnh án nhé.';

/**
 * The recipient comes first and the writer last. No browser of the writer is needed, so this also
 * works while the reader's page is offline.
 */
const write = (to: string, body: string, email = 'duc.tran@zeva.test') =>
  control('conversation-message', { email, to, body });

const openChats = async () => {
  const page = await signIn(DOCTOR);
  await page.getByRole('tab', { name: 'Chat' }).click();
  await page.getByText('NHÓM CHAT').waitFor();
  return page;
};

/**
 * A name given as a string matches any part of the label. With " 1" behind it, it finds the row of
 * a conversation only while that shows one unread message.
 */
const row = (page: Page, name: string) => page.getByRole('button', { name }).first();

/** Reads upwards until a text of long ago is there. */
const readUpTo = async (page: Page, text: string) => {
  // The wheel turns whatever lies under the pointer, so the pointer has to be over the messages
  // first.
  await page.mouse.move(195, 400);
  // Each try scrolls 600 pixels up and then looks without waiting. Repeated by until, this gives
  // older messages the time to load between two turns.
  const isThere = async () => {
    await page.mouse.wheel(0, -600);
    return page.getByText(text).isVisible();
  };
  assert.ok(await until(isThere), text);
};

test('an old conversation is read back to its first day, with its photos and files', async () => {
  const page = await openChats();
  await row(page, 'Trần Anh Đức 1').click();
  await page.getByText(LAST_LINE).waitFor();
  await readUpTo(page, 'Đây là điện tâm đồ, xét nghiệm và phim phổi ạ.');
  // The signs < and > must appear as they were written, not be taken for markup.
  await page.getByText('Kali < 3,5 thì bù thêm, > 5 thì ngưng spironolactone.').waitFor();

  const photo = page.getByRole('button', { name: 'Hình ảnh 2' });
  // Held for 800 ms, the press brings the menu of the message; the short click further down opens
  // the photo instead.
  await photo.click({ delay: 800 });
  await page.getByRole('button', { name: 'Xoá tin nhắn' }).waitFor();
  await page.keyboard.press('Escape');
  await photo.click();
  await page.getByText('2 / 3').waitFor();
  await page.getByRole('button', { name: 'Hình ảnh 3' }).last().click();
  await page.getByText('3 / 3').waitFor();
  await page.getByRole('button', { name: 'Đóng' }).click();
  await page.getByRole('button', { name: 'Siêu âm tim 12-2023.pdf' }).click();
  const { url } = await opens(page, 'PDFViewer');
  // Node asks for the file here, not the page, so the address has to work without the cookies of
  // the browser.
  const file = await fetch(String(url));
  assert.equal(file.headers.get('content-type'), 'application/pdf');
  await page.getByRole('button', { name: 'Quay lại' }).last().click();

  await readUpTo(page, FIRST_LINE);
  // The day depends on the zone in which the journeys run.
  await page
    .getByText(/^1[567]\/11\/2023/)
    .first()
    .waitFor();
  await page.getByRole('button', { name: 'Quay lại' }).last().click();
  // The list must be back before the next check, or a row that isn't drawn yet would pass for one
  // without unread messages.
  await row(page, 'Trần Anh Đức').waitFor();
  assert.ok(await until(async () => !(await row(page, 'Trần Anh Đức 1').isVisible())));
});

test('what colleagues write arrives at once, also after a time without a network', async () => {
  const page = await openChats();
  await write(DOCTOR, 'Em rảnh không?', 'lan.pham@zeva.test');
  await row(page, 'Phạm Thị Ngọc Lan 1').click();
  await page.getByText('Em rảnh không?').waitFor();
  await write(DOCTOR, 'Chị gọi nhé.', 'lan.pham@zeva.test');
  await page.getByText('Chị gọi nhé.').waitFor();

  // Only the browser loses its network. The message is written meanwhile, so the page has to fetch
  // it when it is back.
  await page.context().setOffline(true);
  await write(DOCTOR, 'Chị gọi không được.', 'lan.pham@zeva.test');
  await page.context().setOffline(false);
  await page.getByText('Chị gọi không được.').waitFor();
  // Catching up after the break must not show a second time what had arrived before it.
  assert.equal(await page.getByText('Chị gọi nhé.').count(), 1);
});

test('a doctor sees who wrote what in a group, copies a message and deletes his own for all', async () => {
  const [page, colleague] = await Promise.all([openChats(), signIn('doctor@zeva.test')]);
  const text = 'Mình với Vy.';
  // With the participants held back, the text has to appear before the names of the writers are
  // known; the name is expected only after the release.
  const members = await holdAnswers(page, /participants/);
  await row(page, 'Bác sĩ trẻ Minh Tâm').click();
  await page.getByText(text).waitFor();
  await members();
  await page.getByText('Âu Tường Vy').waitFor();
  // The colleague gets the parameters of the room that is open on the first page, so both surely
  // look at the same conversation.
  await openRoute(colleague, 'TwilioChatRoom', (await openScreen(page)).params);
  await colleague.getByText(text).waitFor();

  await colleague.getByText(text).click({ button: 'right' });
  // The menu has to be open before the count below, since a menu that isn't there yet has no
  // delete button either.
  await colleague.getByRole('button', { name: 'Sao chép tin nhắn' }).waitFor();
  assert.equal(await colleague.getByRole('button', { name: 'Xoá tin nhắn' }).count(), 0);
  await colleague.getByRole('button', { name: 'Sao chép tin nhắn' }).click();
  await colleague.getByText('Sao chép tin nhắn thành công').waitFor();

  // The second message is taken, and its menu is opened with the keyboard rather than the mouse.
  await page
    .getByRole('button', { name: /^Tuỳ chọn tin nhắn/ })
    .nth(1)
    .press('Enter');
  await page.getByRole('button', { name: 'Xoá tin nhắn' }).click();
  for (const phone of [page, colleague]) await phone.getByText(text).waitFor({ state: 'detached' });
});

test('a new message is written in the encrypted chat; a room that is not his closes with a word', async () => {
  const page = await openChats();
  // A locator is only a description, so this one can be used again after each way back.
  const newMessage = page.getByRole('button', { name: 'Tin nhắn mới' });
  await newMessage.click();
  await page.getByLabel('Nhập tên').waitFor();
  // The browser's way back closes the question for a name, and the button must open it afresh
  // afterwards.
  await page.goBack();
  await newMessage.click();
  await page.getByLabel('Nhập tên').fill('Không ai');
  await page.getByText('Không tìm thấy kết quả').waitFor();
  await page.getByLabel('Nhập tên').fill('Yến');
  // The answer is held so that he can walk away while the conversation is still being opened. When
  // it comes late, it must not pull him from the home tab: name and parameters of the screen stay
  // equal.
  const answer = await holdAnswers(page, /direct-conversations/);
  await row(page, 'Đặng Hải Yến').click();
  await page.getByRole('tab', { name: 'Home' }).click();
  const home = await openScreen(page);
  await answer();
  assert.deepEqual(await openScreen(page), home);
  await page.getByRole('tab', { name: 'Chat' }).click();
  // The same race again, but this time he leaves with the way back and stays in the chat tab.
  const lateAnswer = await holdAnswers(page, /direct-conversations/);
  await row(page, 'Đặng Hải Yến').click();
  await page.goBack();
  await lateAnswer();
  // He has gone back: no question covers the list.
  await newMessage.click();
  await page.getByLabel('Nhập tên').fill('Yến');
  await row(page, 'Đặng Hải Yến').click();
  await row(page, 'Nâng cấp Chat 2.0').click();
  await page.getByRole('textbox', { name: 'Gửi tin nhắn' }).waitFor();

  await openRoute(page, 'TwilioChatRoom', { channelId: 'CH1', channelName: 'Nội tiết thực hành' });
  await page.getByText('Có lỗi xảy ra vui lòng thử lại sau').waitFor();
  // The error text alone isn't enough: the refused room must no longer be the open screen.
  assert.notEqual((await openScreen(page)).params.channelId, 'CH1');
});

test('whose tab has the old conversations reads from there what comes in the encrypted chat', async () => {
  const page = await openChats();
  await row(page, 'Truy cập phiên bản mới').click();
  await row(page, 'Trực đêm tuần này').click();
  await page.getByText('Máy lẻ 115, gọi sau 20h').last().waitFor();
  await page.getByRole('button', { name: 'Quay lại' }).last().click();
  // The way back takes two steps, first to the list of the encrypted chat and then to the old
  // conversations.
  await opens(page, 'ChatScreen');
  await page.getByRole('button', { name: 'Quay lại' }).last().click();
  await page.getByText('NHÓM CHAT').waitFor();
});

test("the hospitals' chat asks the app for codes, health records and papers", async () => {
  const page = await signIn('hospital@zeva.test');
  await page.getByRole('tab', { name: 'Chat' }).click();
  await page.getByRole('button', { name: /ZEVA Chat/ }).click();
  // Whatever is looked up through chat lies inside the frame, and whatever is looked up through
  // page belongs to the app. The code that is asked for in the frame therefore has to appear
  // outside it.
  const chat = page.frameLocator('iframe[title]');
  // A click fails when several elements match, so the frame may show just one link. Its return
  // later tells that the list is back.
  const patient = chat.getByRole('link');
  await patient.click();
  await chat.getByRole('button', { name: 'Mã QR của cuộc trò chuyện' }).click();
  await page.getByRole('img', { name: 'QR' }).waitFor();
  await page.getByRole('button', { name: 'Đóng' }).click();
  await chat.getByRole('button', { name: 'Quay lại danh sách' }).click();
  await patient.waitFor();

  await chat.getByRole('button', { name: 'Hướng dẫn tái khám' }).click();
  assert.equal((await opens(page, 'PDFViewer')).title, 'tai-kham.pdf');
  await page.getByRole('button', { name: 'Quay lại' }).last().click();
  await patient.click();
  await chat.getByRole('button', { name: 'Hồ sơ sức khỏe' }).click();
  await opens(page, 'CareplanListNewFromChat');
  await page.getByRole('button', { name: 'Quay lại' }).last().click();
  await chat.getByRole('button', { name: 'Quay lại danh sách' }).click();
  await chat.getByRole('button', { name: 'Đóng ZEVA Chat' }).click();
  // The screen changes a moment after the click, so the name is asked repeatedly.
  const isClosed = () => until(async () => (await openScreen(page)).name !== 'SendBirdChat');
  assert.ok(await isClosed());

  // Its buttons are gone with the page, but not the way back.
  await page.route(/web\/chat/, (route) => route.abort());
  await page.getByRole('button', { name: /ZEVA Chat/ }).click();
  // Both this button and the way back are looked up in the app, since the frame has nothing to
  // offer now.
  await page.getByRole('button', { name: 'Thử lại' }).waitFor();
  await page.getByRole('button', { name: 'Quay lại' }).last().click();
  assert.ok(await isClosed());
});
