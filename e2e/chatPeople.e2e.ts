/*
 * Tests what people do with each other in chats: renaming, joining and leaving groups, beginning
 * conversations, and opening pinned messages and threads. Often two doctors are signed in side by
 * side, and what one does must show on the other's open page. Several tests hold an answer back,
 * open another screen and then release it, to prove that a late answer doesn't pull the reader
 * away. The group "noi-tiet" is renamed by the first test, so later ones look for it under either
 * name.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { emptyFile, journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { write } from './chat.ts';
import { opens } from './openScreen.ts';
import { holdAnswers } from './seen.ts';

const { signIn, control } = journeys();

const chats = (page: Page) => page.getByRole('tab', { name: /^Chat/ }).click();
/**
 * The parentheses keep the anchor on both halves of a pattern like "Khoa Nội tiết|Nội tiết 402".
 * Without them the second half would match anywhere in a label.
 */
const chat = (page: Page, name: string) =>
  page.getByRole('button', { name: new RegExp(`^(${name})`) });
const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).click();

/** Until the search begins, all are listed, and a colleague would move away under the finger. */
const choose = async (page: Page, field: string, name: string, words = name) => {
  await page.getByRole('textbox', { name: field }).fill(words);
  await page.getByText(`Trùng khớp với "${words}"`).waitFor();
  await page.getByRole('checkbox', { name: new RegExp(name) }).click();
};

const message = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

test('a group that one doctor renames has its new name for the other at once', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  await Promise.all([chats(page), chats(colleague)]);
  await page
    .getByRole('button', { name: /^Xem thông tin/ })
    .first()
    .click();
  const sheet = page.getByRole('dialog');
  await sheet.getByRole('heading').click();
  // The sheet must be gone before the row in the list is clicked, as it would lie above it.
  await sheet.waitFor({ state: 'detached' });
  await chat(page, 'Khoa Nội tiết').click();
  await press(page, 'Xem thông tin: Khoa Nội tiết');

  const name = page.getByRole('textbox', { name: 'Thêm tên nhóm' });
  await name.fill('Nội tiết 402');
  await page.context().setOffline(true);
  await press(page, 'Lưu');
  await press(page, 'OK');
  // Saving without a connection fails with a notice. The typed name must survive it, so that the
  // second try below needs no typing.
  assert.equal(await name.inputValue(), 'Nội tiết 402');
  await page.context().setOffline(false);

  await press(page, 'Lưu');
  // The colleague has done nothing since opening the list, so the new name can only have been
  // brought there by the app.
  await chat(colleague, 'Nội tiết 402').waitFor();
  await page.getByRole('heading', { name: 'Nội tiết 402' }).first().waitFor();
});

test('somebody who is added to a group reads what is written there from then on', async () => {
  const [page, newcomer] = await Promise.all([
    signIn('lan.pham@zeva.test'),
    signIn('son.duong@zeva.test'),
  ]);
  await Promise.all([chats(page), chats(newcomer)]);
  await chat(page, 'Khoa Nội tiết|Nội tiết 402').waitFor();
  // The newcomer isn't in the group yet. The row he clicks below appears only once he is added,
  // and the click waits for it.
  await openRoute(page, 'GroupChannelDetailsScreen', { channelId: 'noi-tiet', addMembers: true });
  await choose(page, 'Tìm kiếm', 'Dương Ngọc Sơn', 'Sơn');
  await press(page, 'Thêm');

  await chat(newcomer, 'Khoa Nội tiết|Nội tiết 402').click();
  await openRoute(page, 'ChannelScreen', { channelId: 'noi-tiet' });
  await write(page, 'Chào mừng anh Sơn');
  await message(newcomer, 'Chào mừng anh Sơn').waitFor();
});

test('the first message of a new conversation can be read by both, and by nobody between them', async () => {
  const page = await signIn();
  const sent: string[] = [];
  // Collects the body of each request from here on, before anything is written. The end of the
  // test looks through them for words of the message, which must not have left the phone in plain
  // text.
  page.on('request', (request) => sent.push(request.postData() ?? ''));
  await chats(page);
  await chat(page, 'Trần Anh Đức').waitFor();
  const begin = async () => {
    await openRoute(page, 'NewDirectMessagingScreen');
    await choose(page, 'Nhập tên', 'Bạch Tố Nga', 'Nga');
    return page.getByRole('textbox', { name: 'Gửi tin nhắn' });
  };
  const text = 'Chào em, chị cần một ca điều dưỡng';
  await (await begin()).fill(text);
  await page.goBack();
  await chat(page, 'Trần Anh Đức').waitFor();
  // The same person is chosen again after leaving, and the unsent text has to be back in the box.
  const box = await begin();
  assert.ok(await until(async () => (await box.inputValue()) === text));
  // The first attempt fails while the conversation is being set up. After that only the send
  // button is pressed again, so text and file must both have stayed.
  await control('fail', { path: 'chat/channels/messaging/query', status: '503' });
  await press(page, 'Đính kèm');
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Tệp');
  await (await chooser).setFiles(emptyFile('ca-truc.pdf', 900));
  await write(page, text);
  await page.getByText('Error sending a message').waitFor();
  await control('fail', { path: 'chat/channels/messaging/query' });
  // The answer is held so that the doctor can move to another chat while the conversation is still
  // being made.
  const answer = await holdAnswers(page, /channels\/messaging\/query/);
  await press(page, 'Gửi');
  // Whoever reads another chat meanwhile goes on writing there.
  await openRoute(page, 'ChannelScreen', { channelId: 'noi-tiet' });
  await answer();
  // Once the message is sent, the screen it was begun on goes from below.
  await page.getByText('Đoạn chat mới').waitFor({ state: 'detached' });
  // The screen of the new conversation has vanished from below, yet the chat opened meanwhile is
  // still on top. One step back then leads to the list.
  await opens(page, 'ChannelScreen', { channelId: 'noi-tiet' });
  await page.goBack();
  await chat(page, 'Bạch Tố Nga').click();
  await message(page, text).waitFor();

  // The colleague signs in only after sending, so the text and the file must be readable from what
  // the back end kept.
  const colleague = await signIn('nga.bach@zeva.test');
  await chats(colleague);
  await chat(colleague, 'Nguyễn Minh Anh').click();
  await message(colleague, text).waitFor();
  await colleague.getByText('ca-truc.pdf').last().waitFor();
  assert.doesNotMatch(sent.join(), /điều dưỡng/);
});

test('a first text goes along to whoever is chosen instead, and then waits for him alone', async () => {
  const page = await signIn();
  await chats(page);
  await chat(page, 'Trần Anh Đức').waitFor();
  const text = 'Bệnh nhân Hoa dương tính';
  const box = page.getByRole('textbox', { name: 'Gửi tin nhắn' });
  const writeTo = async (name: string) => {
    await choose(page, 'Nhập tên', name);
    await box.waitFor();
    // A stored text is filled in shortly after the box appears. The pause keeps an empty result
    // from merely being read too early.
    await page.waitForTimeout(500);
    return box.inputValue();
  };
  const begin = async (name: string) => {
    await openRoute(page, 'NewDirectMessagingScreen');
    return writeTo(name);
  };
  // Removes the chosen person first, by the button whose label ends in that name, and then picks
  // the other.
  const changeTo = async (name: string, former: string) => {
    await page.getByText(former).last().click();
    await page.getByRole('button', { name: new RegExp(`: ${former}$`) }).click();
    return writeTo(name);
  };
  await begin('Cao Mỹ Linh');
  await box.fill(text);
  // The text was typed for the first person and moves along to the second when the choice changes.
  assert.equal(await changeTo('Bùi Như Quỳnh', 'Cao Mỹ Linh'), text);
  await page.goBack();
  // It now belongs to the second person alone, so beginning with the first again finds an empty
  // box.
  assert.equal(await begin('Cao Mỹ Linh'), '');
  // Here nothing is carried over, since the box was empty. The text shown is the one that waited
  // for the second person.
  assert.equal(await changeTo('Bùi Như Quỳnh', 'Cao Mỹ Linh'), text);
  // The waiting text was not typed anew in this round, so it stays with its person and doesn't
  // follow the change back.
  assert.equal(await changeTo('Cao Mỹ Linh', 'Bùi Như Quỳnh'), '');
  await page.goBack();
  assert.equal(await begin('Bùi Như Quỳnh'), text);
});

test('a pinned message opens where it stands, each time, in the chat that lies below', async () => {
  const page = await signIn();
  await chats(page);
  await chat(page, 'Khoa Nội tiết|Nội tiết 402').click();
  const pinned = page.getByText(/^Nhắc cả khoa/).filter({ visible: true });
  // Gives the top edge of the message, or -1 if it has no box, for example because the list no
  // longer renders it. So "below 0" covers both scrolled away and removed.
  const place = async () => (await pinned.boundingBox().catch(() => null))?.y ?? -1;
  await page
    .getByText(/^Giường 11 cần/)
    .last()
    .waitFor();
  // The second round asks for the same message in the same chat again. It must scroll there once
  // more although nothing in the request has changed.
  for (const _ of [1, 2]) {
    await openRoute(page, 'ChannelPinnedMessagesScreen', { channelId: 'noi-tiet' });
    await page.getByRole('button', { name: /Nhắc cả khoa/ }).click();
    await opens(page, 'ChannelScreen');
    assert.ok(await until(async () => (await place()) > 100));
    await page.mouse.move(200, 300);
    // Scrolls away from the message, so that the next round can't pass just because it is still in
    // sight.
    await page.mouse.wheel(0, 10_000);
    assert.ok(await until(async () => (await place()) < 0));
  }
});

test('a thread can be opened in what two have written so far, and left again', async () => {
  const page = await signIn();
  await chats(page);
  await chat(page, 'Trần Anh Đức').waitFor();
  await openRoute(page, 'NewDirectMessagingScreen');
  await choose(page, 'Nhập tên', 'Trần Anh Đức', 'Đức');
  await page
    .getByText(/^QTc còn 465/)
    .filter({ visible: true })
    .click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Chủ đề trả lời' }).click();
  await opens(page, 'ThreadScreen');
  await write(page, 'Chị kiểm tra lại nhé');
  await message(page, 'Chị kiểm tra lại nhé').waitFor();
  await page.goBack();
  // Leaving the thread leads back to the screen where the person was chosen, not to the chat's own
  // screen.
  await opens(page, 'NewDirectMessagingScreen');
});

test('a doctor makes a group, and a member who finds it among his chats may leave it', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  await Promise.all([chats(page), chats(colleague)]);
  await chat(page, 'Trần Anh Đức').waitFor();
  await openRoute(page, 'NewDirectMessagingScreen');
  await press(page, 'Tạo nhóm mới');
  await choose(page, 'Tìm kiếm', 'Phạm Thị Ngọc Lan');
  await choose(page, 'Tìm kiếm', 'Trần Anh Đức');
  await press(page, 'Tên nhóm');
  await page.getByRole('textbox', { name: 'Nhập tên nhóm' }).fill('Ca trực 24/12');
  await press(page, 'Lưu');
  await opens(page, 'ChannelScreen');
  await write(page, 'Ai trực đêm?');
  // The label shows that the new group reached the member's open list, with its first message
  // counted as unread.
  await chat(colleague, 'Ca trực 24/12, Tin nhắn chưa đọc: 1').click();
  await message(colleague, 'Ai trực đêm?').waitFor();

  await press(colleague, 'Xem thông tin: Ca trực 24/12');
  await press(colleague, 'Rời nhóm');
  // Holds the answer to leaving, so that the member is already in another chat when it arrives. He
  // must stay there and not be sent back to the list.
  const answer = await holdAnswers(colleague, /channels\/.*\/members/);
  await colleague.getByRole('alertdialog').getByRole('button', { name: 'Rời nhóm' }).click();
  await openRoute(colleague, 'ChannelScreen', { channelId: 'noi-tiet' });
  await answer();
  await opens(colleague, 'ChannelScreen', { channelId: 'noi-tiet' });
  await colleague.goBack();
  await colleague.goBack();
  // The notice of a message begins with his name, too.
  await chat(colleague, 'Nguyễn Minh Anh, ').waitFor();
  // The count is taken after another chat's row is visible, so the list is surely showing and only
  // the group he left is missing.
  assert.equal(await chat(colleague, 'Ca trực 24/12').count(), 0);
  // The group began with three people, its maker and the two chosen. After one has left, the
  // maker's page has to say two.
  await page.getByText('2 Thành viên').first().waitFor();
});
