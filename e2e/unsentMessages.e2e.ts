/*
 * Follows chat messages that can't go out at once and checks that they stay visible, survive
 * reloads and closed tabs, and are sent or given up only as the doctor decides. Sending is held
 * back by taking the context offline, by making message requests fail or by changing the chat's
 * state, and is then let through again. Most journeys share one chat on one server, so what a test
 * blocks or changes there has to be undone for the next. Listeners for replies and dialogs are set
 * up before the action that triggers them.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { box, openChat } from './chat.ts';
import { button } from './seen.ts';

const { openPhone, closePhone, signIn, signInAnew, control, address } = journeys();

/**
 * A row's accessible name carries the chat's state and last message, so one pattern can check
 * title, unsent mark and text together.
 */
const row = (page: Page, name: RegExp) => page.getByRole('button', { name });

/** The same chat twice in one browser */
const openTwoTabs = async () => {
  const page = await signIn();
  await openChat(page, 'Cầu lông');
  // Pages of one context share cookies and storage, so the second tab is signed in already.
  const other = await page.context().newPage();
  await other.goto(address());
  await openChat(other, 'Cầu lông');
  return [page, other] as const;
};

/** Only in the conversation, not in the list of chats behind it */
const message = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true });

/**
 * Waits for the box to empty and the text to appear in the conversation. Neither says that the
 * server has it, so this also works offline.
 */
const write = async (page: Page, text: string) => {
  await box(page).fill(text);
  await button(page, 'Gửi').click();
  assert.ok(await until(async () => (await box(page).inputValue()) === ''));
  await message(page, text).waitFor();
};

const becomes = (state: string) =>
  control('chat-state', { email: 'doctor@zeva.test', in: 'cau-long', state });

/** As when the doctor looks into another app */
const show = (page: Page, isShown: boolean) =>
  page.evaluate(
    (state) => {
      // An own property on `document` hides the browser's getter. It must be configurable, or the
      // next call couldn't define it again.
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      // Overriding the value fires no event, so it is sent by hand.
      document.dispatchEvent(new Event('visibilitychange', { bubbles: true }));
    },
    isShown ? 'visible' : 'hidden',
  );

test('a message stays in sight from the tap on "send" until it has arrived', async (t) => {
  // All journeys write there: one that fails must not stop the others.
  t.after(() => becomes('thawed'));
  const page = await signIn();
  await openChat(page, 'Cầu lông');
  // Without the chat's keys nothing can be written.
  await page
    .getByText(/^Lần này em mang/)
    .last()
    .waitFor();
  // The network goes while the page counts as hidden, so the app comes back into view already
  // offline.
  await show(page, false);
  await page.context().setOffline(true);
  await show(page, true);
  await write(page, 'Ca mổ dời sang 14h');
  // The chat is frozen before the network returns; the other way round the waiting message could
  // slip out first.
  await becomes('frozen');
  await page.context().setOffline(false);
  await button(page, 'Gửi lại').waitFor();
  await becomes('thawed');
  await control('chat-colleague', {
    email: 'vinh.ly@zeva.test',
    in: 'cau-long',
    does: 'write',
    text: 'Mai 6h nhé',
  });
  // The colleague's message arrives after the chat has thawed, while the doctor's own still waits
  // to be sent again.
  await message(page, 'Mai 6h nhé').waitFor();

  await page.reload();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  // After the reload the row must show both the unsent mark and the colleague's later text.
  await row(page, /^Cầu lông.*Chưa gửi.*Mai 6h nhé/).waitFor();
  await openRoute(page, 'AccountScreen');
  await button(page, 'Đăng xuất').click();
  await page.getByText(/^Còn 1 tin nhắn chưa gửi được/).waitFor();
  // Cancelling keeps him signed in, with the message still there to be sent by hand below.
  await button(page, 'Hủy').click();
  await page.getByRole('alertdialog').waitFor({ state: 'hidden' });
  await page.goBack();

  await row(page, /^Cầu lông/).click();
  await message(page, 'Ca mổ dời sang 14h').waitFor();
  await button(page, 'Gửi lại').click();
  await page.goBack();
  // Sent or seen will do, as a reader may be quicker than this check.
  await row(page, /^Cầu lông thứ Năm \S+, Đã (gửi|xem), Bạn: Ca mổ dời sang 14h/).waitFor();
});

test('a message that waits does not take the doctor past what colleagues have written', async () => {
  const page = await signIn();
  // Not where the other journeys write: once it has gone out, a reloaded page takes what came before it
  // for unread, and begins there.
  await openChat(page, 'Đái tháo đường');
  // A handler that neither continues nor answers leaves the request pending, so the message goes
  // on waiting without an error.
  await page.route(/\/messages\?/, () => {});
  await write(page, 'Mấy giờ họp?');
  await page.goBack();
  await control('chat-many', { email: 'yen.dang@zeva.test', in: 'thai-ky', count: '40' });
  await row(page, /^Đái tháo đường.*Tin nhắn chưa đọc: 40/).click();
  // The first of the 40 must be in view: the chat has to open where the unread ones begin, not at
  // the doctor's own waiting message.
  await message(page, 'Tin nhắn số 1').waitFor();
});

test('a text that is sent before the store has opened outlives a reload', async () => {
  const page = await signIn();
  await openChat(page, 'Cầu lông');
  // Another page has the store's file as soon as this one lets go of it.
  const other = await page.context().newPage();
  // The icon has the app's origin, and so shares its locks, but runs none of the app's code.
  await other.goto(`${address()}/favicon.ico`);
  await other.evaluate(() => {
    // The lock is held for as long as the callback's promise is pending, and this one never
    // settles. The request queues behind the first page and is granted when the reload releases
    // the lock; closing this page gives it up.
    navigator.locks.request('chat-store', () => new Promise(() => {}));
  });
  await page.reload();
  await openChat(page, 'Cầu lông');
  // Messages fail from here until the same path is released near the end, so the text can't reach
  // the server and has to survive in the browser.
  await control('fail', { path: '/messages', status: '0' });
  await write(page, 'Em đến muộn 10 phút');
  await page.reload();
  // Closing the page frees the lock, so the reloaded app can open its store and take in what was
  // written without it.
  await other.close();
  await openChat(page, 'Cầu lông');
  await message(page, 'Em đến muộn 10 phút').waitFor();
  await control('fail', { path: '/messages', status: '' });
  await page.goBack();
  await row(page, /^Cầu lông thứ Năm \S+, Đã (gửi|xem), Bạn: Em đến muộn 10 phút/).waitFor();
});

test('a text outlives a reload also after the browser has deleted the files of the open app', async () => {
  const page = await signIn();
  await openChat(page, 'Cầu lông');
  const browser = await page.context().newCDPSession(page);
  const storageTypes = 'file_systems';
  // Only the file system of the origin is cleared. Cookies stay, so the reload below needs no new
  // sign-in.
  await browser.send('Storage.clearDataForOrigin', { origin: address(), storageTypes });
  await control('fail', { path: '/messages', status: '0' });
  await write(page, 'Em mang bóng');
  // Whoever reloads before the store has noticed is told that something may be missing.
  const mayMiss = page.getByRole('alertdialog', { name: 'Thông báo' });
  // Playwright runs this handler if the dialog turns up in the way of a later step; if it never
  // does, nothing fails.
  await page.addLocatorHandler(mayMiss, () => mayMiss.getByRole('button').click());
  await page.reload();
  await openChat(page, 'Cầu lông');
  await message(page, 'Em mang bóng').waitFor();
  await control('fail', { path: '/messages', status: '' });
  // It may be told only now, in the middle of another journey.
  await closePhone(page);
});

/** A browser that has never had room for anything */
const openFullBrowser = async (email: string) => {
  // A page without the app, which would store something first.
  const page = await openPhone({ path: 'favicon.ico' });
  const browser = await page.context().newCDPSession(page);
  // This limit doesn't cover localStorage, which has its own and is therefore filled separately
  // below.
  await browser.send('Storage.overrideQuotaForOrigin', { origin: address(), quotaSize: 1000 });
  await page.evaluate(() => {
    // Tries 4,194,304 characters, then 2,097,152, and so on down to 1, each under its own key so
    // that none replaces another. What doesn't fit is skipped, and the smaller sizes fill the gap
    // that remains.
    for (let size = 2 ** 22; size >= 1; size /= 2)
      try {
        localStorage.setItem(`full ${size}`, 'x'.repeat(size));
      } catch {
        // Something smaller may still fit.
      }
  });
  // The app is loaded only now, so it finds no room from its first write on.
  await page.goto(address());
  await signInOn(page, email);
  return page;
};

const asksBeforeReload = async (page: Page) => {
  const question = page.waitForEvent('dialog');
  // Not awaited yet: the reload can't finish before the question is answered, so waiting here
  // would hang for good.
  const isLeft = page.reload();
  assert.equal((await question).type(), 'beforeunload');
  await (await question).accept();
  await isLeft;
};

test('a browser without room asks before it loses what an expired session has left', async () => {
  const email = 'lan.pham@zeva.test';
  const page = await openFullBrowser(email);
  await openRoute(page, 'WorkspaceAttendScreen');
  await page.getByRole('textbox').fill('KHOA01');
  // The session expires between typing and Enter, so it is the submit that finds out.
  await control('expire-session', { email });
  await page.keyboard.press('Enter');
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' });
  await alert.getByRole('button').click();
  await page.getByLabel('Địa chỉ email').waitFor();
  await asksBeforeReload(page);
});

test('a browser without room keeps nobody from his chats, and asks before a text is lost', async () => {
  const page = await openFullBrowser('doctor@zeva.test');
  await openChat(page, 'Cầu lông');
  const isSent = page.waitForResponse((reply) => reply.url().includes('/messages?') && reply.ok());
  await write(page, 'Đủ người rồi');
  // The first message shows that sending works without storage. The second, written offline, is
  // the one a reload would lose.
  await isSent;
  await page.context().setOffline(true);
  await write(page, 'Thiếu một người');
  await button(page, 'Gửi lại').waitFor();
  // The reload itself needs the network again.
  await page.context().setOffline(false);
  await asksBeforeReload(page);
});

test('without a network another tab shows what is written in this one', async () => {
  const [page, other] = await openTwoTabs();
  // What it takes to delete a message comes when the browser has a moment, or now.
  await write(page, 'Còn mạng');
  await message(page, 'Còn mạng').click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Xóa tin nhắn' }).waitFor();
  // Copying closes the menu and leaves the message where it is; opening the menu was enough to
  // fetch what deleting needs.
  await page.getByRole('menuitem', { name: 'Sao chép tin nhắn' }).click();

  // This cuts off both tabs, as they share the context. What one shows of the other can't have
  // come through the server.
  await page.context().setOffline(true);
  await write(page, 'Mất mạng rồi');
  await message(other, 'Mất mạng rồi').waitFor();
  await write(other, 'Em cũng vậy');
  await message(page, 'Em cũng vậy').click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Xóa tin nhắn' }).click();
  await button(page, 'Xoá').click();
  // The second tab wrote this message and the first deleted it, so deletions cross over as well.
  await message(other, 'Em cũng vậy').waitFor({ state: 'hidden' });
});

test('what one tab has sent leaves the box of the other', async () => {
  const page = await signIn();
  await openChat(page, 'Cầu lông');
  await box(page).fill('Tăng liều tối nay');
  await page.goBack();
  const other = await page.context().newPage();
  await other.goto(address());
  await openChat(other, 'Cầu lông');
  const textIs = (text: string) => until(async () => (await box(other).inputValue()) === text);
  // The draft left in the first tab turns up in the second without having been sent.
  assert.ok(await textIs('Tăng liều tối nay'));
  await row(page, /^Cầu lông/).click();
  // Nothing is typed again: the button sends the draft that the chat has kept.
  await button(page, 'Gửi').click();
  assert.ok(await textIs(''));
});

test('what a closed tab has not sent goes out from another one', async () => {
  const [page, other] = await openTwoTabs();
  await control('fail', { path: '/messages', status: '0' });
  await write(page, 'Em mang nước');
  await message(other, 'Em mang nước').waitFor();
  // The second tab already shows the message, so it knows of it before its author's tab is gone.
  await page.close();
  // Set up before requests are let through, or the reply could come and go unnoticed.
  const isSent = other.waitForResponse(
    (reply) => reply.url().includes('cau-long/messages') && reply.ok(),
  );
  await control('fail', { path: '/messages', status: '' });
  await isSent;
});

test('who is removed from a group keeps what he wrote there, to copy or to delete', async () => {
  const page = await signIn();
  await openChat(page, 'Cầu lông');
  await control('fail', { path: '/messages', status: '0' });
  await write(page, 'Em đổi ca với anh');
  // This text stays in the box unsent, so the removal meets both a waiting message and a draft.
  await box(page).fill('Sáng thứ Bảy');
  await control('chat-colleague', { email: 'doctor@zeva.test', in: 'cau-long', does: 'leave' });
  await page.getByText(/bạn không còn là thành viên/).waitFor();
  // Once requests get through, the waiting message is answered with 403 because the doctor has
  // left the group.
  const refusal = page.waitForResponse(
    (reply) => reply.url().includes('cau-long/messages') && reply.status() === 403,
  );
  await control('fail', { path: '/messages', status: '' });
  await refusal;
  await message(page, 'Sáng thứ Bảy').waitFor();

  await page.reload();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  // The chat is still listed after the reload, on account of the unsent message.
  await row(page, /^Cầu lông.*Chưa gửi/).click();
  await message(page, 'Em đổi ca với anh').waitFor();
  await button(page, 'Xóa tin nhắn').click();
  await message(page, 'Em đổi ca với anh').waitFor({ state: 'hidden' });
  await page.goBack();
  // With its last unsent message deleted, the chat leaves the list too.
  await row(page, /^Cầu lông/).waitFor({ state: 'hidden' });
});

test('a correction that comes too late is left to whoever was removed from the group', async () => {
  // The test before this one took the doctor out of the group.
  await control('chat-colleague', { email: 'doctor@zeva.test', in: 'cau-long', does: 'join' });
  const page = await signInAnew();
  await openChat(page, 'Cầu lông');
  await write(page, 'Sân số 3');
  await message(page, 'Sân số 3').click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Sửa tin nhắn' }).click();
  // The original is already delivered; from here on its corrections fail.
  await control('fail', { path: 'chat/messages/', status: '0' });
  await box(page).fill('Sân số 5, mang theo vợt');
  await button(page, 'Gửi').click();
  assert.ok(await until(async () => (await box(page).inputValue()) === ''));
  await message(page, 'Sân số 5, mang theo vợt').click({ button: 'right' });
  await page.getByRole('menuitem', { name: 'Sửa tin nhắn' }).click();
  // This second correction is only typed, never sent, while the first one is still waiting.
  await box(page).fill('Sân số 7');
  await control('chat-colleague', { email: 'doctor@zeva.test', in: 'cau-long', does: 'leave' });
  await page.getByText(/bạn không còn là thành viên/).waitFor();
  await message(page, 'Sân số 7').waitFor();
  await control('fail', { path: 'chat/messages/', status: '' });
  // The correction that was sent stays in sight although the server could no longer take it.
  await message(page, 'Sân số 5, mang theo vợt').waitFor();

  await page.reload();
  await page.getByRole('tab', { name: /^Chat/ }).click();
  await row(page, /^Cầu lông.*Chưa gửi/).click();
  await message(page, 'Sân số 5, mang theo vợt').waitFor();
  await control('chat-colleague', { email: 'doctor@zeva.test', in: 'cau-long', does: 'join' });
  // Back in the group, the doctor sees the message as the server has it, without the correction,
  // which is still his to send.
  await message(page, 'Sân số 3').waitFor();
  await button(page, 'Gửi lại').click();
  await button(page, 'Gửi lại').waitFor({ state: 'hidden' });
});
