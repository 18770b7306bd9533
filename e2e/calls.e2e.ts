/*
 * Places voice calls between browser pages that act as phones, and with patients whose side is
 * played through control. openPhone signs a doctor in and returns only when the phone is
 * registered; talk builds on it and brings two doctors into a running call. What happens is read
 * from the call's dialog, its status text and its timer, and from the sound that voiceOn measures.
 * A call counts as over when the dialog has left the page.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { doctors } from '../sandbox/doctors/samples.ts';
import { journeys, until } from './app.ts';
import { connectionsOn, objectWith, openRoute } from './appObjects.ts';
import { voiceOn } from './roomMedia.ts';

const { signIn, control, address } = journeys();

/** The energy of a silent line, which is not quite nothing. */
const SILENCE = 0.0001;

const { anh: ANH, ha: HA, lan: LAN } = doctors;
const HOA = 'Nguyễn Thị Hoa';

/**
 * The name finds a doctor on screen, the email signs in or addresses control. Calling a colleague
 * needs just the name.
 */
type Doctor = { name: string; email: string | null };

/**
 * The part of the app's own object that openPhone uses. While deviceToken is null the phone isn't
 * ready.
 */
type Calls = {
  RNTwilioPhone: {
    deviceToken: string | null;
    registerTwilioPhone: (deviceToken: string) => Promise<boolean>;
  };
};

/** Presses the call button beside a colleague. */
const callDoctor = async (page: Page, { name }: Doctor) => {
  await openRoute(page, 'GroupDoctor');
  await press(page, `Voice Call, ${name}`);
};

/**
 * A dialog's name may contain more than is asked for: the plain patient name also finds "Bệnh
 * nhân: " followed by it. Buttons pressed through press must match exactly.
 */
const panel = (page: Page, name: string) => page.getByRole('dialog', { name });
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const says = (page: Page, text: string) => page.getByRole('status').getByText(text).waitFor();
const talks = (page: Page) => page.getByRole('timer').waitFor();
/** Reads who has called in vain, and closes the notice: it would stand above later journeys. */
const missed = async (page: Page, name: string) => {
  const notice = page.getByRole('alert').filter({ hasText: name });
  await notice.getByText(/^Cuộc gọi nhỡ lúc/).waitFor();
  await notice.getByRole('button', { name: 'Đóng' }).click();
};
/**
 * This also passes when no dialog was ever open, so a test should first wait for the call to show.
 */
const closes = (page: Page) => page.getByRole('dialog').waitFor({ state: 'detached' });

/** A phone that can call, and rings when it is called. */
const openPhone = async ({ email }: Doctor) => {
  // The microphone is granted beforehand, so no permission prompt holds up a call.
  const page = await signIn(email ?? '', { permissions: ['microphone'] });
  const isReady = async () =>
    (await objectWith<Calls>(page, 'RNTwilioPhone')).evaluate(async (found) => {
      const { RNTwilioPhone: phone } = found ?? {};
      // To register once more changes nothing, and tells when it is done.
      return !!phone?.deviceToken && phone.registerTwilioPhone(phone.deviceToken);
    });
  // until asks again while the object, its token or the registration is missing; a call placed
  // earlier might not ring here.
  assert.ok(await until(isReady), 'the phone is ready for calls');
  return page;
};

const openPhones = () => Promise.all([openPhone(ANH), openPhone(HA)]);

/**
 * The ringing is awaited on both sides before the call is answered, and the timer on both sides
 * before it counts as a talk.
 */
const talk = async () => {
  const [anh, ha] = await openPhones();
  await callDoctor(anh, HA);
  await says(anh, 'Đang đổ chuông');
  await panel(ha, ANH.name).waitFor();
  await press(ha, 'Nghe');
  await Promise.all([anh, ha].map(talks));
  return { anh, ha };
};

test('two doctors talk until the caller hangs up', async () => {
  const { anh, ha } = await talk();
  await anh.getByRole('timer').getByText('00:02').waitFor();
  for (const page of [anh, ha])
    assert.ok(await until(async () => (await voiceOn(page)) > 0), 'sound arrives');

  // A notice can be read and opened during the call, and leaves its buttons free.
  const news = { title: 'ZEVA', body: 'Kali 6,8 mmol/L' };
  await control('push', { email: ANH.email, how: 'front', message: { notification: news } });
  const notice = anh.getByRole('alert').filter({ hasText: news.body });
  // A trial click does all the checks of a real one, such as that nothing covers the button, but
  // doesn't press it. The notice therefore stays open for the steps that follow.
  await notice.getByRole('button', { name: news.body }).click({ trial: true });
  await anh.getByRole('switch', { name: 'Tắt tiếng' }).click();
  await notice.getByRole('button', { name: 'Đóng' }).click();
  // What was said before is still on its way.
  const isSilent = async () => {
    const before = await voiceOn(ha);
    await anh.waitForTimeout(1500);
    // What counts is the growth within 1.5 seconds, not the total: from 0.5 to 0.50004 is silent,
    // from 0.5 to 0.502 is not. Each new attempt takes a fresh starting value.
    return (await voiceOn(ha)) - before < SILENCE;
  };
  assert.ok(await until(isSilent), 'a muted microphone is silent');

  await press(anh, 'Kết thúc');
  await says(ha, 'Kết thúc cuộc gọi');
  await Promise.all([anh, ha].map(closes));
});

test('whose headset runs empty in the middle of a call is heard by the next microphone', async () => {
  const { anh, ha } = await talk();
  assert.ok(await until(async () => (await voiceOn(ha)) > 0));
  /** As the browser does with a device that is gone. */
  await (await connectionsOn(anh)).evaluate((connections) => {
    for (const { track } of connections.flatMap((one) => one.getSenders())) {
      // stop() doesn't fire "ended" by itself, so the event is sent by hand. A sender may have no
      // track.
      track?.stop();
      track?.dispatchEvent(new Event('ended'));
    }
  });
  // Lets sound that was already sent arrive first; otherwise it could pass for the voice from the
  // next microphone.
  await anh.waitForTimeout(1500);
  const before = await voiceOn(ha);
  // Here the starting value stays fixed while until polls, so even quiet sound adds up until it
  // exceeds the limit.
  assert.ok(await until(async () => (await voiceOn(ha)) - before > SILENCE));
  assert.equal(await anh.getByRole('switch', { name: 'Tắt tiếng' }).isEnabled(), true);
  await press(anh, 'Kết thúc');
  await Promise.all([anh, ha].map(closes));
});

test('the one who was called hangs up, and can call back', async () => {
  const { anh, ha } = await talk();
  await press(ha, 'Kết thúc');
  await says(anh, 'Kết thúc cuộc gọi');
  await Promise.all([anh, ha].map(closes));

  await callDoctor(ha, ANH);
  await panel(anh, HA.name).waitFor();
  // The caller gives up before anyone has answered, and the ringing on the other side must stop as
  // well.
  await press(ha, 'Kết thúc');
  await closes(anh);
});

test('a call is declined, and a doctor in a call is busy', async () => {
  const [anh, ha] = await openPhones();
  await callDoctor(anh, HA);
  await press(ha, 'Từ chối');
  await says(anh, 'Người dùng không liên lạc được');
  await Promise.all([anh, ha].map(closes));

  await control('voice-call', { caller: HOA, email: HA.email });
  await press(ha, 'Nghe');
  await talks(ha);
  // The second call comes while the line is taken, and gets another text than the declined one
  // above.
  await callDoctor(anh, HA);
  await says(anh, 'Người dùng bận');
  await closes(anh);
  // The refused caller must not have disturbed the talk that was going on.
  await talks(ha);
  await control('voice-hang-up', { name: HOA });
  await closes(ha);

  // Who rang in vain meanwhile is called back from the notice.
  await ha
    .getByRole('alert')
    .getByText(/^Cuộc gọi nhỡ lúc/)
    .click();
  await press(ha, 'Gọi lại');
  await press(anh, 'Nghe');
  await talks(ha);
  await press(ha, 'Kết thúc');
  await Promise.all([anh, ha].map(closes));
});

test('another tab places no second call, and a reload asks before it cuts off a patient', async () => {
  const anh = await openPhone(ANH);
  const caller = 'Trần Văn Minh';
  // The manner is set before the call, so it holds from the moment the call is answered.
  await control('voice-manner', { name: caller, manner: 'talks' });
  await control('voice-call', { caller, email: ANH.email });
  await press(anh, 'Nghe');
  await talks(anh);
  // A second tab in the same context shares the doctor's session, while the call lives in the
  // first one.
  const other = await anh.context().newPage();
  await other.goto(address());
  await other.getByRole('tablist').waitFor();
  await callDoctor(other, LAN);
  await other.getByText('Bạn đang có một cuộc gọi khác').waitFor();

  const question = anh.waitForEvent('dialog');
  // The timeout lets evaluate return before the reload starts; otherwise it could be caught up in
  // the question that the reload raises.
  await anh.evaluate(() => void setTimeout(() => location.reload()));
  assert.equal((await question).type(), 'beforeunload');
  // Dismissing the question cancels the reload, so the call must still be running afterwards.
  await (await question).dismiss();
  await talks(anh);
  await control('voice-hang-up', { name: caller });
  await closes(anh);
});

test('a patient is called from her care plan until her line drops', async () => {
  const anh = await openPhone(ANH);
  // Nobody hangs up in this test: the end of the call has to come from the other side by itself.
  await control('voice-manner', { name: HOA, manner: 'drops' });
  await anh.getByRole('tab', { name: 'HSSK' }).click();
  await anh.getByRole('button', { name: HOA }).first().click();
  await press(anh, 'Voice Call');
  await panel(anh, HOA).getByRole('timer').waitFor();
  await says(anh, 'Kết thúc cuộc gọi');
  await closes(anh);
});

test('a patient calls and gives up, calls again, talks and hangs up', async () => {
  const anh = await openPhone(ANH);
  // The unanswered call comes first and leaves a notice, which missed reads and closes before the
  // second round.
  for (const isAnswered of [false, true]) {
    await control('voice-call', { caller: HOA, email: ANH.email });
    await panel(anh, `Bệnh nhân: ${HOA}`).getByText('Cuộc gọi đến').waitFor();
    if (isAnswered) await press(anh, 'Nghe');
    if (isAnswered) await talks(anh);
    await control('voice-hang-up', { name: HOA });
    await closes(anh);
    if (isAnswered) continue;
    await missed(anh, HOA);
  }
});

test('a talk that is made small covers nothing, and ends with its strip', async () => {
  const anh = await openPhone(ANH);
  await control('voice-call', { caller: HOA, email: ANH.email });
  await press(anh, 'Nghe');
  await talks(anh);
  await press(anh, 'Thu nhỏ');
  const strip = anh.getByRole('button', { name: 'Mở cuộc gọi' });
  const [above, below] = await Promise.all([
    strip.boundingBox(),
    anh.getByRole('heading', { name: 'Xin chào' }).boundingBox(),
  ]);
  // The lower edge of the strip may touch the heading but not overlap it: a strip at 0 with a
  // height of 48 needs the heading at 48 or below. An element that isn't visible has no box.
  assert.ok(above && below && above.y + above.height <= below.y);

  await strip.click();
  await panel(anh, HOA).waitFor();
  // Made small once more, so that the call ends while only the strip is showing.
  await press(anh, 'Thu nhỏ');
  await control('voice-hang-up', { name: HOA });
  await strip.waitFor({ state: 'detached' });
});

test('a slow call shows at once, is placed once, and can be given up', async () => {
  const anh = await openPhone(ANH);
  const tokens: string[] = [];
  // Each token request is noted and held for two seconds, which leaves time to give up while the
  // call is still connecting.
  await anh.route('**/twilio-voice/token', async (route) => {
    tokens.push(route.request().url());
    await anh.waitForTimeout(2000);
    await route.continue();
  });
  await openRoute(anh, 'GroupDoctor');
  await anh.getByRole('button', { name: `Voice Call, ${LAN.name}` }).dblclick();
  await says(anh, 'Đang kết nối');
  await press(anh, 'Kết thúc');
  await says(anh, 'Kết thúc cuộc gọi');
  await closes(anh);
  // A call placed late would get the chance to show in this pause, before requests and dialogs are
  // counted.
  await anh.waitForTimeout(1000);
  assert.equal(tokens.length, 1);
  assert.equal(await anh.getByRole('dialog').count(), 0, 'nobody is called any more');

  await anh.unroute('**/twilio-voice/token');
  // The same colleague can be reached normally afterwards: the abandoned attempt doesn't block the
  // next one.
  await callDoctor(anh, LAN);
  await talks(anh);
  await press(anh, 'Kết thúc');
  await closes(anh);
});
