/*
 * Tests where a chat stands when it is opened, written to, scrolled or reconnected, and what the
 * phone keeps of it. Messages from others are produced through control, mostly in the chat
 * described by LAN, and numbered texts such as "Tin nhắn số 3" tell which part of a long chat is
 * showing. Being in the document is not enough here, so isInSight and comesInSight test what is
 * really visible on the screen. The tests on stored data wait with untilKept before leaving the
 * page, since a reload may otherwise come before the phone has stored the change.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { directIdOf } from '../sandbox/chat/channels.ts';
import { accountByEmail } from '../sandbox/doctors/accounts.ts';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { box, openChat, untilKept, write } from './chat.ts';
import { button, holdAnswers } from './seen.ts';

const { signIn, signInAnew, control, address } = journeys();

const LAN = { email: 'lan.pham@zeva.test', in: 'doctor@zeva.test' };
const idOf = (email: string) => Number(accountByEmail(email)?.id);
/**
 * The id of a chat between two people is derived from both their account ids, so it can be
 * computed here instead of being read from the app.
 */
const WITH_LAN = `messaging:${directIdOf([LAN.email, LAN.in].map(idOf))}`;

/**
 * Whether it is on the screen: neither further up or down nor on a screen behind this one. What is being
 * sent stands in the box until the conversation has it; that doesn't count.
 */
const isInSight = (page: Page, text: string) =>
  page
    .getByText(text, { exact: true })
    .and(page.locator(':not(textarea)'))
    .evaluateAll((found) =>
      found.some((element) => {
        // The centre of the element is probed: with left 20 and width 100 that is x = 70. A point
        // outside the viewport gives null, and a point covered by another screen gives that
        // screen's element, so neither counts. Containment is accepted both ways because a child
        // or a wrapper may receive the hit.
        const { left, top, width, height } = element.getBoundingClientRect();
        const hit = document.elementFromPoint(left + width / 2, top + height / 2);
        return !!hit && (element.contains(hit) || hit.contains(element));
      }),
    );

/**
 * Polls, as scrolling and loading take time. Where something must not be in sight, the tests call
 * isInSight once, after a step that shows the list has settled.
 */
const comesInSight = async (page: Page, text: string) =>
  assert.ok(await until(() => isInSight(page, text)), `${text} is not in sight`);

const toNewest = (page: Page) => button(page, 'Đến tin nhắn mới nhất');

/** Nothing of the back end reaches this browser any more until the returned function is called. */
const cutOff = async (page: Page) => {
  // Only these two paths are blocked, so the app's own files still load and a reload works while
  // the back end is out of reach.
  const everything = /\/(api|socket\.io)\//;
  await page.context().route(everything, (route) => route.abort());
  return async () => {
    await page.context().unroute(everything);
    // Aborted requests never make the browser count as offline, so it raises no such event by
    // itself when they get through again.
    await page.evaluate(() => dispatchEvent(new Event('online')));
  };
};

test('a chat opens at the first unread message, and a quoted one is found however far it is', async () => {
  const page = await signIn();
  // With 80 unread messages the beginning and the end are far apart: message 3 in sight means the
  // chat opened at the first unread one and not at the newest.
  await control('chat-many', { ...LAN, count: '80' });
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await comesInSight(page, 'Tin nhắn chưa đọc');
  await comesInSight(page, 'Tin nhắn số 3');

  await toNewest(page).click();
  await comesInSight(page, 'Tin nhắn số 80');
  await toNewest(page).waitFor({ state: 'hidden' });
  await page.goBack();
  await page.getByRole('button', { name: /^Phạm Thị Ngọc Lan, Tin nhắn số 80/ }).waitFor();

  // Everything was read before the reload, so the same chat now has to open at its end.
  await page.reload();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await comesInSight(page, 'Tin nhắn số 80');
  await control('chat-colleague', { ...LAN, does: 'quote', text: 'Em xem lại câu này' });
  await comesInSight(page, 'Em xem lại câu này');
  await page.getByText('Em xem lại câu này').last().click();
  await comesInSight(page, 'Tuyệt. Chiều nay em qua phòng chị 10 phút nhé, mình chốt luôn.');
  // The jump to the quoted message must have moved the list, so the quoting one at the end is out
  // of sight.
  assert.equal(await isInSight(page, 'Em xem lại câu này'), false);

  // An answer in a thread takes him nowhere else.
  await page.getByText(/^Đẹp quá! Cho chị xin/).click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Chủ đề trả lời' }).click();
  await page.getByText('0 Trả lời').waitFor();
  await write(page, 'Vâng, 15 giờ em qua');
  await page.getByText('1 Trả lời').waitFor();
  await page.goBack();
  // The button to the newest message still shows after the thread is closed, which means the list
  // stayed far up.
  await toNewest(page).waitFor();
  assert.equal(await isInSight(page, 'Em xem lại câu này'), false);
});

test('a chat stays at the first unread message, also when the newest one is near', async () => {
  const page = await signIn();
  await control('chat-many', { ...LAN, count: '18' });
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await comesInSight(page, 'Tin nhắn chưa đọc');
  // A late scroll to the end would come after the first check, so the place is checked again a
  // second later. 18 messages leave the end close enough for such a pull to matter.
  await page.waitForTimeout(1000);
  assert.ok(await isInSight(page, 'Tin nhắn chưa đọc'));
  await toNewest(page).click();
  await comesInSight(page, 'Tin nhắn số 18');
  await toNewest(page).waitFor({ state: 'hidden' });

  // Who reads a little further up isn't taken away from there.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, -120);
  await toNewest(page).waitFor();
  await control('chat-colleague', { ...LAN, does: 'write', text: 'Em gửi thêm' });
  // The new message is only counted, as a visible 1, while the list stays where the reader left
  // it.
  await page.getByText('1', { exact: true }).filter({ visible: true }).waitFor();
  assert.equal(await isInSight(page, 'Em gửi thêm'), false);
});

test('a text that is longer than the screen is read from its beginning', async () => {
  const page = await signIn();
  // 40 lines and the title make 41, more than fits on the screen. A list resting at the end would
  // therefore cut off the beginning.
  const lines = Array.from({ length: 40 }, (_, hour) => `${hour} giờ: đo đường huyết`);
  const sendProtocol = () =>
    control('chat-colleague', {
      ...LAN,
      does: 'write',
      text: ['Phác đồ insulin', ...lines].join('\n'),
    });
  const readIt = async () => {
    await page.getByText('1', { exact: true }).filter({ visible: true }).waitFor();
    const text = page.locator('.message-area').getByText(/^Phác đồ insulin/);
    const place = await text.last().boundingBox();
    // The top edge must lie between 54 and 300. Resting on the end of the text would put its
    // beginning above the screen, at a negative y.
    assert.ok(place && place.y > 54 && place.y < 300, `it begins at ${place?.y}`);
    await toNewest(page).click();
    await toNewest(page).waitFor({ state: 'hidden' });
  };
  // Waits until the chat is marked as read before leaving it. Only then is the protocol the single
  // unread message and the count exactly 1. The wait starts together with opening, so a quick
  // answer isn't missed.
  await Promise.all([page.waitForResponse(/\/read\b/), openChat(page, 'Phạm Thị Ngọc Lan')]);
  await page.goBack();
  await sendProtocol();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await readIt();
  // The second time the chat is already open and at its end, so the same rule is tested for a
  // message that arrives live.
  await sendProtocol();
  await readIt();
  await page.goBack();
  await page.getByRole('button', { name: /^Phạm Thị Ngọc Lan, Phác đồ/ }).waitFor();
});

test('who waits for the newest messages goes on where they begin', async () => {
  const page = await signInAnew();
  await control('chat-many', { ...LAN, email: 'thao.le@zeva.test', count: '35' });
  const { promise: isThere, resolve: letIn } = Promise.withResolvers<void>();
  await page.route(/\/query\b/, async (request) => {
    // Holds back only the requests for later messages, known by id_gte in their body, until letIn
    // is called. Others pass at once, so the chat can open.
    if (request.request().postData()?.includes('id_gte')) await isThere;
    await request.continue();
  });
  await openChat(page, 'Lê Phương Thảo');
  await comesInSight(page, 'Tin nhắn số 3');
  await page.mouse.move(200, 400);
  // Scrolls far beyond what is loaded, so the list comes to rest at its provisional end, around
  // message 13.
  await page.mouse.wheel(0, 5000);
  await comesInSight(page, 'Tin nhắn số 13');
  const next = page.getByText('Tin nhắn số 16', { exact: true });
  assert.equal(await next.count(), 0);
  letIn();
  await next.waitFor();
  // Leaves time for a wrong jump. Message 13 must still be in sight after the later ones were
  // added below it.
  await page.waitForTimeout(500);
  assert.ok(await isInSight(page, 'Tin nhắn số 13'));
});

test('after a lost connection the doctor goes on where he was', async () => {
  const page = await signIn();
  const colleague = { email: 'duc.tran@zeva.test', in: 'doctor@zeva.test' };
  await openChat(page, 'Trần Anh Đức');
  await control('chat-colleague', { ...colleague, does: 'write', text: 'Anh vào phòng mổ đây' });
  await comesInSight(page, 'Anh vào phòng mổ đây');
  await page.context().setOffline(true);
  await control('chat-drop', { email: 'doctor@zeva.test' });
  // The app must have noticed the loss before the 70 messages are written, otherwise some could
  // still arrive live.
  await page.getByText('Searching for Network').waitFor();
  await control('chat-many', { ...colleague, count: '70' });
  await page.context().setOffline(false);
  await comesInSight(page, 'Tin nhắn số 1');
  await comesInSight(page, 'Anh vào phòng mổ đây');
  assert.equal(await isInSight(page, 'Tin nhắn số 70'), false);

  await page.mouse.move(200, 400);
  // Each poll scrolls another 700 pixels before it looks, so messages that load on the way down
  // are reached in the end.
  const isAtEnd = async () => {
    await page.mouse.wheel(0, 700);
    return isInSight(page, 'Tin nhắn số 70');
  };
  assert.ok(await until(isAtEnd));
});

test('on a slow line a chat that the phone has stored says that it may have changed since', async () => {
  const page = await signIn();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  const order = { ...LAN, does: 'write', text: 'Kali 40 mmol' };
  // The page may only be left once the stored newest message has another id than before, or there
  // would be nothing to show on the slow line.
  await untilKept(page, () => control('chat-colleague', order), {
    cid: WITH_LAN,
    what: 'newest message',
  });
  // With the app gone, the correction from 40 to 10 can't reach it live. The phone still holds the
  // old dose when it starts again.
  await page.goto('about:blank');
  await control('chat-colleague', { ...LAN, does: 'edit', text: 'Kali 10 mmol' });
  // Answers for chats are held until letThrough is called, which leaves time to see the stored
  // text together with its warning.
  const letThrough = await holdAnswers(page, /\/api\/chat\//);
  await page.goto(address());
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await comesInSight(page, 'Kali 40 mmol');
  await comesInSight(page, 'Có thể chưa cập nhật');
  await letThrough();
  await comesInSight(page, 'Kali 10 mmol');
  await page.getByText('Có thể chưa cập nhật').waitFor({ state: 'detached' });
});

test('what is being written and what could not be sent outlive the app, pictures as well', async () => {
  const [page, colleague] = await Promise.all([signIn(), signIn('lan.pham@zeva.test')]);
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await openChat(colleague, 'Nguyễn Minh Anh');
  // Then the phone has the keys to write there.
  await write(colleague, 'Em có phim chưa?');
  await comesInSight(page, 'Em có phim chưa?');
  const comeBack = await cutOff(page);
  await button(page, 'Đính kèm').click();
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Ảnh và Video').click();
  await (await chooser).setFiles('docs/home.png');
  await button(page, 'Thử lại: home.png').waitFor();
  await write(page, 'Phim của giường 12');
  await comesInSight(page, 'Phim của giường 12');
  // The draft is stored some time after typing, so the reload has to wait for it. The cut made
  // with comeBack belongs to the context and outlasts the reload.
  await untilKept(page, () => box(page).fill('Chị đọc giúp em'), { cid: WITH_LAN });

  await page.reload();
  await openChat(page, 'Phạm Thị Ngọc Lan');
  await comesInSight(page, 'Phim của giường 12');
  assert.ok(await until(async () => (await box(page).inputValue()) === 'Chị đọc giúp em'));
  await openRoute(page, 'AccountScreen');
  await page.getByRole('button', { name: 'Đăng xuất' }).click();
  await page.getByText(/^Còn 1 tin nhắn chưa gửi được/).waitFor();

  // Only now can the message leave. The colleague must get the text and the picture without
  // anything being sent by hand again.
  await comeBack();
  await comesInSight(colleague, 'Phim của giường 12');
  await colleague
    .getByRole('img', { name: 'home.png' })
    .or(colleague.locator('img'))
    .last()
    .waitFor();
});

test('a chat that has ended says so, and goes on when the doctor is let in again', async () => {
  const page = await signIn();
  const group = { email: 'doctor@zeva.test', in: 'cau-long' };
  const hasEnded = page.getByText(/^Cuộc trò chuyện này không còn nữa/);
  await openChat(page, 'Cầu lông thứ Năm');
  await control('chat-colleague', { ...group, does: 'leave' });
  await hasEnded.waitFor();
  assert.equal(await box(page).count(), 0);
  await control('chat-colleague', { ...group, does: 'join' });
  // Filling waits for the box, so this also proves that it comes back once he has joined.
  await write(page, 'Cho em chơi lại với');
  await comesInSight(page, 'Cho em chơi lại với');

  await control('chat-state', { ...group, state: 'deleted' });
  await hasEnded.waitFor();
});
