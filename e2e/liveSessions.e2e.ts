/*
 * Plays through a circle's live sessions with one or two signed-in users: planning, watching,
 * chatting, calls during a stream, and the rooms of closed circles. Screens are mostly opened
 * through openRoute, while control changes the server's side, for example by starting a stream,
 * failing a path or losing an answer. Whether a stream really runs is decided by plays, which
 * counts pictures. Several tests delay or break a request on purpose, so the order of preparing,
 * tapping and releasing matters.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { goHome, openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button, chooseDate, holdAnswers } from './seen.ts';

const { signIn, control } = journeys();
/**
 * A stream is already running here, so viewers can enter without starting one.
 */
const OPEN_CIRCLE = 8502;
/** Something is planned for now, but nobody streams. */
const QUIET_CIRCLE = 8506;
/**
 * A session of this circle leads to a meeting instead of a stream to watch.
 */
const CLOSED_CIRCLE = 8505;

/**
 * The option asks strings to fit the whole text, but has no effect on patterns, which therefore
 * carry their own anchors.
 */
const text = (page: Page, words: string | RegExp) =>
  page.getByText(words, { exact: true }).filter({ visible: true });

/** Waits until new pictures keep coming. */
const plays = async (page: Page) => {
  // The count grows only while pictures are being shown, so a frozen or paused video gives itself
  // away.
  const frames = () =>
    page
      .locator('video')
      .evaluate((video: HTMLVideoElement) => video.getVideoPlaybackQuality().totalVideoFrames);
  // From a start of 40, the count has to reach 56. A single first picture is not enough.
  const start = await frames();
  assert.ok(await until(async () => (await frames()) > start + 15), 'the stream runs');
};

test('a session is planned, found by another member, changed and deleted', async () => {
  const [owner, member] = await Promise.all([signIn(), signIn('duc.tran@zeva.test')]);
  await openRoute(owner, 'CreateSchedule', { circle_id: OPEN_CIRCLE });
  // Sent without a title first, to see that the form names what is missing.
  await button(owner, 'Tạo').click();
  await text(owner, 'Vui lòng nhập tên phiên phát sóng trực tiếp').waitFor();
  await button(owner, 'OK').click();
  // A start in the past is refused too. The picker is then cancelled, and the session keeps the
  // start that the form had.
  await button(owner, /^Ngày giờ bắt đầu/).click();
  await chooseDate(owner, '01', '01', '2026', '20', '00');
  await button(owner, 'Xác nhận').click();
  await text(owner, /^Phiên phát sóng không thể bắt đầu trong quá khứ/).waitFor();
  await button(owner, 'OK').click();
  await button(owner, 'Hủy').click();
  await owner.getByLabel('Tiêu đề').fill('Đi bộ sau bữa ăn');
  // The label carries the current length of one hour. The half hour added here shows up as 90
  // minutes in the member's list below.
  await button(owner, /^Thời lượng dự kiến: 01:00/).click();
  await owner.getByRole('radio', { name: '01:30' }).click();
  for (const name of ['Trần Anh Đức', 'Nguyễn Minh Anh']) {
    await button(owner, /^Diễn giả/).click();
    await owner.getByRole('checkbox', { name }).click();
  }
  await owner.getByRole('radio', { name: 'Công bố' }).click();
  // The server plans the session but its answer is lost, so the app can't know whether it worked.
  // The double tap and the second try must still leave one session, which the member's list
  // confirms.
  await control('lose-answer', { path: 'circle/schedule' });
  await button(owner, 'Tạo').dblclick();
  await text(owner, /^Kết nối của bạn không ổn định/).waitFor();
  await button(owner, 'Tạo').click();
  await text(owner, 'Tạo phiên trực tiếp thành công').waitFor();

  await openRoute(member, 'CircleDetail', { circle_id: OPEN_CIRCLE, isMember: true });
  await button(member, /^Th.*Đi bộ sau bữa ăn/).waitFor();
  await openRoute(member, 'LiveStreamSchedule', { circle_id: OPEN_CIRCLE });
  const planned = button(member, /Đi bộ sau bữa ăn.*Trần Anh Đức.*Nguyễn Minh Anh.*90 phút/);
  await planned.waitFor();
  assert.equal(await planned.count(), 1, 'a double tap and a second try plan one session');
  await button(member, 'Tuỳ chọn: Đi bộ sau bữa ăn').click();
  // The member didn't plan the session, so his menu has no entry to delete it.
  assert.equal(await button(member, 'Xóa').count(), 0);
  // Although the answer is lost, the reminder is set. The app has to read the list again to find
  // that out, and the menu then offers to turn it off.
  await control('lose-answer', { path: 'patient/notify' });
  const isReadAnew = member.waitForResponse(/schedule\/list/);
  await button(member, 'Bật thông báo').click();
  await isReadAnew;
  await button(member, 'Tuỳ chọn: Đi bộ sau bữa ăn').click();
  await button(member, 'Tắt thông báo').waitFor();

  await openRoute(owner, 'LiveStreamSchedule', { circle_id: OPEN_CIRCLE });
  // The row is found by its current title, so the second call has to use the title that the first
  // one gave.
  const edit = async (title: string, field: string, words: string) => {
    await button(owner, `Tuỳ chọn: ${title}`).click();
    await button(owner, 'Chỉnh sửa').click();
    await owner.getByLabel(field).fill(words);
    await button(owner, 'Sửa').click();
    await opens(owner, 'LiveStreamSchedule');
  };
  await edit('Đi bộ sau bữa ăn', 'Tiêu đề', 'Đi bộ buổi tối');
  await edit('Đi bộ buổi tối', 'Mô tả', 'Ba mươi phút là đủ');
  await button(owner, /^Trực tiếp.*Đi bộ buổi tối.*Ba mươi phút là đủ/).click();
  await owner.getByRole('heading', { name: 'Đi bộ buổi tối' }).first().waitFor();
  await button(owner, /^Tuỳ chọn/).click();
  await button(owner, 'Xóa').click();
  await text(owner, 'Bạn có muốn xóa lịch phát trực tiếp "Đi bộ buổi tối"?').waitFor();
  // Not the same name as above: the tone mark stands on the other vowel. The first button is the
  // menu's, this one the question's.
  await button(owner, 'Xoá').click();
  await opens(owner, 'LiveStreamSchedule');
  await button(owner, /Ăn gì khi đường huyết cao/)
    .first()
    .waitFor();
  // Another session was waited for just before, so the list is filled and the missing row isn't
  // merely late.
  assert.equal(await button(owner, /Đi bộ buổi tối/).count(), 0);

  // Deleted while he is on his way back
  const { promise: isBack, resolve: goOn } = Promise.withResolvers<void>();
  await owner.route(/circle\/schedule\/\d+$/, async (route) => {
    // Only the deletion is held until goOn is called; other requests to the same path pass at
    // once.
    if (route.request().method() === 'DELETE') await isBack;
    await route.continue();
  });
  const late = button(owner, /^Trực tiếp.*Ăn gì khi đường huyết cao/);
  await late.click();
  await button(owner, /^Tuỳ chọn/).click();
  await button(owner, 'Xóa').click();
  await button(owner, 'Xoá').click();
  await owner.goBack();
  await late.waitFor();
  // The wait begins before the deletion is released, as its answer may come at once.
  const isGone = owner.waitForResponse(/ScheduleDetails|circle\/schedule\/\d+$/);
  goOn();
  await isGone;
  // The screen that asked for the deletion has already been left, so the late answer must not take
  // him back another step from the list.
  await opens(owner, 'LiveStreamSchedule');
});

test('who waits for a session sees it begin, end and begin again', async () => {
  const [viewer, other] = await Promise.all([signIn(), signIn()]);
  await openRoute(other, 'CircleDetail', { circle_id: QUIET_CIRCLE, isMember: true });
  assert.ok(await button(other, 'Trực tiếp').isDisabled());
  await openRoute(viewer, 'LiveStreamSchedule', { circle_id: QUIET_CIRCLE });
  await button(viewer, /^Trực tiếp.*Dùng bình xịt/).click();
  const join = button(viewer, 'Xem trực tiếp');
  assert.ok(await join.isDisabled());
  await text(viewer, 'Vui lòng đợi người trực tiếp bắt đầu').waitFor();
  await control('stream', { circle: QUIET_CIRCLE, on: true });
  // The tap itself waits until the button is enabled, so the page must notice the stream without
  // being reloaded.
  await join.click();
  await plays(viewer);
  // Going home first makes the circle open anew, now with its stream running.
  await goHome(other);
  await openRoute(other, 'CircleDetail', { circle_id: QUIET_CIRCLE, isMember: true });
  await button(other, 'Trực tiếp').click();
  await plays(other);

  // Without "on", the stream stops but the session goes on, so the viewer is told to wait and
  // recovers when it returns.
  await control('stream', { circle: QUIET_CIRCLE });
  await text(viewer, 'Phiên trực tiếp chưa sẵn sàng').waitFor();
  assert.equal(await button(viewer, 'Giơ tay').count(), 0);
  await control('stream', { circle: QUIET_CIRCLE, on: true });
  await plays(viewer);
  await viewer.getByRole('img', { name: 'LIVE' }).waitFor();
  // Ending the room, unlike stopping the stream, ends the session for good, and the viewer sees a
  // different message.
  await control('end-room', { room: `circle-live-${QUIET_CIRCLE}` });
  await text(viewer, 'Phiên trực tiếp này đã kết thúc.').waitFor();
  assert.equal(await viewer.getByRole('img', { name: 'LIVE' }).count(), 0);
});

test('viewers write to each other, and what doesn’t arrive stays in the field', async () => {
  const [one, other] = await Promise.all([signIn(), signIn('duc.tran@zeva.test')]);
  // Some browsers play streams by themselves, others need a library. Test both.
  await other.evaluate(() => {
    // Has to be in place before the stream's screen opens and asks what the browser can play.
    HTMLMediaElement.prototype.canPlayType = () => '';
  });
  for (const page of [one, other]) {
    await openRoute(page, 'CircleDetail', { circle_id: OPEN_CIRCLE, isMember: true });
    await button(page, 'Trực tiếp').click();
    await plays(page);
  }
  // A host and two patients besides them; the recorder doesn't count.
  await one.getByLabel('Thành viên: 5').waitFor();
  // Only taps the button, without checking for arrival, so that it also serves for the message
  // that fails.
  const write = async (words: string) => {
    await one.getByLabel('Nội dung tin nhắn').fill(words);
    await button(one, 'Gửi').click();
  };
  await write('Bài nói rất hay');
  await text(other, 'Bài nói rất hay').waitFor();
  await text(one, /^Bạn • /).waitFor();
  await button(one, 'Giơ tay').click();
  await text(one, 'Đang giơ tay').waitFor();

  await one.context().setOffline(true);
  await write('Còn nghe không?');
  await text(one, 'Chưa gửi được tin nhắn. Vui lòng thử lại.').waitFor();
  assert.equal(await one.getByLabel('Nội dung tin nhắn').inputValue(), 'Còn nghe không?');
  await one.context().setOffline(false);
  // The message arrives after all once the line is back, although its sender was told that it
  // failed and still has it in the field.
  await text(other, 'Còn nghe không?').waitFor();
  await button(one, 'Gửi').click();
  await until(async () => (await one.getByLabel('Nội dung tin nhắn').inputValue()) === '');
  // A later message marks the end of the second try: when it has arrived, a duplicate sent before
  // it should have arrived too, and the count below means something.
  await write('Tôi đây');
  await text(other, 'Tôi đây').waitFor();
  assert.equal(await text(other, 'Còn nghe không?').count(), 1, 'the second try reaches nobody');
});

test('the stream waits for a tap where the browser wants one, and is silent during a call', async () => {
  const page = await signIn('doctor@zeva.test', { permissions: ['microphone'] });
  await page.evaluate(() => {
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = () => {
      // The original is put back before the refusal, so only the first attempt fails and the tap
      // on the play button succeeds.
      HTMLMediaElement.prototype.play = play;
      return Promise.reject(new DOMException('Tap first', 'NotAllowedError'));
    };
  });
  await openRoute(page, 'LiveStreamViewer', { circle_id: OPEN_CIRCLE });
  await button(page, 'Phát').click();
  await plays(page);

  // Silent means muted but still running. A paused video would not count.
  const isSilent = () =>
    page.locator('video').evaluate((video: HTMLVideoElement) => video.muted && !video.paused);
  const caller = 'Nguyễn Thị Hoa';
  // The call goes to the account that this page is signed in with. Hanging up must bring the sound
  // back without another tap.
  await control('voice-call', { caller, email: 'doctor@zeva.test' });
  await button(page, 'Nghe').click();
  assert.ok(await until(isSilent));
  await control('voice-hang-up', { name: caller });
  assert.ok(await until(async () => !(await isSilent())));
  await plays(page);
});

test('a refused way into the stream says so, and the next try gets in', async () => {
  const page = await signIn();
  await openRoute(page, 'LiveStreamViewer', { circle_id: OPEN_CIRCLE });
  await plays(page);
  await page.goBack();
  // The first visit worked, so this refusal meets an app that has already been in the stream once.
  // The screen must ask for a new token.
  await control('fail', { path: 'livestream/token', status: 503 });
  await openRoute(page, 'LiveStreamViewer', { circle_id: OPEN_CIRCLE });
  await text(page, 'Tham gia phòng thất bại, vui lòng thử lại sau').waitFor();
  await control('fail', { path: 'livestream/token' });
  await button(page, 'Thử lại').click();
  await plays(page);
});

test('who has gone on to a patient doesn’t hear that a circle’s stream can’t be entered', async () => {
  const page = await signIn();
  await openRoute(page, 'CircleDetail', { circle_id: OPEN_CIRCLE, isMember: true });
  // Set up before the tap that asks for the token. The answer is let through only when the doctor
  // is already on the patient's screen, and it is an error by then.
  const answer = await holdAnswers(page, /livestream\/token/);
  await button(page, 'Trực tiếp').click();
  await openRoute(page, 'TelemedicineDetailScreen', { id: 6003 });
  await button(page, 'Tham gia cuộc gọi').waitFor();
  await control('next-answer', { path: 'livestream/token', status: 500 });
  await answer();
  assert.equal(await page.getByRole('alertdialog').count(), 0);
});

test('the doctors of a closed circle meet in its own room, and in its conference', async () => {
  const page = await signIn('doctor@zeva.test', { permissions: ['camera', 'microphone'] });
  await openRoute(page, 'CircleDetail', { circle_id: 8501, isMember: true });
  await button(page, 'Phòng họp').click();
  await button(page, 'Bắt đầu').click();
  // A tab with the other doctor's name shows that the meeting is running with both of them in it.
  await page.getByRole('tab', { name: 'Phạm Thị Ngọc Lan' }).waitFor();
  await button(page, 'Kết thúc').click();
  await button(page, 'Rời phòng').click();

  await openRoute(page, 'CircleDetail', { circle_id: 8503, isMember: true });
  await button(page, 'Phòng hội thảo').click();
  await opens(page, 'oneHundredMs');
});

test('the first doctor of a closed circle’s session finds its meeting open', async () => {
  const page = await signIn();
  await openRoute(page, 'CreateSchedule', { circle_id: CLOSED_CIRCLE });
  await page.getByLabel('Tiêu đề').fill('Giao ban');
  await button(page, /^Diễn giả/).click();
  await page.getByRole('checkbox').first().click();
  await button(page, 'Tạo').click();
  // The form has to be gone before the list is opened, which shows that the session was saved.
  await button(page, 'Tạo').waitFor({ state: 'detached' });
  await openRoute(page, 'LiveStreamSchedule', { circle_id: CLOSED_CIRCLE });
  await button(page, /^Trực tiếp.*Giao ban/).click();
  await button(page, 'Xem trực tiếp').click();
  // The same button leads viewers of an open circle to the stream, but here to the screen before
  // the meeting.
  await opens(page, 'BeforeMeetRoom');
});
