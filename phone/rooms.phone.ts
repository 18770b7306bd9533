/*
 * Drives phones through meetings, visits and conferences, from entering to leaving. What a phone
 * shows is checked on its screen, what it receives by the directions its connections have agreed
 * on, and the end of a visit by asking the server.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys, until } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address, ask, control } = journeys();
const { signIn } = phones(address);

const CAMERA = 'android.permission.CAMERA';
const VISIT = 106_001;
const FINISHED = 5;

test('a doctor joins a meeting and a visit, where he refuses the camera, and leaves both', async () => {
  const phone = await signIn();
  phone.openRoute('BeforeMeetRoom', { item: { id: 9501 }, is_meeting: true });
  await phone.press(/^Bắt đầu$/);
  await phone.sees('Phạm Thị Ngọc Lan');
  await phone.press(/^Kết thúc$/);
  await phone.press(/^Rời phòng$/);
  await phone.sees('Xin chào');

  phone.openRoute('TelemedicineDetailScreen', { id: 6001 });
  phone.handset.refused.add(CAMERA);
  await phone.press(/^Tham gia cuộc gọi/);
  await phone.sees('Camera của bạn');
  // A refusal has to be accepted: entering the room asks for the camera once and not again.
  assert.equal(phone.handset.asked.filter((name) => name === CAMERA).length, 1);
  await phone.press(/^Rời phòng$/);
  await phone.press(/^Quay lại sau$/);
  await phone.sees('Tham gia cuộc gọi');
});

test('a speaker is seen in a conference, and leaves it', async () => {
  const phone = await signIn();
  phone.openRoute('ConferenceDetail', { circle_id: 8601, isMember: true });
  await phone.press(/^Phòng hội thảo$/);
  await phone.sees('Kiều Khánh Vân');
  await phone.press(/^Camera$/);
  // Leaving takes two presses on the same words.
  await phone.press(/^Rời hội thảo$/);
  await phone.press(/^Rời hội thảo$/);
  await phone.sees('Phòng hội thảo');
});

test('a speaker on a phone who leaves the stage and comes back is heard again', async () => {
  // Two phones are needed, since only the guest's can tell whether the speaker's sound arrives.
  const [speaker, guest] = await Promise.all([signIn(), signIn('conference@zeva.test')]);
  for (const phone of [speaker, guest]) {
    phone.openRoute('ConferenceDetail', { circle_id: 8601, isMember: true });
    await phone.press(/^Phòng hội thảo$/);
    await phone.sees('Kiều Khánh Vân');
  }
  const webrtc = guest.module<{ arrivingTracks: () => string[] }>('WebRTCModule');
  // Waits for either state: with `false` it lasts until no connection has agreed to receive audio.
  const hearsSpeaker = (isExpected: boolean) =>
    guest.until(() => webrtc.arrivingTracks().includes('audio') === isExpected);
  // The host's request changes nothing until the speaker accepts it. The name must be that of the
  // doctor who signs in by default.
  const take = async (role: string) => {
    await control('host-asks', { room: 'conference-8601', name: 'Nguyễn Minh Anh', what: role });
    await speaker.press(/^Chấp nhận$/);
  };
  await speaker.press(/^Micro$/);
  await hearsSpeaker(true);
  await take('guest');
  await hearsSpeaker(false);
  await take('panelist');
  // Coming back to the stage doesn't switch the microphone on, so it is pressed again.
  await speaker.press(/^Micro$/);
  await hearsSpeaker(true);
});

test('a visit that was ended in a lift is over, though the phone has ended the app there', async () => {
  const phone = await signIn();
  phone.openRoute('TelemedicineDetailScreen', { id: 6001 });
  await phone.press(/^Tham gia cuộc gọi/);
  await phone.sees('Rời phòng');
  phone.setOnline(false);
  await phone.press(/^Rời phòng$/);
  await phone.press(/^Kết thúc$/);
  // The app needs time to note the end of the visit, which it can't report without a network,
  // before it is closed.
  await phone.settles();
  await phone.close();
  // The app is closed here, so only the handset's own state is set, and the app finds the network
  // when it opens.
  phone.handset.isOnline = true;
  phone.open();
  const isOver = async () => (await ask(`api/doctor/patient-visits/${VISIT}`)).status === FINISHED;
  assert.ok(await until(isOver), 'the visit is over');
});
