/*
 * Follows a video meeting that keeps running while the doctor uses other screens. The journeys
 * enter the same room through its waiting screen, and most shrink the meeting to a card, open
 * another route and come back through the card. One of them drags the card about after a push
 * message, one lets the room's script fail to load, and one moves the microphone between a meeting
 * and a visit. A route is opened only after the meeting has been shrunk or has made room by
 * itself, since the full meeting covers the screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { isSeen } from './roomMedia.ts';
import { button, text } from './seen.ts';

const { signIn, signInAnew, control } = journeys();

/**
 * Granted at sign-in, so that no browser prompt stands between the doctor and the room.
 */
const DEVICES = { permissions: ['camera', 'microphone'] };
const HANDOVER = 9501;
const LAN = 'Phạm Thị Ngọc Lan';

test('a meeting goes on as a small card while the doctor looks something up', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  await button(page, 'Bắt đầu').click();
  await page.getByRole('tab', { name: LAN }).click();
  await isSeen(page, LAN);

  await button(page, 'Thu nhỏ cuộc họp').click();
  await page.getByText('Xin chào').waitFor();
  // A card without a box gives undefined for both numbers, so the comparison below fails with a
  // readable difference instead of a type error.
  const { x, y } = (await button(page, 'Trở lại cuộc họp').boundingBox()) ?? {};
  assert.deepEqual([x, y], [0, 55]);
  await isSeen(page, LAN);
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  // Beside the card, the button of this room leads back, too; that of another one says why not.
  await button(page, 'Trở lại cuộc họp').first().click();
  await button(page, 'Thu nhỏ cuộc họp').click();
  await openRoute(page, 'BeforeDisciplinaryScreen', { item: { id: 9001 } });
  assert.ok(await button(page, 'Bạn đang tham gia cuộc họp khác').isDisabled());
  await page.goBack();

  // Back on the room's own screen two buttons carry this name again: first() took that of the
  // screen, last() takes the card.
  await button(page, 'Trở lại cuộc họp').last().click();
  await button(page, 'Kết thúc').click();
  await button(page, 'Rời phòng').click();
  // The waiting screen offers the start again, which shows that the room was really left and not
  // just shrunk.
  await button(page, 'Bắt đầu').waitFor();
});

test('a meeting in front makes room for a notice, and none for the browser’s way back', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  await button(page, 'Bắt đầu').click();
  await page.getByRole('tab', { name: LAN }).click();
  await isSeen(page, LAN);

  // The appointment's number travels as appt_id and has to arrive as the id of the screen that the
  // notice opens, still as the string '6001'.
  const message = {
    notification: { title: 'Lịch hẹn mới', body: 'Nguyễn Thị Hoa' },
    data: { class: 'NewAppointmentPatientNotify', appt_id: '6001' },
  };
  await control('push', { email: 'doctor@zeva.test', how: 'front', message });
  await page.getByRole('alert').getByText('Lịch hẹn mới').click();
  await opens(page, 'TelemedicineDetailScreen', { id: '6001' });
  const card = button(page, 'Trở lại cuộc họp');
  await isSeen(page, LAN);
  const name = await text(page, 'Nguyễn Thị Hoa').boundingBox();
  const end = (name?.y ?? 0) + (name?.height ?? 0);
  // The top of the card is compared with the lower edge of the name: a name at y 100 that is 20
  // high ends at 120, so the card must start below that. A card without a box counts as 0, and the
  // polling goes on.
  const isUncovered = async () => ((await card.boundingBox())?.y ?? 0) > end;
  assert.ok(await until(isUncovered), 'the patient’s name can be read');

  const { x = 0, y = 0 } = (await card.boundingBox()) ?? {};
  await page.mouse.move(x + 40, y + 40);
  await page.mouse.down();
  // Grabbed 40 pixels inside its corner and released at 300, the card travels 260 each way, so
  // from x = 0 it would pass the 200 asked for below. The steps send moves in between, as a real
  // drag does.
  await page.mouse.move(x + 300, y + 300, { steps: 8 });
  await page.mouse.up();
  const isAcross = async () => ((await card.boundingBox())?.x ?? 0) > 200;
  assert.ok(await until(isAcross), 'a mouse moves the card, and doesn’t open it');

  await card.click();
  // With the meeting in front, going back must neither shrink it nor change the screen beneath:
  // both are checked next.
  await page.goBack();
  await button(page, 'Thu nhỏ cuộc họp').waitFor();
  await opens(page, 'TelemedicineDetailScreen');
  await isSeen(page, LAN);
});

test('a meeting that can’t be loaded says so, and takes nothing else with it', async () => {
  const page = await signInAnew('doctor@zeva.test', DEVICES);
  // The route catches just what is requested after it is set, so it has to stand before the start
  // button makes the page ask for the room's script.
  await page.route('**/MeetingRoom-*.js', (request) => request.abort());
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  await button(page, 'Bắt đầu').click();
  await button(page, 'Thử lại').waitFor();
  await button(page, 'Đóng').click();
  await page.getByText('Xin chào').waitFor();
});

test('a doctor between a visit and a meeting always knows who hears and sees him', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  // The state is part of the locator: waiting for micro(true) waits until the switch is on, and
  // clicking micro(false) turns on one that is off.
  const micro = (checked: boolean) => page.getByRole('switch', { name: 'Micro', checked });
  const unheard = page.getByRole('status').filter({ hasText: 'Không ai nghe thấy bạn' });
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  await button(page, 'Bắt đầu').click();
  await micro(true).waitFor();
  await button(page, 'Thu nhỏ cuộc họp').click();
  await openRoute(page, 'TelemedicineDetailScreen', { id: 6001 });
  await button(page, 'Tham gia cuộc gọi').click();
  await micro(true).waitFor();
  // Joining the visit takes the microphone along, so the notice appears that nobody hears him in
  // the shrunken meeting.
  await unheard.waitFor();

  await button(page, 'Trở lại cuộc họp').click();
  await page.getByText('Bạn đang ở một phòng khác').waitFor();
  await page.getByText('Người ở phòng kia vẫn nghe và nhìn thấy bạn').waitFor();
  // Switching the microphone on here takes it away from the visit. The sentence about the other
  // room therefore loses its "hear" and keeps its "see", as the camera hasn't moved.
  await micro(false).click();
  await page.getByText('Người ở phòng kia vẫn nhìn thấy bạn').waitFor();
  await button(page, 'Thu nhỏ cuộc họp').click();
  await unheard.waitFor({ state: 'detached' });
  await page.getByText('Bạn đang ở một phòng khác').waitFor();
  // The visit lost its microphone to the meeting, so its switch is off now. Turning it on takes
  // the sound back, and the notice returns.
  await micro(false).click();
  await unheard.waitFor();
});
