/*
 * Runs video visits between browser pages: the doctor uses the app, while patients and other
 * guests come through a sandbox page. Tests bring the sides into one room, disturb the connection,
 * devices or tabs, and check both what each side sees and hears and what status the server holds
 * for the visit. Sound is judged by packets counted on the receiving side, picture by what is
 * drawn there. Most tests share one appointment, so it has to stay open until the last one ends
 * it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { connectionsOn, onObjects, openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { isSeen, openDevicesOf } from './roomMedia.ts';
import { button } from './seen.ts';

const { openPhone, signIn, signInAnew, control, ask, address, closePhone } = journeys();

/**
 * Granted to the browser context beforehand, so that no permission prompt stops a test.
 */
const DEVICES = { permissions: ['camera', 'microphone'] };
const APPOINTMENT = 6001;
const ROOM = `visit-${APPOINTMENT}`;
const ANH = 'Nguyễn Minh Anh';
const HOA = 'Nguyễn Thị Hoa';
const WAITING = 1;
const FINISHED = 5;

/**
 * The switch is looked up together with its state, so waiting for the locator means waiting for
 * that state.
 */
const device = (page: Page, name: 'Micro' | 'Camera', isOn: boolean) =>
  page.getByRole('switch', { name, checked: isOn });
const tile = (page: Page, name: string) => page.getByRole('img', { name });

/** Others than the doctor have no app here: a page of the sandbox stands in for theirs. */
const comes = async (name: string, role: string) => {
  const path = `sandbox/rooms/${ROOM}?name=${name}&role=${role}`;
  const page = await openPhone({ ...DEVICES, path });
  // Returns only once the guest is in the room, so callers can go straight on to what the others
  // see.
  await page.getByText(`Inside as ${name}`).waitFor();
  return page;
};

const patientComes = () => comes(HOA, 'patient');

const doctorComes = async (id = APPOINTMENT) => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  await openRoute(page, 'TelemedicineDetailScreen', { id });
  await button(page, 'Tham gia cuộc gọi').click();
  // The doctor's own tile shows that he has joined, not merely that the screen has opened.
  await tile(page, ANH).waitFor();
  return page;
};

/**
 * Asks the server in two steps, appointment first and then its visit, so the result doesn't depend
 * on what the doctor's screen claims.
 */
const visitStatus = async (id = APPOINTMENT) => {
  const { appt_patient_visit } = await ask(`api/v2/doctor/appointments/${id}`);
  return (await ask(`api/doctor/patient-visits/${appt_patient_visit.id}`)).status;
};

/** How much sound has come from the other side. */
const soundPackets = async (page: Page) =>
  (await connectionsOn(page)).evaluate(async ([open]) => {
    // Without an open connection there are no reports, and the count is 0 instead of an error.
    const reports = [...((await open?.getStats())?.values() ?? [])];
    const sound = reports.find(({ type, kind }) => type === 'inbound-rtp' && kind === 'audio');
    // The count grows for as long as the connection lasts, so a single value says little; callers
    // compare two readings.
    return Number(sound?.packetsReceived ?? 0);
  });

const says = (page: Page, text: string | RegExp) =>
  page.getByRole('alert').filter({ hasText: text }).waitFor();

const leaves = async (page: Page, how: 'Kết thúc' | 'Quay lại sau') => {
  await button(page, 'Rời phòng').click();
  await button(page, how).click();
  // Back on the appointment, whichever of the two ways out was chosen.
  await page.getByRole('heading', { name: 'Chi tiết lịch hẹn' }).waitFor();
};

test('a visit takes place behind a firewall that swallows web sockets', async () => {
  const doctor = await signInAnew('doctor@zeva.test', DEVICES);
  // Reloaded, so that no line of the page is from before.
  await doctor.context().routeWebSocket(/socket\.io/, () => {});
  await doctor.reload();
  await doctor.getByRole('tablist').waitFor();
  await openRoute(doctor, 'TelemedicineDetailScreen', { id: APPOINTMENT });
  await button(doctor, 'Tham gia cuộc gọi').click();
  const patient = await patientComes();
  await Promise.all([isSeen(doctor, HOA), isSeen(patient, ANH)]);
  // The route belongs to this context and would silence later visits in it too.
  await closePhone(doctor);
});

test('a lost connection comes back, and one lost for good closes no visit', async () => {
  const [doctor, patient] = await Promise.all([doctorComes(), patientComes()]);
  await isSeen(doctor, HOA);
  await control('lose-place', { room: ROOM, name: ANH });
  await says(doctor, 'Đang kết nối lại');
  // The first loss has to mend by itself: the notice goes without a press, and both sides see each
  // other again.
  await doctor.getByRole('alert').waitFor({ state: 'detached' });
  await Promise.all([isSeen(doctor, HOA), isSeen(patient, ANH)]);

  // This time the place is gone for good, and only the doctor's own press brings him back.
  await control('lose-place', { room: ROOM, name: ANH, forGood: true });
  await says(doctor, 'Đã mất kết nối');
  assert.equal(await openDevicesOf(doctor), 0, 'nobody films a doctor who is out');
  await button(doctor, 'Thử lại').click();
  await Promise.all([isSeen(doctor, HOA), isSeen(patient, ANH)]);

  // Set before he ends the visit, so that he leaves the room while the server fails to record the
  // end.
  await control('fail', { path: 'patient-visits', status: 500 });
  await leaves(doctor, 'Kết thúc');
  const trouble = doctor.getByRole('alertdialog', { name: HOA });
  await trouble.getByText('Chưa ghi nhận được kết thúc phiên khám').waitFor();
  // Must be lifted before the next line, which reads the status through the same path.
  await control('fail', { path: 'patient-visits', status: '' });
  assert.equal(await visitStatus(), WAITING);
  // Unread, it would be tried again at the next start.
  await trouble.getByRole('button', { name: 'Đóng' }).click();
});

test('whoever is seen and heard is taken away neither by a way back nor by a notice', async () => {
  const [doctor, patient] = await Promise.all([doctorComes(), patientComes()]);
  await isSeen(patient, ANH);
  await doctor.goBack();
  // Going back from a running call asks first; cancelling keeps him in the room.
  await button(doctor, 'Huỷ').click();

  const message = {
    notification: { title: 'Lịch hẹn mới', body: 'Nguyễn Thị Hoa' },
    data: { class: 'NewAppointmentPatientNotify', appt_id: '6003' },
  };
  await control('push', { email: 'doctor@zeva.test', how: 'front', message });
  await doctor.getByRole('alert').getByText('Lịch hẹn mới').click();
  await doctor.getByText('Sẽ mở khi bạn rời phòng').waitFor();
  // Tapping the notice only announces what will open later. The call stays on screen and the
  // patient still sees him.
  await opens(doctor, 'MeetingCall');
  await isSeen(patient, ANH);

  await doctor.goBack();
  await button(doctor, 'Quay lại sau').click();
  // The appointment from the notice opens now, in place of the one he came from.
  await opens(doctor, 'TelemedicineDetailScreen', { id: '6003' });
  await patient.locator('figure', { hasText: ANH }).waitFor({ state: 'detached' });
});

test('a patient whose phone dies is shown as out of reach, not as a still picture', async () => {
  const [doctor, patient] = await Promise.all([doctorComes(), patientComes()]);
  await isSeen(doctor, HOA);
  const title = doctor.getByRole('heading', { name: 'Tư vấn online' });
  // Waits until the heading has the focus, whether or not it is visible itself.
  await title.and(doctor.locator(':focus')).waitFor({ state: 'attached' });
  await doctor.setViewportSize({ width: 1366, height: 768 });
  // The window is 1366 wide, so more than 1300 means nearly all of it. A tile without a box counts
  // as 0 wide.
  const isLarge = async () => ((await tile(doctor, HOA).boundingBox())?.width ?? 0) > 1300;
  assert.ok(await until(isLarge), 'on a computer the patient fills the window');
  // Chromium kills the page's process here, so the patient can't say goodbye to the room. The
  // navigation fails with it, which is why the error is swallowed.
  await patient.goto('chrome://crash').catch(() => {});
  await tile(doctor, HOA).getByText('Đang kết nối lại').waitFor();
  // Being out of reach is a passing state: in the end the tile goes altogether.
  await tile(doctor, HOA).waitFor({ state: 'detached' });
});

test('a doctor who takes a phone call isn’t heard in the visit until he has hung up', async () => {
  const [doctor, patient] = await Promise.all([doctorComes(), patientComes()]);
  await isSeen(doctor, HOA);
  const isHeard = async () => {
    // The half second lets packets already on their way arrive before the first reading. Any
    // growth in the second after it is fresh sound.
    await patient.waitForTimeout(500);
    const before = await soundPackets(patient);
    await patient.waitForTimeout(1000);
    return (await soundPackets(patient)) > before;
  };
  assert.ok(await isHeard());

  const caller = 'Trần Văn Minh';
  await control('voice-manner', { name: caller, manner: 'talks' });
  await control('voice-call', { caller, email: 'doctor@zeva.test' });
  await button(doctor, 'Nghe').click();
  await says(doctor, 'Người trong phiên khám không nghe thấy bạn');
  await device(doctor, 'Micro', false).waitFor();
  // Measured on the patient's side, so the switch showing "off" isn't taken as proof.
  assert.equal(await isHeard(), false);

  await control('voice-hang-up', { name: caller });
  // The microphone comes back without a press once the phone call is over.
  await device(doctor, 'Micro', true).waitFor();
  assert.ok(await isHeard());
});

test('a doctor without camera and microphone takes part with both switched off', async () => {
  const [{ code }] = await ask(`api/go/livestream/room/${ROOM}/room_code`);
  const doctor = await signIn('doctor@zeva.test', DEVICES);
  await doctor.evaluate(() => {
    // Replaced in the open page before the room asks for devices, with the error a browser gives
    // when access is denied. Loading the page anew would undo it.
    navigator.mediaDevices.getUserMedia = async () => {
      throw new DOMException('', 'NotAllowedError');
    };
  });
  await openRoute(doctor, 'MeetingCall', { room_code: code, username: ANH });
  await button(doctor, 'Bỏ qua').click();
  await device(doctor, 'Micro', false).waitFor();
  await device(doctor, 'Camera', false).waitFor();
  // Without a picture the tile shows the initials of the name.
  await tile(doctor, ANH).getByText('NMA').waitFor();
  await patientComes();
  // Having no devices of his own doesn't keep the doctor from seeing the patient.
  await isSeen(doctor, HOA);
  // Its camera stays refused.
  await closePhone(doctor);
});

test('the patient of a consultation is awaited, shown large, and left after a question', async () => {
  const doctor = await signIn('doctor@zeva.test', DEVICES);
  await openRoute(doctor, 'MainScreen2', {
    roomDetail: { room_name: ROOM },
    patientDetail: { name: HOA, phone: '0901000001', address: 'Đà Nẵng' },
    isAudioEnabled: true,
    isVideoEnabled: true,
  });
  // The patient comes only after this, so the waiting text is seen while the doctor is alone.
  await doctor.getByText('Vui lòng chờ thêm ít phút').waitFor();
  const patient = await patientComes();
  await isSeen(patient, ANH);
  await doctor.getByRole('tab', { name: HOA }).click();
  // The locator asks for a camera that is on, so this click turns it off.
  await device(doctor, 'Camera', true).click();
  await doctor.getByRole('tab', { name: 'Bạn' }).click();

  await button(doctor, 'Kết thúc').click();
  // The first question is answered with staying, the second with leaving, so both ways out of it
  // are tried.
  await button(doctor, 'Ở lại').click();
  await button(doctor, 'Kết thúc').click();
  await button(doctor, 'Rời phòng').click();
  await doctor.getByRole('tablist').waitFor();
  await patient.locator('figure', { hasText: ANH }).waitFor({ state: 'detached' });
});

test('a host mutes, moves and removes a guest, who can do nothing of it to him', async () => {
  /** What the buttons of a meeting do. */
  const act = (page: Page, action: string) =>
    onObjects<boolean>(
      page,
      'Object.prototype',
      `function () {
        const room = this.find((part) => Object.hasOwn(part, 'people'));
        const other = room.peers.find(({ isLocal }) => !isLocal);
        return room.${action};
      }`,
    );
  const host = await comes('Chủ toạ', 'presenter');
  const guest = await comes('Khách', 'panelist');
  await isSeen(host, 'Khách');

  // `act` puts this text into a function that runs in the page, where `other` is the first person
  // who isn't local. That is unambiguous because just two people are in the room.
  await act(host, 'requests.setTrackMuted(other, other.videoTrack, true)');
  await button(guest, 'Camera on').waitFor();
  await act(host, 'requests.sendMessage("Mời bật camera", { type: "peer", peerID: other.peerID })');
  await guest.getByText('Chủ toạ: Mời bật camera').waitFor();
  // The host can switch the guest's camera off, but here it is the guest who switches it on again.
  await button(guest, 'Camera on').click();
  await isSeen(host, 'Khách');

  await act(host, 'requests.changeRole(other, "guest", true)');
  // As a listener the guest has no tile on the host's side, and his devices are released too.
  await host.locator('figure', { hasText: 'Khách' }).waitFor({ state: 'detached' });
  assert.equal(await openDevicesOf(guest), 0, 'a listener isn’t filmed');
  await act(host, 'requests.changeRole(other, "panelist", true)');
  await button(guest, 'Camera on').click();
  await isSeen(host, 'Khách');

  // The guest tries first, while both are still in the room; the same call from the host then
  // succeeds.
  assert.equal(await act(guest, 'requests.removePeer(other)'), false);
  assert.equal(await act(host, 'requests.removePeer(other)'), true);
  await guest.getByText('Out: removed').waitFor();
});

test('a room that is over lets nobody in and leaves the visit open', async () => {
  const id = 6003;
  const doctor = await doctorComes(id);
  await control('end-room', { room: `visit-${id}` });
  await says(doctor, 'Phòng khám online này đã đóng');
  await leaves(doctor, 'Quay lại sau');
  // Coming in again must fail just as staying did, with the same notice and the same way out.
  await button(doctor, 'Tham gia cuộc gọi').click();
  await says(doctor, 'Phòng khám online này đã đóng');
  await leaves(doctor, 'Quay lại sau');
  assert.equal(await visitStatus(id), WAITING);
});

test('a visit that goes on in another tab is not ended from here, and can be brought back', async () => {
  const page = await doctorComes();
  // The same browser and account, so the second tab takes the doctor's place in the room from the
  // first.
  const other = await page.context().newPage();
  await other.goto(address());
  await other.getByRole('tablist').waitFor();
  await openRoute(other, 'TelemedicineDetailScreen', { id: APPOINTMENT });
  await button(other, 'Tham gia cuộc gọi').click();
  await says(page, 'phòng hội chẩn này bằng thiết bị khác');
  assert.equal(await page.getByText('Người ở phòng kia').count(), 0);
  await button(page, 'Chuyển sang đây').click();
  await isSeen(page, ANH);

  await says(other, 'phòng hội chẩn này bằng thiết bị khác');
  // One press is enough here: the tab that has lost the place isn't asked whether to end the
  // visit.
  await button(other, 'Rời phòng').click();
  await other.getByRole('heading', { name: 'Chi tiết lịch hẹn' }).waitFor();
  // The other tab's leaving must not pull the doctor out of the tab that holds the call now.
  await isSeen(page, ANH);
  assert.equal(await visitStatus(), WAITING);
});

// Has to stay last: it finishes the shared appointment, which the tests above join and in part
// expect to be still waiting.
test('doctor and patient see and hear each other until the doctor ends the visit', async () => {
  const [doctor, patient] = await Promise.all([doctorComes(), patientComes()]);
  await isSeen(doctor, HOA);
  await isSeen(patient, ANH);

  assert.ok((await soundPackets(patient)) > 0);
  await device(doctor, 'Micro', true).click();
  await device(doctor, 'Micro', false).waitFor();
  // Sound sent just before the switch may still be arriving; without this pause the exact
  // comparison below could fail.
  await patient.waitForTimeout(500);
  const before = await soundPackets(patient);
  await patient.waitForTimeout(1000);
  assert.equal(await soundPackets(patient), before, 'a muted microphone sends nothing');

  await button(patient, 'Camera off').click();
  // The tile stays when the camera goes off; only its video is removed, and the initials take its
  // place.
  await tile(doctor, HOA).locator('video').waitFor({ state: 'detached' });
  await tile(doctor, HOA).getByText('NTH').waitFor();
  await button(patient, 'Camera on').click();
  await isSeen(doctor, HOA);

  await button(patient, 'Leave').click();
  await tile(doctor, HOA).waitFor({ state: 'detached' });
  // The patient's leaving alone doesn't finish the visit.
  assert.equal(await visitStatus(), WAITING);
  // The muted microphone has been released, not just silenced, so one device is left open.
  assert.equal(await openDevicesOf(doctor), 1, 'the camera alone');
  await button(doctor, 'Rời phòng').click();
  await button(doctor, 'Kết thúc').click();
  await doctor.getByRole('heading', { name: 'Chi tiết lịch hẹn' }).waitFor();
  await doctor.getByText('Đã khám xong').waitFor();
  assert.equal(await visitStatus(), FINISHED);
  assert.equal(await openDevicesOf(doctor), 0, 'camera and microphone are given back');
});
