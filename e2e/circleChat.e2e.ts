/*
 * Browser tests of the chat that belongs to a circle: its move to the new chat, joining, leaving,
 * inviting, and finding it on a bad connection. Several doctors are signed in side by side, and
 * one writes while another has to read it. Circles are made or joined partly on the screen and
 * partly by direct calls to the back end. Many steps wait for a message or a notice on one side
 * before the other side acts, since the order decides who can have which keys.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { box, write } from './chat.ts';
import { opens } from './openScreen.ts';

const { signIn, signInAnew, control, ask } = journeys();

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
const message = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

/** Right after the sign-in the button only says that the chat is still starting. */
const openCircleChat = async (page: Page, expected: Locator, circle_id: unknown = 8501) => {
  await openRoute(page, 'CircleDetail', { circle_id, isMember: true });
  // One try presses the button and then waits two seconds for what should appear. Both failures
  // are swallowed, since the button may not be there or the chat not be ready, and the next try
  // starts over.
  const comes = async () => {
    await button(page, 'Chat')
      .click({ timeout: 2000 })
      .catch(() => {});
    return expected.waitFor({ timeout: 2000 }).then(
      () => true,
      () => false,
    );
  };
  assert.ok(await until(comes));
};

/**
 * It returns only after the app has confirmed the leaving, so what callers do next happens without
 * this member.
 */
const leaveCircle = async (page: Page, circle_id: unknown) => {
  await openRoute(page, 'CircleDetail', { circle_id, isMember: true });
  await button(page, 'Rời Circle').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();
  await page.getByText(/^Đã rời khỏi Circle/).waitFor();
};

test('a circle’s chat moves once, though two phones move it at the same time', async () => {
  // Phone and tablet are the same doctor signed in twice; the third is a colleague who takes no
  // part in the move.
  const [phone, tablet, colleague] = await Promise.all([
    signIn(),
    signIn(),
    signIn('lan.pham@zeva.test'),
  ]);
  // Collects what the phone sends. At the end, the words of its message must not be found in it in
  // readable form.
  const sent: string[] = [];
  phone.on('request', (request) => sent.push(request.postData() ?? ''));
  const older = colleague.getByText('Cảm ơn chị Lan ạ!').last();
  await openCircleChat(colleague, older);
  await colleague.getByText(/^Circle này chưa chuyển sang Chat 2.0/).waitFor();

  for (const page of [phone, tablet]) {
    const upgrade = button(page, 'Nâng cấp Chat 2.0');
    await openCircleChat(page, upgrade);
    // The answer to the creation gets lost on both devices, so each has to go through "Thử lại"
    // before it can move on.
    await control('lose-answer', { path: 'getStream/createChannel' });
    await upgrade.click();
    await button(page, 'Thử lại').click();
    await page.getByText('Bình', { exact: true }).waitFor();
  }
  const move = async (page: Page) => {
    await button(page, 'Tiếp tục chuyển đổi').click();
    await button(page, 'Truy cập phiên bản mới').click();
    return (await opens(page, 'ChannelScreen')).channelId;
  };
  // Both are brought to the same step one after the other, and only the last part runs at the same
  // time. Two different ids would mean two chats for one circle.
  const [first, second] = await Promise.all([move(phone), move(tablet)]);
  assert.equal(first, second);

  await write(phone, 'Ai xem giúp ca hạ natri?');
  await openCircleChat(colleague, message(colleague, 'Ai xem giúp ca hạ natri?'));
  await write(colleague, 'Chị xem rồi, bù chậm thôi em');
  for (const page of [phone, tablet]) await message(page, 'Chị xem rồi, bù chậm thôi em').waitFor();
  await write(tablet, 'Em cảm ơn chị');
  await message(colleague, 'Em cảm ơn chị').waitFor();
  assert.doesNotMatch(sent.join(), /hạ natri/);

  // This member did nothing during the move and signs in only now, yet has to find the latest
  // message.
  const leftBehind = await signIn('binh.chau@zeva.test');
  await openCircleChat(leftBehind, message(leftBehind, 'Em cảm ơn chị'));
});

test('who joins a circle chats in it at once, and who leaves reads it no longer', async () => {
  const [owner, guest] = await Promise.all([signIn(), signIn('hospital@zeva.test')]);
  await openRoute(owner, 'AddCircle');
  await owner.getByLabel('Tên Circle').fill('Tuyến yên');
  await button(owner, 'Tạo').click();
  // The id of the new circle is taken from the parameters of the screen that opens after its
  // creation.
  const { circle_id } = await opens(owner, 'CircleDetail');
  const code = (await owner.getByText(/^[A-Z\d]{8}$/).textContent()) ?? '';
  // He has made the keys before anybody else was there.
  await openCircleChat(owner, box(owner), circle_id);
  // Kept for later: after leaving, the guest tries to open the chat directly by this id, past the
  // circle's screen.
  const { channelId } = await opens(owner, 'ChannelScreen');

  await openRoute(guest, 'AddCircle');
  await guest.getByRole('radio', { name: 'Tham gia Circle' }).click();
  await guest.getByPlaceholder('Nhập mã Circle').fill(code);
  await button(guest, 'Yêu cầu tham gia').click();
  await opens(guest, 'CircleWaiting');
  await openRoute(owner, 'CircleDetail', { circle_id, isMember: true });
  await owner.getByRole('tab', { name: 'Xin vào (1)' }).click();
  await button(owner, 'Đồng ý').click();
  await owner.getByRole('alertdialog').getByRole('button', { name: 'Đồng ý' }).click();
  await owner.getByRole('tab', { name: 'Thành viên (2)' }).waitFor();

  await openCircleChat(guest, box(guest), circle_id);
  await write(guest, 'Cảm ơn chị đã mời');
  await openCircleChat(owner, message(owner, 'Cảm ơn chị đã mời'), circle_id);

  // A circle's chat can't be left: he would still be in the circle.
  await openRoute(guest, 'GroupChannelDetailsScreen', { channelId });
  await guest.getByRole('switch', { name: 'Tắt thông báo nhóm' }).waitFor();
  assert.equal(await guest.getByRole('button', { name: 'Rời nhóm' }).count(), 0);
  await leaveCircle(guest, circle_id);
  await write(owner, 'Hẹn gặp lại');
  // The message has to be in the owner's chat first. Otherwise its absence on the guest's side
  // would prove nothing.
  await message(owner, 'Hẹn gặp lại').waitFor();
  await openRoute(guest, 'ChannelScreen', { channelId });
  await guest.getByText(/^Cuộc trò chuyện này không còn nữa/).waitFor();
  assert.equal(await guest.getByText('Hẹn gặp lại').count(), 0);
});

test('a circle’s chat can be read though whoever opened it first has left', async () => {
  const entries = { name: 'Tuyến tùng', description: '', type: 1 };
  const { id: circle, code } = await ask('api/go/circle/doctor/create', entries);
  // Looks the circle up by its code and asks to join as the given user, then accepts the request
  // by its id without naming a user. Only then does the new member sign in, so the app starts with
  // the membership in place.
  const admit = async (user: string) => {
    await ask(`api/doctor/circles?code=${code}`, undefined, user);
    const { id } = await ask(`api/doctor/circles/${circle}/join`, {}, user);
    await ask(`api/go/circle/doctor/accept/${id}`, {});
    return signIn(`${user}@zeva.test`);
  };
  const first = await admit('hospital');
  await openCircleChat(first, box(first), circle);
  // The wait is set up before the message is written, so a quick answer isn't missed. The first
  // member may leave only once the message has gone out.
  const isSent = first.waitForResponse(/\/messages(\?|$)/);
  await write(first, 'Ai xem giúp phim này?');
  await isSent;
  await leaveCircle(first, circle);

  const owner = await signIn();
  await openCircleChat(owner, message(owner, 'Ai xem giúp phim này?'), circle);
  await write(owner, 'Để anh xem');
  // Admitted after both messages were written, this member still has to read them, including the
  // one by the doctor who has left.
  const newcomer = await admit('partner');
  await openCircleChat(newcomer, message(newcomer, 'Để anh xem'), circle);
  await message(newcomer, 'Ai xem giúp phim này?').waitFor();
});

test('an invited doctor reads along as soon as a colleague has the app open', async () => {
  const owner = await signIn();
  const entries = { name: 'Tuyến giáp', description: '', type: 1 };
  const { id: circle } = await ask('api/go/circle/doctor/create', entries);
  await openCircleChat(owner, box(owner), circle);
  const isSent = owner.waitForResponse(/\/messages(\?|$)/);
  await write(owner, 'Mời anh em vào nhóm');
  await isSent;
  await openRoute(owner, 'TabBar');
  // With the owner offline, nobody who has the keys can pass them on, so the guest has to see the
  // locked state.
  await owner.context().setOffline(true);

  const members = [{ email: 'hospital@zeva.test' }];
  await ask(`api/doctor/circles/${circle}/members`, { members });
  const guest = await signInAnew('hospital@zeva.test');
  await ask(`api/go/circle/doctor/acceptJoin/${circle}`, {}, 'hospital');
  // Since the owner was alone in the chat, he would soon write with a key of his own.
  await guest.route('**/api/encryption/groups/**', (route) =>
    route.request().method() === 'POST' ? route.abort() : route.fallback(),
  );
  const isLocked = /^Đọc và viết được ngay khi/;
  await openCircleChat(guest, guest.getByText(isLocked).last(), circle);
  // Writing is tried although the chat is still locked. The text has to appear by itself once the
  // owner is back.
  await write(guest, 'Em chào cả nhà');
  await guest.getByRole('alert').filter({ hasText: isLocked }).waitFor();

  await owner.context().setOffline(false);
  await message(guest, 'Mời anh em vào nhóm').waitFor();
  await message(guest, 'Em chào cả nhà').waitFor();
  assert.equal(await guest.getByText(isLocked).filter({ visible: true }).count(), 0);
});

test('a known chat opens at once, and the search for another leaves the way back free', async () => {
  const path = 'getStream/channel';
  const page = await signIn();
  // The search for the channel fails while this chat is opened, so it has to come up without that
  // answer.
  await control('fail', { path, status: '0' });
  await openCircleChat(page, box(page), 8503);
  await control('fail', { path, status: '' });

  // This time the answer stays out altogether, so the search goes on until the doctor presses the
  // back button.
  await control('next-answer', { path, silent: true });
  await openRoute(page, 'CircleDetail', { circle_id: 8523, isMember: true });
  await button(page, 'Chat').click();
  await page.getByRole('progressbar', { name: 'Chat' }).waitFor();
  await button(page, 'Quay lại').click();
  await opens(page, 'ChannelScreen');
  // The search that was given up must not stand in the way of the next one.
  await openCircleChat(page, box(page), 8522);
});
