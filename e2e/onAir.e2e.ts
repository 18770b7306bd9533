/*
 * Puts a doctor into video rooms and then disturbs him with a tapped notice, a session that ends,
 * a phone call and a sign-out in another tab. The common thread is that nothing takes him out of a
 * room against his will: what would do so waits until he leaves and then happens. Signing out is
 * the exception, because it ends the meeting in the other tab as well. Notices, calls and lost
 * sessions come through the control channel, while the rooms are entered and left with the app's
 * own buttons.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { isSeen, openDevicesOf } from './roomMedia.ts';
import { button, holdAnswers, text } from './seen.ts';

const { signIn, control, ask, address } = journeys();

const email = 'doctor@zeva.test';
/**
 * Granted beforehand, so the browser doesn't ask for camera and microphone while a room is being
 * entered.
 */
const DEVICES = { permissions: ['camera', 'microphone'] };
const ANH = 'Nguyễn Minh Anh';
const VISIT = 106_001;
const FINISHED = 5;

const tapNotice = async (page: Page) => {
  const message = {
    notification: { title: 'Triệu chứng mới', body: 'Đặng Thu Thảo' },
    data: { class: 'CarePlanHasNewSymptomNotify', person_diseases_id: '7002' },
  };
  // A push that is refused counts as false and is sent again; the first one that is accepted ends
  // the loop, so one notice appears.
  await until(() =>
    control('push', { email, how: 'front', message }).then(
      () => true,
      () => false,
    ),
  );
  await page.getByRole('alert').getByText('Triệu chứng mới').click();
};

test('a notice opens nothing above a room that the doctor is still entering', async () => {
  const page = await signIn(email, DEVICES);
  // Held before the room is opened. Once the request is out and its answer isn't in, the doctor is
  // exactly between the door and the room.
  const answer = await holdAnswers(page, /twl-video/);
  const isEntering = page.waitForRequest(/twl-video/);
  await openRoute(page, 'MainScreen2', {
    roomDetail: { room_name: 'visit-6001' },
    patientDetail: { name: 'Nguyễn Thị Hoa', phone: '', address: '' },
    isAudioEnabled: true,
    isVideoEnabled: true,
  });
  await isEntering;
  await tapNotice(page);
  await text(page, 'Sẽ mở khi bạn rời phòng').waitFor();
  await opens(page, 'MainScreen2');
  await answer();
  await text(page, 'Vui lòng chờ thêm ít phút').waitFor();

  await button(page, 'Kết thúc').click();
  await button(page, 'Rời phòng').click();
  // The tap from before takes effect now: the notice's screen opens once the room is left.
  await opens(page, 'CareplanParticipatingDetail');
  // Camera and microphone must be given back, which may take a moment after leaving.
  assert.ok(await until(async () => (await openDevicesOf(page)) === 0));
});

test('a session that ends takes no doctor out of a room, and the end of his visit is recorded later', async () => {
  const page = await signIn(email, DEVICES);
  const isOver = page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' });
  const loseSession = async () => {
    await control('expire-session', { email });
    // The listener stands before the network goes off and on again, which makes the app ask the
    // server anew. The 401 proves that the app has really met the lost session.
    const refused = page.waitForResponse((reply) => reply.status() === 401);
    await page.context().setOffline(true);
    await page.waitForTimeout(1500);
    await page.context().setOffline(false);
    await refused;
    await text(page, 'Rời phòng để đăng nhập lại').waitFor();
  };

  await openRoute(page, 'TelemedicineDetailScreen', { id: 6001 });
  await button(page, 'Tham gia cuộc gọi').click();
  await isSeen(page, ANH);
  await loseSession();
  // The other person is still seen, so the call itself has outlived the session.
  await isSeen(page, ANH);
  assert.equal(await isOver.count(), 0);
  await button(page, 'Rời phòng').click();
  await button(page, 'Kết thúc').click();
  await isOver.getByRole('button').click();
  await signInOn(page, email);
  const visit = async () => ask(`api/doctor/patient-visits/${VISIT}`);
  // The end of the visit came while the session was lost, so the server can only learn of it after
  // the new sign-in. The test asks the server itself, not the page.
  assert.ok(await until(async () => (await visit()).status === FINISHED));
  await text(page, 'Rời phòng để đăng nhập lại').waitFor({ state: 'detached' });

  await openRoute(page, 'BeforeMeetRoom', { item: { id: 9501 }, is_meeting: true });
  await button(page, 'Bắt đầu').click();
  await page.getByRole('tab', { name: 'Phạm Thị Ngọc Lan' }).waitFor();
  await loseSession();
  // Making the meeting small isn't leaving it, so the dialog about the session still has to wait.
  await button(page, 'Thu nhỏ cuộc họp').click();
  await button(page, 'Trở lại cuộc họp').click();
  assert.equal(await isOver.count(), 0);
  await button(page, 'Kết thúc').click();
  await button(page, 'Rời phòng').click();
  await isOver.waitFor();
});

test('all tabs know where the doctor is heard, and none goes on without him', async () => {
  const page = await signIn(email, DEVICES);
  // A second tab of the same context shares cookies and storage, so it needs no sign-in of its
  // own.
  const meeting = await page.context().newPage();
  const questions: string[] = [];
  // Collects the browser's own dialogs, such as the question before a page is left. The list has
  // to stay empty to the end.
  meeting.on('dialog', (dialog) => void questions.push(dialog.type()));
  await meeting.goto(address());
  await meeting.getByRole('tablist').waitFor();
  await openRoute(meeting, 'BeforeMeetRoom', { item: { id: 9501 }, is_meeting: true });
  await button(meeting, 'Bắt đầu').click();
  const micro = (checked: boolean) => meeting.getByRole('switch', { name: 'Micro', checked });
  await micro(true).waitFor();

  const caller = 'Trần Văn Minh';
  await control('voice-manner', { name: caller, manner: 'talks' });
  await control('voice-call', { caller, email });
  await button(page, 'Nghe').click();
  await text(meeting, 'Bạn đang nói chuyện điện thoại').waitFor();
  // Nobody touches the switch: the call in the first tab turns it off in the second, and hanging
  // up turns it on again.
  await micro(false).waitFor();
  await control('voice-hang-up', { name: caller });
  await micro(true).waitFor();

  await openRoute(page, 'AccountScreen');
  await button(page, 'Đăng xuất').click();
  await button(page, 'Xác nhận').click();
  await meeting.getByLabel('Địa chỉ email').waitFor();
  assert.deepEqual(questions, []);
  // The server's list of rooms must show nobody inside, so the meeting was really left and not
  // just hidden by the sign-in form.
  assert.doesNotMatch(await (await fetch(`${address()}/sandbox/rooms`)).text(), /inside:/);
});
