/*
 * Checks what a phone keeps and what it opens across taps on notices, restarts, sign-outs and
 * expired sessions. Notices are tapped with the app open or closed, and the screen shows where
 * they lead. `phone.remembers` tells whether a text can be found in what the phone has stored, so
 * a draft that comes back without being found there was stored unreadable.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { journeys, until } from '../e2e/app.ts';
import type { Notice } from './Handset.ts';
import { phones } from './phones.ts';

const { address, control } = journeys();
const { signIn } = phones(address);

const email = 'doctor@zeva.test';

test('a notice that is tapped while the app is closed opens what it is about', async () => {
  const phone = await signIn(email);
  // The server rejects a push as long as it can't deliver one to this doctor. Turned into false,
  // the rejection lets `until` ask again.
  const isKnown = () =>
    control('push', { email, how: 'front', message: {} }).then(
      () => true,
      () => false,
    );
  assert.ok(await until(isKnown), 'the phone receives pushes');
  phone.setInFront(false);
  const message = {
    notification: { title: 'ZEVA', body: 'Có lịch hẹn mới' },
    data: { class: 'App\\Notifications\\NewAppointmentPatientNotify', appt_id: '6001' },
  };
  await control('push', { email, how: 'background', message });
  // Gives undefined while there is no notice, so the wait goes on until the newest one is there.
  const notice = await phone.until(() => phone.handset.notices.at(-1));
  await phone.close();
  phone.tapNotice(notice);
  await phone.sees('Tham gia cuộc gọi');
  await phone.goBack();
  await phone.sees('Xin chào');
});

/** As Android tells of a push that it has shown by itself: the server's own fields, and its own. */
const shownByAndroid = (id: string): Notice => ({
  identifier: id,
  content: {
    data: {
      class: 'App\\Notifications\\NewAppointmentPatientNotify',
      appt_id: '6001',
      'google.message_id': id,
      from: '1001',
    },
  },
  trigger: { type: 'push', channelId: null },
});

test('a push that Android has shown by itself leads to what it is about, app closed or not', async () => {
  const phone = await signIn(email);
  phone.setInFront(false);
  phone.tapNotice(shownByAndroid('1'));
  await phone.sees('Tham gia cuộc gọi');
  await phone.close();
  phone.tapNotice(shownByAndroid('2'));
  await phone.sees('Tham gia cuộc gọi');

  // A start without a tap must not follow the old notice again.
  await phone.restart();
  await phone.sees('Xin chào');
  // The check below is for something that must not happen, so it would pass too early if the app
  // were still busy.
  await phone.settles();
  assert.notEqual(phone.route?.name, 'TelemedicineDetailScreen');
});

test('a tap on a missed call asks once, though Android starts the app with it again, for the next doctor too', async () => {
  const phone = await signIn(email);
  await phone.close();
  const data = { missed_call: '3001' };
  // A notice made on the phone carries its content under `data.notice` and has no push trigger,
  // unlike the pushes above.
  const notice = { data, title: 'Nguyễn Thị Hoa', message: 'Gọi nhỡ', userInteraction: true };
  phone.tapNotice({ identifier: '3001', content: { data: { notice } }, trigger: null });
  await phone.sees('Gọi nhỡ');
  // This start has the earlier tap behind it, and the question must not come up a second time.
  await phone.restart();
  await phone.sees('Xin chào');
  await phone.settles();
  assert.doesNotMatch(phone.text, /Gọi nhỡ/);
});

test('what a patient answers doesn’t say where the push that shows it leads', async () => {
  const phone = await signIn(email);
  const campaign = {
    class: 'App\\Notifications\\CampaignNotify',
    title: 'ZEVA',
    body: 'Phiên đã hết. Đăng nhập lại tại https://zeva.test.',
  };
  const chat = { conversation_sid: 'CH1', conversation_title: 'Somebody else' };
  const own = { data: campaign, userInteraction: true };
  // Each of these has the shape of something that would lead somewhere if it were taken for the
  // platform's own data, down to the missed call's `notice`.
  for (const text of [
    campaign,
    chat,
    { class: 1 },
    { push: { data: campaign } },
    { notice: own },
  ]) {
    // The text travels only as a string in `dataString`, while a genuine push has its fields in
    // `data`. It also serves as an identifier that differs for each notice.
    const identifier = JSON.stringify(text);
    const content = { title: 'Hoa đã trả lời', dataString: identifier };
    phone.setInFront(false);
    phone.tapNotice({ identifier, content, trigger: { type: 'push', channelId: null } });
  }
  // A tap that leads somewhere comes through.
  phone.tapNotice(shownByAndroid('3'));
  await phone.sees('Tham gia cuộc gọi');
  // One step back has to reach the home screen. Had one of the five taps before opened a screen,
  // that would appear instead.
  await phone.goBack();
  await phone.sees('Xin chào');
});

test('after a sign-out another doctor finds nothing of the first', async () => {
  const phone = await signIn(email);
  await phone.press(/^Chat/);
  await phone.press(/^Khoa Nội tiết/);
  await phone.fill(/^Gửi tin nhắn/, 'Chỉ cho khoa');
  await phone.press(/^Gửi$/);
  // Waits until the phone has really stored the name, since otherwise its absence after the
  // sign-out would prove nothing.
  await phone.until(() => phone.remembers('Khoa Nội tiết'));
  const url = `${address()}/storage/conferences/muc-tieu-hba1c.pdf`;
  phone.openRoute('PDFViewer', { title: 'Kết quả khám', url });
  // PDF files begin with these characters, so they show that the paper itself is stored.
  await phone.until(() => phone.remembers('%PDF'));

  phone.openRoute('AccountScreen');
  await phone.press(/^Đăng xuất/);
  await phone.press(/^Xác nhận$/);
  await phone.sees('Đăng nhập');
  const words = ['Minh Anh', 'Khoa Nội tiết', '%PDF'];
  // Clearing may go on after the sign-in screen has appeared, so this is polled until none of the
  // words is left.
  await phone.until(() => !words.some((word) => phone.remembers(word)));

  await phone.signIn('conference@zeva.test');
  await phone.press(/^Chat/);
  await phone.sees('Tin nhắn');
  assert.doesNotMatch(phone.text, /Khoa Nội tiết/);
});

test('what was being written outlasts an expired session and the end of the app, sealed', async () => {
  const phone = await signIn(email);
  phone.openRoute('WorkspaceAttendScreen');
  await phone.fill(/^Mã Workspace/, 'KHOA01');
  await control('expire-session', { email });
  // The session has ended on the server only. Opening another screen makes the app find out.
  phone.openRoute('CircleInvitation');
  await phone.press(/^OK/);
  await phone.sees('Quên mật khẩu?');
  await phone.restart();
  await phone.sees('Quên mật khẩu?');
  // The text is still kept, as the end of the test shows, but it can't be read from the storage.
  assert.equal(phone.remembers('KHOA01'), false);

  await phone.signIn(email);
  phone.openRoute('WorkspaceAttendScreen');
  await phone.sees('KHOA01');
});

test('a phone that ends the app behind a photo or a call costs no text that was being typed', async () => {
  const phone = await signIn(email);
  const openForm = () => phone.openRoute('WorkspaceAttendScreen');
  openForm();
  await phone.fill(/^Mã Workspace/, 'KHOA02');
  // Here the app gets the time to finish its work and is sent to the back before it ends, unlike
  // in the next test.
  await phone.settles();
  phone.setInFront(false);
  await phone.restart();
  assert.equal(phone.remembers('KHOA02'), false);
  await phone.sees('Xin chào');
  openForm();
  await phone.sees('KHOA02');
});

test('a phone whose battery runs empty costs no more than the last second of a form', async () => {
  const phone = await signIn(email);
  const openForm = () => phone.openRoute('WorkspaceAttendScreen');
  openForm();
  await phone.fill(/^Mã Workspace/, 'KHOA03');
  // Nothing tells the app that its end is near, so it must have saved by itself. Two seconds of
  // real time leave one to spare beyond the second that may be lost.
  await wait(2000);
  await phone.restart();
  assert.equal(phone.remembers('KHOA03'), false);
  await phone.sees('Xin chào');
  openForm();
  await phone.sees('KHOA03');
});
