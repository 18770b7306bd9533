/*
 * Leads doctors, an owner and staff through a conference: its sessions and talks, the way into a
 * video room, check-in by code, the list of participants and a recording. Most tests begin with
 * openConference, which signs in and opens a conference from its tab. Failures are arranged
 * through control or a page route before the step they are meant for, because they act on requests
 * that are still to come. What follows then shows whether the app recovers.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { showCode } from './camera.ts';
import { button, text } from './seen.ts';

const { signIn, control, address } = journeys();

/**
 * Passing undefined keeps the default conference, so an email can be given on its own. Camera and
 * microphone are granted for the rooms and for scanning codes.
 */
const openConference = async (name = /Hội nghị Nội tiết/, email?: string) => {
  const page = await signIn(email, { permissions: ['camera', 'microphone'] });
  await page.getByRole('tab', { name: /Conference/ }).click();
  await button(page, name).click();
  return page;
};

test('a doctor enters the video room of his session, and its token stays nowhere', async () => {
  const page = await openConference();
  await button(page, /Phiên toàn thể/).click();
  await text(page, 'Kiều Khánh Vân').first().waitFor();

  const enter = button(page, 'Phòng hội thảo');
  // Meant for a single answer: the first attempt to enter fails, and the same button has to work
  // on the second.
  await control('next-answer', { path: 'livestream/token', status: 500 });
  await enter.click();
  await text(page, 'Tham gia phòng hội thảo đa ngữ thất bại').waitFor();

  await enter.click();
  await text(page, 'Đã ghi nhận check-in').waitFor();
  await button(page, 'Người tham dự').waitFor();
  // Read while he is still inside. getItem gives null for a missing key, so even an empty entry
  // would fail here.
  assert.equal(await page.evaluate(() => localStorage.getItem('VIDEO_CONFERENCE_ROOM')), null);
  await page.goBack();
  // Looked up within the question, because the room has a button with the same label.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Rời hội thảo' }).click();
  await enter.waitFor();
});

test('the owner makes a video room, which others then can enter', async () => {
  const [owner, guest] = await Promise.all([
    openConference(),
    openConference(undefined, 'conference@zeva.test'),
  ]);
  for (const page of [owner, guest]) {
    await button(page, /^Chuyên đề lâm sàng/).click();
    await button(page, /Dinh dưỡng và vận động/).click();
  }
  const enter = button(guest, 'Phòng hội thảo');
  assert.ok(await enter.isDisabled());
  // Set before the click, so that it strikes the creation request. The owner must still be told of
  // success and find the way in.
  await control('lose-answer', { path: 'create/roomConference' });
  await button(owner, 'Tạo phòng hội thảo').click();
  await text(owner, 'Tạo phòng hội thảo đa ngữ thành công').waitFor();
  await button(owner, 'Phòng hội thảo').waitFor();

  // The guest's button becomes active by itself.
  await enter.and(guest.locator(':enabled')).click();
  await text(guest, 'Đã ghi nhận check-in').waitFor();
});

test('a list that fails or never comes takes neither the other rooms away nor the check-in', async () => {
  const page = await signIn();
  // The handler neither answers nor continues the request, so this list stays pending for the
  // whole test.
  await page.route(/conference_group_id=3/, () => {});
  await page.getByRole('tab', { name: /Conference/ }).click();
  const path = 'conference/conference_groups';
  // Fails a second list while the first still hangs. The session and the scan button must be
  // offered all the same.
  await control('fail', { path, status: 500 });
  await button(page, /Hội nghị Nội tiết/).click();
  await button(page, /Phiên toàn thể/).waitFor();
  await button(page, 'Quét mã QR').waitFor();
  // Without a status the failure is lifted, and the retry can bring the missing list.
  await control('fail', { path });
  await button(page, 'Thử lại').click();
  await button(page, /^Chuyên đề lâm sàng/).waitFor();
  await button(page, 'Thử lại').waitFor({ state: 'detached' });
});

test('a doctor finds a talk, takes it into his calendar and listens in', async () => {
  const page = await openConference();
  await button(page, 'Tìm kiếm').click();
  await page.getByRole('textbox', { name: 'Tìm kiếm' }).fill('hba1c');
  // The label has to begin with the running state, which keeps apart the calendar button that
  // names the same talk.
  const talk = button(page, /^Đang diễn ra.*Mục tiêu HbA1c/);
  await button(page, /^Thêm vào lịch: Mục tiêu HbA1c/).click();
  // Started before the click and awaited after it, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await button(page, 'Đồng ý').click();
  assert.match((await download).suggestedFilename(), /^Hội thảo. Mục tiêu HbA1c.*\.ics$/);

  // Away from the question's button: as the second half of a double click, this would count as stray.
  await talk.click({ position: { x: 24, y: 24 } });
  await button(page, /Muc tieu HbA1c\.pdf/).waitFor();
  await button(page, 'Xem trực tiếp').click();
  await button(page, 'Người tham dự').waitFor();
});

test('the staff check attendees in and out by their codes', async () => {
  const page = await openConference();
  // The code has to be in the camera's view before the scanner opens.
  await showCode(page, address(), 'doctor');
  await control('lose-answer', { path: 'core/doctor/checkin' });
  await button(page, 'Quét mã QR').click();
  const result = (title: string) => page.getByRole('dialog', { name: title });
  // The first check-in ends in an error; trying again must bring the normal result for the same
  // code.
  await result('Lỗi hệ thống').getByRole('button', { name: 'Thử lại' }).click();
  await result('Check-In thành công').getByText('Trần Anh Đức - ZV0508').waitFor();
  await button(page, 'Xác nhận').click();

  await button(page, 'Check Out').click();
  await result('Checkout thành công').getByText('Tổng thời gian tham dự').waitFor();
  await button(page, 'Xác nhận').click();

  // The same code is still in view.
  await button(page, 'Check In').click();
  await result('Check-In thành công').waitFor();
  await button(page, 'Xác nhận').click();
  // Swaps the code while the scanner stays open, so the new one has to be picked up without
  // restarting it.
  await showCode(page, address(), 'unknown-doctor');
  await result('Mã QR không hợp lệ').waitFor();
});

test('a doctor looks through those who take part', async () => {
  const page = await openConference();
  await button(page, 'Danh sách tham gia').click();
  await button(page, /^Tô Trọng Nghĩa/).waitFor();
  await button(page, 'Tìm kiếm').click();
  await page.getByRole('textbox', { name: 'Tìm kiếm' }).fill('giang');
  await button(page, /^Tô Trọng Nghĩa/).waitFor({ state: 'detached' });
  await button(page, 'Đóng').click();
  await page.getByRole('heading', { name: 'Danh sách tham gia' }).waitFor();
  // Closing the search field must not undo the search: whoever it ruled out stays out of the list.
  assert.equal(await button(page, /^Tô Trọng Nghĩa/).count(), 0);
  await button(page, /^La Hương Giang/).click();
  await text(page, 'Tiến sĩ, Trưởng bộ môn').first().waitFor();
});

test('a recording gives way to a call, and to the next screen', async () => {
  const page = await signIn();
  await openRoute(page, 'ConferenceDetail', { circle_id: 8606 });
  await button(page, 'Xem lại phần ghi hình').click();
  const film = page.locator('video[controls]');
  // Polls until the film is in the wanted state. For plays(false) a paused film gives true !==
  // false, so the wait ends; a running one gives false !== false and is asked again.
  const plays = (wanted: boolean) =>
    until(() => film.evaluate((video: HTMLVideoElement, on) => video.paused !== on, wanted));
  const play = () =>
    film.evaluate((video: HTMLVideoElement) => {
      // A film that reaches its end also counts as paused, which would pass for the interruption
      // looked for here.
      video.loop = true;
      return video.play();
    });
  await play();
  const caller = 'Trần Văn Minh';
  await control('voice-call', { caller, email: 'doctor@zeva.test' });
  await button(page, 'Nghe').click();
  assert.ok(await plays(false), 'the doctor hears his patient only');
  await control('voice-hang-up', { name: caller });

  // Started afresh after the call, so that the next pause can only come from the screen opened
  // above it.
  await play();
  await openRoute(page, 'ConferenceList', { conferenceId: 31 });
  assert.ok(await plays(false), 'nothing sounds from below another screen');
});
