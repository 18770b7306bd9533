/*
 * Sends pushes to a signed-in doctor and checks what the app makes of them: a strip above the
 * screen, a jump to the screen they are about, or nothing at all. Each test first opens a phone
 * that the push server is known to reach, then sends messages in one of four manners and asks the
 * navigator which screen is open. Besides the target, the tests guard the way back, the text being
 * written and the order in which waiting notices appear.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { PushMessage } from '../src/platform/push/records.ts';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';
import { button, goBack, text } from './seen.ts';

const { signIn, control } = journeys();

const email = 'doctor@zeva.test';

/**
 * The manner decides what happens: "front" arrives while the app is in use and "background" while
 * it isn't, "opened" stands for a notice already tapped, and "initial" for the one that the next
 * start finds.
 */
const push = (how: string, message: PushMessage) => control('push', { email, how, message });

/** A phone that the push server knows. */
const openPhone = async () => {
  const page = await signIn(email);
  // The empty message shows nothing, so it can be sent again and again until the server accepts it
  // for this phone.
  const isKnown = () =>
    push('front', {}).then(
      () => true,
      () => false,
    );
  assert.ok(await until(isKnown), 'the phone receives pushes');
  return page;
};

/**
 * The class gets its full path, as in App\Notifications\NewAppointmentPatientNotify. The data are
 * spread after it, so a class among them would win.
 */
const notice = (name: string, data: PushMessage['data']): PushMessage => ({
  notification: { title: 'ZEVA', body: 'Có thông báo mới' },
  data: { class: `App\\Notifications\\${name}`, ...data },
});

const appointment = notice('NewAppointmentPatientNotify', { appt_id: '6001' });

test('a push in front shows its notice, and a tap opens what it is about', async () => {
  const page = await openPhone();
  // Without a notification part, title and body come from the data. The tags go and &amp; becomes
  // &, so the strip reads "Hoa đặt lịch & chờ".
  await push('front', {
    data: { ...appointment.data, title: 'Lịch hẹn mới', body: '<b>Hoa</b> đặt lịch &amp; chờ' },
  });
  await page.getByRole('alert').getByText('Hoa đặt lịch & chờ').click();
  await opens(page, 'TelemedicineDetailScreen', { id: '6001' });
  await page.getByRole('alert').waitFor({ state: 'detached' });

  // The way back stays open below it.
  await push('front', appointment);
  await page.getByRole('alert').getByText('Có thông báo mới').waitFor();
  await goBack(page);
  await page.getByRole('tablist').first().waitFor();
  // Going back leaves the strip where it is; the notice isn't lost with the screen.
  await page.getByRole('alert').waitFor();
});

test('a tap on a notice doesn’t open the one that has just taken its place', async () => {
  const page = await openPhone();
  const show = async (appt_id: string, body: string) => {
    const { data } = notice('NewAppointmentPatientNotify', { appt_id });
    await push('front', { notification: { title: 'Lịch hẹn mới', body }, data });
    await page.getByRole('alert').getByText(body).waitFor();
  };
  await show('6003', 'Đặng Thu Thảo');
  // The first notice has stood for a while before the second replaces it.
  await page.waitForTimeout(500);
  await show('6001', 'Nguyễn Thị Hoa');
  // Taps a point, not an element, as a finger does that was aimed at the notice before. So soon
  // after the change it must open nothing; the same tap half a second later opens 6001.
  await page.touchscreen.tap(120, 40);
  await page.waitForTimeout(500);
  await page.getByRole('tablist').first().waitFor();
  await page.touchscreen.tap(120, 40);
  await opens(page, 'TelemedicineDetailScreen', { id: '6001' });
});

test('no colleague’s message or invitation hides what a patient has written', async () => {
  const page = await openPhone();
  // The loop below assigns this variable itself, and send reads it at each call, so both rounds
  // use the same helper.
  let how = 'front';
  const send = (title: string, body: string, data: PushMessage['data']) =>
    push(how, { notification: { title, body }, data });
  const strip = page.getByRole('alert');
  const next = async (body: string) => {
    await strip.getByText(body).waitFor();
    // A quicker press would count for the one before.
    await page.waitForTimeout(500);
    await button(page, 'Đóng').click();
  };
  // Also while she looks at another tab of the browser
  for (how of ['front', 'background']) {
    await send('Hoa đã trả lời', 'Tôi đau ngực', { topic_id: '8001' });
    await strip.getByText('Tôi đau ngực').waitFor();
    await send('Trần Bình', 'Tin nhắn mới', { id: 'm1', channel_id: 'nhom-1' });
    await send('Lời mời', 'Bình mời bạn', { circle_id: '8501' });
    // Three notices have come, so three presses are needed: the invitation, what the patient
    // wrote, and the one that is left. The patient's words return after the invitation instead of
    // being replaced by it.
    await next('Bình mời bạn');
    await next('Tôi đau ngực');
    await button(page, 'Đóng').click();
    await strip.waitFor({ state: 'detached' });
  }
});

test('a tapped notice of each kind opens its screen', async () => {
  const page = await openPhone();
  // One set of data serves every class. Each has to pick the ids it needs and pass over the
  // others.
  const data = {
    appt_id: '6001',
    person_diseases_id: '7001',
    person_id: '20001',
    topic_id: '8001',
    invoice_id: '6501',
    invoice_token: 'hd-6501',
    circle_id: '8501',
  };
  // No two neighbours lead to the same screen. Keep it so when adding one, or opens would be
  // content with the screen left by the push before.
  const screens = {
    NewAppointmentPatientNotify: 'TelemedicineDetailScreen',
    InvoicePatientPaidNotify: 'InvoiceScreen',
    NewFriendRequestSendNotify: 'CircleStack',
    CarePlanHasNewDocumentNotify: 'CareplanParticipatingDetail',
    CarePlanInviteDoctorNotify: 'CareplanPending',
    CarePlanHasNewSymptomNotify: 'CareplanParticipatingDetail',
    PersonPostTopicCommentNotify: 'TopicDetail',
    CampaignNotify: 'NotificationDetail',
    InviteDoctorToCircleNotify: 'CircleInvitation',
    CircleAcceptJoinToCircleNotify: 'CircleDetail',
    DoctorRequestJoinToWorkspaceNotify: 'WorkspaceListingScreen',
    DoctorRemovedFromChatNotify: 'ChatStack',
  };
  for (const [name, screen] of Object.entries(screens)) {
    await push('opened', notice(name, data));
    await opens(page, screen);
  }
  // This one has no class and is known by its conversation: the sid becomes channelId and the
  // title channelName.
  await push('opened', { data: { conversation_sid: 'CH1', conversation_title: 'Hoa' } });
  await opens(page, 'TwilioChatRoom', { isFromNotice: true, channelId: 'CH1', channelName: 'Hoa' });
});

test('an urgent notice opens above what is being written, also if its screen lies below', async () => {
  const page = await openPhone();
  await openRoute(page, 'CareplanParticipatingDetail', { person_diseases_id: '7001' });
  await openRoute(page, 'WorkspaceAttendScreen');
  const code = page.getByRole('textbox').filter({ visible: true });
  await code.fill('KHOA01');
  // Plan 7001 already lies below the form and 7002 is new. Both must open on top, because going
  // back to 7001 in the stack would throw away the code being typed.
  for (const person_diseases_id of ['7002', '7001']) {
    await push('opened', notice('PatientOverSurvivalNotify', { person_diseases_id }));
    await opens(page, 'CareplanParticipatingDetail');
    await goBack(page);
    assert.equal(await code.inputValue(), 'KHOA01');
  }
});

test('a notice about another patient opens her own findings, and the way back stays', async () => {
  const page = await openPhone();
  await button(page, /^Kết quả khám bệnh/).click();
  await button(page, /^Lê Thị Thu/).click();
  await button(page, /^Ngày khám/).waitFor();

  await push('opened', notice('CarePlanHasNewSymptomNotify', { person_diseases_id: '7001' }));
  await button(page, 'Sổ Khám Bệnh').click();
  await button(page, /^Trung tâm Chăm sóc Sức khỏe/).click();
  await text(page, 'Nguyễn Thị Hoa').first().waitFor();
  await text(page, 'Không có dữ liệu phiên khám').waitFor();
  // The findings of the patient opened first are still further down in the stack and must not show
  // under this one.
  assert.equal(await button(page, /^Ngày khám/).count(), 0);

  // The plan of somebody else has tiles of its own, too.
  await push('opened', notice('CarePlanHasNewSymptomNotify', { person_diseases_id: '7002' }));
  await button(page, 'Sổ Khám Bệnh').click();
  assert.equal((await opens(page, 'HealthRecords')).person_diseases_id, '7002');
  // The ids tell apart two screens of the same name. Going back passes plan 7002, the record,
  // which has no such id, then the records and the plan of 7001, and ends at the findings from
  // which it all began.
  const isBackAt = async (name: string, id?: string) => {
    await page.goBack();
    assert.equal((await opens(page, name)).person_diseases_id, id);
  };
  await isBackAt('CareplanParticipatingDetail', '7002');
  await isBackAt('DetailHealthRecord');
  await isBackAt('HealthRecords', '7001');
  await isBackAt('CareplanParticipatingDetail', '7001');
  await page.goBack();
  await button(page, /^Ngày khám/).waitFor();
  await text(page, 'Lê Thị Thu').first().waitFor();
});

test('a chat notice opens its channel once', async () => {
  const page = await openPhone();
  const chat = (channel_id: string): PushMessage => ({
    notification: { title: 'Trần Bình', body: 'Tin nhắn mới' },
    data: { id: 'm1', channel_id },
  });
  await push('front', chat('nhom-1'));
  await page.getByRole('alert').getByText('Trần Bình').click();
  await opens(page, 'ChannelScreen', { channelId: 'nhom-1' });
  // The channel is open already, so this push adds nothing, and the next one takes its place. One
  // step back therefore has to reach the tabs.
  await push('opened', chat('nhom-1'));
  await push('opened', chat('nhom-2'));
  await page.waitForTimeout(300);
  await opens(page, 'ChannelScreen', { channelId: 'nhom-2' });
  await page.getByRole('button', { name: 'Quay lại' }).click();
  await page.getByRole('tablist').waitFor();
});

test('a push that lacks what it needs, or means harm, changes nothing', async () => {
  const page = await openPhone();
  // Remembered before the pushes, since the screen must be the same after them.
  const { name } = await openScreen(page);
  // Each message lacks something: a class, an id, the token that goes with an invoice, or a class
  // that the app knows. An id with parts of a path in it counts as no id.
  for (const message of [
    {},
    { data: {} },
    { data: { sendbird: 'no JSON' } },
    notice('NewAppointmentPatientNotify', {}),
    notice('NewAppointmentPatientNotify', { appt_id: '1/../../sign-out' }),
    notice('InvoicePatientPaidNotify', { invoice_id: '6501' }),
    notice('DoctorAcceptJoinToCircleNotify', {}),
    notice('NobodyKnowsThisNotify', { appt_id: '6001' }),
  ])
    await push('opened', message);
  for (const data of [{}, { type: 'updateInfo', title: 'ZEVA', body: 'Mới' }, { sendbird: 'no' }])
    await push('front', { data });
  // There is nothing to wait for when nothing should happen, so a late effect gets half a second
  // to show itself.
  await page.waitForTimeout(500);
  assert.equal((await openScreen(page)).name, name);
  assert.equal(await page.getByRole('alert').count(), 0);
});

test('the app starts where a tapped push leads', async () => {
  const page = await openPhone();
  await push('initial', appointment);
  await page.reload();
  await opens(page, 'TelemedicineDetailScreen', { id: '6001' });
  await page.getByRole('button', { name: 'Quay lại' }).click();
  await page.getByRole('tablist').waitFor();

  // The push was used up by the first start, so a second one begins at the tabs as usual.
  await page.reload();
  await page.getByRole('tablist').waitFor();
});
