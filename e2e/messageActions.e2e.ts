/*
 * Runs the chat with one or two signed-in browsers and checks that what one doctor does to a
 * message reaches the other. The journeys write through the box, open a message's menu through
 * choose, and look for the outcome in the message area of either page. Refusals come from control
 * or from a route in the browser, and the text concerned must remain for another try. Where a
 * later step depends on the service having taken an earlier one, the journey first waits for the
 * response or for the text to show up.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { box, openChat, write } from './chat.ts';

const { signIn, control } = journeys();

/**
 * Takes the last match in the page, so that a button of the newest message wins over an older one
 * of the same name. The exact flag applies to strings; a regular expression sets its own limits.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).last();

/** The message in the conversation, not what stands in the box or in the list of chats behind it */
const message = (page: Page, text: string | RegExp) =>
  page.locator('.message-area').getByText(text, { exact: true }).filter({ visible: true }).last();

/**
 * message() picks the last match, so a text that was also written earlier in the conversation
 * leads to its newest copy.
 */
const choose = async (page: Page, text: string, action: string) => {
  await message(page, text).click({ button: 'right' });
  await page.getByRole('menuitem', { name: action }).click();
};

test('a doctor reacts, answers, quotes, edits and deletes, and the other sees it at once', async () => {
  // Two sessions run side by side, and each page then opens the same conversation under the other
  // one's name.
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await openChat(colleague, 'Nguyễn Minh Anh');
  await write(page, 'Giường 12 kali 6,2');

  await message(colleague, 'Giường 12 kali 6,2').click({ button: 'right' });
  await colleague.getByRole('dialog').getByRole('button', { name: 'Ngạc nhiên' }).click();
  // The colleague's reaction turns up on the writer's page as a button of the same name, and
  // pressing it lists who reacted.
  await button(page, 'Ngạc nhiên').click();
  await page.getByRole('dialog').getByText('Phạm Thị Ngọc Lan').waitFor();
  await page.keyboard.press('Escape');

  await choose(colleague, 'Giường 12 kali 6,2', 'Chủ đề trả lời');
  await write(colleague, 'Cho calci gluconat nhé');
  await button(page, /1 Chủ đề trả lời$/).click();
  await message(page, 'Cho calci gluconat nhé').waitFor();
  await write(page, 'Em tiêm rồi');
  await message(colleague, 'Em tiêm rồi').waitFor();
  // Both pages have to leave the thread, because the box and the message area belong to whatever
  // conversation is open.
  await Promise.all([page.goBack(), colleague.goBack()]);

  // The reaction covers much of a short message.
  await button(page, 'Ngạc nhiên').click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Sửa tin nhắn' }).click();
  // The old text in the box shows that the correction has begun. Writing sooner could post a new
  // message instead of changing this one.
  assert.ok(await until(async () => (await box(page).inputValue()) === 'Giường 12 kali 6,2'));
  await write(page, 'Giường 14 kali 6,2');
  await message(colleague, 'Giường 14 kali 6,2').waitFor();
  await message(colleague, 'Đã sửa').waitFor();

  await choose(colleague, 'Giường 14 kali 6,2', 'Trả lời tin nhắn');
  await write(colleague, 'Đo lại sau 2h');
  await message(page, 'Đo lại sau 2h').waitFor();
  // The quote is a button that holds the quoted text and its mark. It must name bed 14, the
  // corrected text, and no longer bed 12.
  await button(page, /Giường 14 kali 6,2\s*Đã sửa/).waitFor();

  await choose(colleague, 'Đo lại sau 2h', 'Xóa tin nhắn');
  // The accent sits on the other vowel here than in the menu item above. Names are compared letter
  // by letter, so the two spellings must stay as they are on the screen.
  await button(colleague, 'Xoá').click();
  await message(page, 'Tin nhắn đã bị xóa').waitFor();

  await Promise.all([page.goBack(), colleague.goBack()]);
  await Promise.all([page, colleague].map((one) => openChat(one, 'Khoa Nội tiết')));
  await write(page, 'Bệnh nhân dị ứng penicillin');
  // In the group the colleague deletes a message that somebody else wrote, unlike the one above,
  // which was her own.
  await choose(colleague, 'Bệnh nhân dị ứng penicillin', 'Xóa tin nhắn');
  await button(colleague, 'Xoá').click();
  await message(page, 'Tin nhắn đã bị xóa').waitFor();
});

test('who leads a group blocks a colleague, and lets him write again', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  await Promise.all([page, colleague].map((one) => openChat(one, 'Khoa Nội tiết')));
  await write(page, 'Ai trực thay tôi?');
  // The wait is set up before the click, or a quick reply could slip past unseen. The word
  // boundary keeps a longer word such as "banner" from matching.
  const isBlocked = colleague.waitForResponse((reply) => /\/ban\b/.test(reply.url()));
  await choose(colleague, 'Ai trực thay tôi?', 'Chặn người dùng');
  await isBlocked;
  // Written only after the reply to the block has come; sent earlier, it might still get through.
  await write(page, 'Tối nay');
  await button(page, 'Gửi lại').waitFor();
  const isFree = colleague.waitForResponse((reply) => /\/ban\b/.test(reply.url()));
  await choose(colleague, 'Ai trực thay tôi?', 'Bỏ chặn người dùng');
  await isFree;
  // Sends the refused message itself again, so the text must arrive without being typed a second
  // time.
  await button(page, 'Gửi lại').click();
  await message(colleague, 'Tối nay').waitFor();
});

test('a text is copied as it was meant, with every sign that matters', async () => {
  const page = await signIn('doctor@zeva.test', {
    permissions: ['clipboard-read', 'clipboard-write'],
  });
  await openChat(page, 'Phạm Thị Ngọc Lan');
  // Later journeys count on it that nothing of this one is still on its way.
  const isSent = page.waitForResponse((reply) => reply.url().includes('/messages?') && reply.ok());
  // The first pair of double stars is markup, while the > and the stars in 2*3*5 are meant as
  // written. The copy must drop the four stars around the first word and keep the rest.
  await write(page, '**Gấp**: HA > 180, truyền 2*3*5 ml');
  await isSent;
  // An exact match on the first word finds it because the bold part is an element of its own.
  await choose(page, 'Gấp', 'Sao chép tin nhắn');
  const copied = () => page.evaluate(() => navigator.clipboard.readText());
  assert.ok(await until(async () => (await copied()) === 'Gấp: HA > 180, truyền 2*3*5 ml'));
});

test('a colleague can be named while the last key is still held', async () => {
  const page = await signIn();
  await openChat(page, 'Khoa Nội tiết');
  await box(page).pressSequentially('Nhờ @l');
  await page.keyboard.down('e');
  await button(page, 'Lê Thu Hà').click();
  assert.ok(await until(async () => (await box(page).inputValue()) === 'Nhờ @Lê Thu Hà '));
});

test('a message that the service refuses is sent again or deleted', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await openChat(colleague, 'Nguyễn Minh Anh');
  const sending = /\/messages\?/;
  // Only sending is refused. Other requests to the same address fall through, so the conversation
  // still loads.
  await page.route(sending, (route) =>
    route.request().method() === 'POST'
      ? route.fulfill({ status: 403, json: { code: 17, message: 'Not allowed' } })
      : route.fallback(),
  );
  await write(page, 'Giao ban lúc 7h');
  await button(page, 'Gửi lại').waitFor();
  await message(page, 'Giao ban lúc 7h').click();
  // A message that never reached the service offers just these two actions, in this order; there
  // is nothing yet to answer, quote or react to.
  assert.deepEqual(await page.getByRole('menuitem').allInnerTexts(), ['Gửi lại', 'Xóa tin nhắn']);
  await page.getByRole('menuitem', { name: 'Xóa tin nhắn' }).click();
  await button(page, 'Xoá').click();
  assert.ok(await until(async () => (await message(page, 'Giao ban lúc 7h').count()) === 0));

  await write(page, 'Giao ban lúc 8h');
  await button(page, 'Gửi lại').waitFor();
  // The refusal has to be lifted before the retry, by the same pattern that set it.
  await page.unroute(sending);
  await button(page, 'Gửi lại').click();
  await message(colleague, 'Giao ban lúc 8h').waitFor();
});

test('a correction that the service refuses is there for another try', async () => {
  const page = await signIn();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await write(page, 'Heparin 500 đơn vị');
  const edit = async (shown: string) => {
    await choose(page, 'Heparin 500 đơn vị', 'Sửa tin nhắn');
    assert.ok(await until(async () => (await box(page).inputValue()) === shown));
  };
  await edit('Heparin 500 đơn vị');
  // This refusal stays in force until the second 'fail' call for the same path, so a silent retry
  // in between can't succeed.
  await control('fail', { path: 'chat/messages/', status: '403' });
  await write(page, 'Heparin 5000 đơn vị');
  await page.getByText('Chưa sửa được tin nhắn này').waitFor();
  await control('fail', { path: 'chat/messages/', status: '' });
  // What others do with the message and a restart don't take it away.
  await control('chat-colleague', {
    email: 'lan.pham@zeva.test',
    in: 'doctor@zeva.test',
    does: 'react',
    text: 'like',
  });
  // A reload empties the page's memory, so the refused correction must come from somewhere that
  // outlasts it.
  await page.reload();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await page.getByText('Chưa sửa được tin nhắn này').waitFor();
  await page.getByText('Chưa sửa được tin nhắn này').click();
  // The box must hold the refused wording with 5000, not the 500 that the message still shows.
  assert.ok(await until(async () => (await box(page).inputValue()) === 'Heparin 5000 đơn vị'));
  // The text is already in the box, so it is sent with the button. The exact name keeps "Gửi lại"
  // from matching.
  await button(page, 'Gửi').click();
  await message(page, 'Heparin 5000 đơn vị').waitFor();
  await page.getByText('Chưa sửa được tin nhắn này').waitFor({ state: 'hidden' });
  // Until then, what is written next would correct it once more.
  assert.ok(await until(async () => (await box(page).inputValue()) === ''));
});

test('a correction that is refused in a thread shows at the way to it', async () => {
  const page = await signIn();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await write(page, 'Liều cho giường 7?');
  await choose(page, 'Liều cho giường 7?', 'Chủ đề trả lời');
  // Without this wait the next text could land in the conversation instead of the thread.
  await page.getByRole('heading', { name: 'Chủ đề trả lời' }).waitFor();
  await write(page, '5 mg');
  await message(page, '5 mg').waitFor();
  await choose(page, '5 mg', 'Sửa tin nhắn');
  assert.ok(await until(async () => (await box(page).inputValue()) === '5 mg'));
  await control('fail', { path: 'chat/messages/', status: '403' });
  await write(page, '50 mg');
  await page.getByText('Chưa sửa được tin nhắn này').waitFor();
  await control('fail', { path: 'chat/messages/', status: '' });
  await page.goBack();
  // Seen from outside, the thread's button adds to its count of 1 that something in it is unsent.
  await button(page, /1 Chủ đề trả lời, Chưa gửi$/).waitFor();
  await page.reload();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await button(page, /1 Chủ đề trả lời, Chưa gửi$/).click();
  await page.getByText('Chưa sửa được tin nhắn này').waitFor();
});

test('in a long thread a quote leads to the answer that it names', async () => {
  const page = await signIn();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  const isSent = page.waitForResponse((answer) => answer.url().includes('/messages?'));
  await write(page, 'Ai trực thay em?');
  // The colleague's answers name no message, so the question has to have reached the service
  // before the first one.
  await isSent;
  const answer = (text: string) =>
    control('chat-colleague', {
      email: 'lan.pham@zeva.test',
      in: 'doctor@zeva.test',
      does: 'answer',
      text,
    });
  await answer('Chị trực được');
  // Sent one after another to keep the order of their numbers. With the answer before them they
  // make 61, the count on the button below.
  for (let number = 1; number <= 60; number += 1) await answer(`Câu hỏi ${number}`);
  await button(page, /^61 Chủ đề trả lời/).click();
  await message(page, 'Câu hỏi 60').waitFor();
  // The later reply quotes this answer and so contains both texts; leaving out what has the thanks
  // in it keeps the locator on the original.
  const first = page
    .locator('.message-area')
    .filter({ hasText: 'Chị trực được', hasNotText: 'Cảm ơn chị' });
  // Being in the page isn't enough: the top edge must lie between 55 and 700, so 400 counts and 50
  // doesn't. The short timeout and the catch turn a missing message into false, so that until can
  // ask again.
  const isSeen = async () => {
    const box = await first.boundingBox({ timeout: 100 }).catch(() => null);
    return !!box && box.y > 55 && box.y < 700;
  };
  const scrollUp = async () => {
    await page.mouse.wheel(0, -400);
    return isSeen();
  };
  // The wheel acts where the pointer is, so it must first stand over the messages.
  await page.mouse.move(200, 400);
  assert.ok(await until(scrollUp));
  await choose(page, 'Chị trực được', 'Trả lời tin nhắn');
  await page.getByRole('checkbox', { name: 'Cũng gửi tới cuộc trò chuyện' }).check();
  await write(page, 'Cảm ơn chị');
  await message(page, 'Cảm ơn chị').waitFor();
  await page.reload();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await button(page, /^62 Chủ đề trả lời/).click();
  await message(page, 'Câu hỏi 60').waitFor();
  // After the reload the thread opens at its end without the old answer, so the quote has to fetch
  // it and not merely scroll.
  assert.equal(await first.count(), 0);
  await button(page, /^Phạm Thị Ngọc Lan\s*Chị trực được/).click();
  assert.ok(await until(isSeen));
  await button(page, 'Đến tin nhắn mới nhất').click();
  assert.ok(await until(async () => !(await isSeen())));
  await page.goBack();
  // The reply was also sent to the conversation, so its quote stands there too and must lead into
  // the thread.
  await button(page, /^Phạm Thị Ngọc Lan\s*Chị trực được/).click();
  await page.getByRole('heading', { name: 'Chủ đề trả lời' }).waitFor();
});

test('an endless message leaves the others within reach, and is read by itself', async () => {
  const page = await signIn();
  const text = Array.from({ length: 250 }, (_, line) => `Dòng ${line}`).join('\n');
  const colleague = { email: 'lan.pham@zeva.test', in: 'doctor@zeva.test', does: 'write' };
  await control('chat-colleague', { ...colleague, text });
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await button(page, 'Xem thêm').click();
  await page
    .getByRole('dialog')
    .getByText(/Dòng 249$/)
    .waitFor();
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The last line may be read in the dialog alone. count() doesn't wait, so the dialog must be
  // gone first.
  assert.equal(await page.getByText(/Dòng 249$/).count(), 0);
});
