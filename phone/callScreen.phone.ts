/*
 * Journeys in which the patient Hoa rings a doctor's phone and the doctor answers or declines on
 * the phone's call screen, in a notice or inside the app. The `control` calls play her side; the
 * handset, its call screen and its native modules are driven for his. Each test signs in with an
 * email from its own journey and rings through `letHoaCall`, directly or by way of `callFromHoa`.
 * The phone reacts later than the step that caused it, so the tests wait for its lists and texts
 * to change before they go on.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys, until } from '../e2e/app.ts';
import { callScreenOf, sidOf } from './native/callScreen.ts';
import type { Phone } from './Phone.ts';
import { phones } from './phones.ts';

const { address, control } = journeys();
const { signIn } = phones(address);

const HOA = 'Nguyễn Thị Hoa';
/** As she rings: by her name alone she could pass for a colleague. */
const CALLER = `Bệnh nhân: ${HOA}`;
/** What the app shows of a talk, however long it has lasted */
const TALK = /Nguyễn Thị Hoa.*\b00:\d\d/;

/** What a call push says of the caller */
const NAMED = {
  twi_params: `params=${encodeURIComponent(JSON.stringify({ zevaCallerName: HOA }))}`,
};

type Buttons = { answer: (uuid: string) => void; endCall: (uuid: string) => void };

/**
 * As soon as the doctor's phone can ring. Each journey has a doctor of its own: phones of ended
 * journeys can still be called.
 */
const letHoaCall = async (email: string) => {
  // A refused request becomes `false` instead of an error, so that `until` can try again while the
  // phone is not yet registered. The attempt that succeeds is itself the call: once this function
  // returns, Hoa is already ringing.
  const calls = () =>
    control('voice-call', { caller: HOA, email }).then(
      () => true,
      () => false,
    );
  assert.ok(await until(calls), `${email} can be called`);
};

const callFromHoa = async (phone: Phone, email: string) => {
  await letHoaCall(email);
  const screen = callScreenOf(phone.handset);
  // Gives back the very entry that the call screen keeps, so a test can later watch its `isActive`
  // change. A call shown under her bare name doesn't match and lets the wait run out.
  return phone.until(() => screen.calls.find(({ name }) => name === CALLER), 'a call from Hoa');
};

for (const [platform, email] of [
  ['android', 'doctor@zeva.test'],
  ['ios', 'lan.pham@zeva.test'],
] as const)
  test(`calls ring over another app, and are declined and answered there (${platform})`, async () => {
    const phone = await signIn(email, platform);
    // No locked phone can ask for it.
    await phone.until(() => phone.handset.asked.includes('microphone'), 'a question');
    const screen = callScreenOf(phone.handset);
    const buttons = phone.module<Buttons>('RNCallKeep');
    // Android needs this before the first call: there `isAllowed` starts as false and
    // `hasPhoneAccount` says no. On iOS it starts as true.
    screen.allow();
    phone.setInFront(false);

    const declined = await callFromHoa(phone, email);
    // `endCall` takes the entry off the screen and then tells the app; `answer` below only tells
    // the app, and the entry stays until the call ends.
    buttons.endCall(declined.uuid);
    await phone.until(() => screen.calls.length === 0, 'the end of the call');

    const call = await callFromHoa(phone, email);
    buttons.answer(call.uuid);
    // On Android the app marks the call as active on the phone's screen, even from behind another
    // app. On iOS the proof is the running clock, which is looked for once the app is in front
    // again.
    if (platform === 'android') await phone.until(() => call.isActive, 'the talk');
    phone.setInFront(true);
    if (platform === 'ios') await phone.sees(TALK);
    await control('voice-hang-up', { name: HOA });
    await phone.until(() => screen.calls.length === 0, 'the end of the call');
  });

test('without the phone’s call screen a notice rings over another app and for a closed one', async () => {
  const email = 'duc.tran@zeva.test';
  const phone = await signIn(email);
  const ringing = () =>
    phone.until(
      () => phone.handset.notices.find(({ content }) => content.title === CALLER),
      'a notice',
    );
  const isQuiet = () => phone.until(() => phone.handset.notices.length === 0, 'the notice’s end');

  await letHoaCall(email);
  await phone.sees('Cuộc gọi đến');
  phone.setInFront(false);
  phone.pressInNotice(await ringing(), 'decline');
  await isQuiet();

  await letHoaCall(email);
  const { identifier } = await ringing();
  await phone.close();
  // Emptied by hand, so that the notice found next must come from the push and not from the app
  // that was closed.
  phone.handset.notices.splice(0);
  // The push has to name the call that still rings, so its id is made from the notice's
  // identifier: `1b2c-3d` would become `CA1b2c3d`.
  phone.push({ twi_account_sid: 'sandbox', twi_call_sid: sidOf(identifier), ...NAMED });
  phone.pressInNotice(await ringing(), 'answer');
  await phone.sees(TALK);
  await isQuiet();
  await control('voice-hang-up', { name: HOA });
  await phone.until(() => !TALK.test(phone.text), 'the end of the talk');
});

test('a call that comes up under the doctor’s finger is neither answered nor declined by it', async () => {
  const email = 'mai.nguyen@zeva.test';
  const phone = await signIn(email);
  // Held, so that no busy machine makes his finger slow
  let now = performance.now();
  phone.handset.now = () => now;
  await letHoaCall(email);
  await phone.sees('Cuộc gọi đến');
  await phone.tap(/^Nghe$/);
  await phone.tap(/^Từ chối$/);
  // Time for a wrong answer or refusal to take effect; without it the next check could pass too
  // early.
  await phone.settles();
  await phone.sees('Cuộc gọi đến');
  // Both taps above came 0 ms after the call on the held clock and did nothing. At 400 ms the same
  // tap answers, so the app's pause must end by then.
  now += 400;
  await phone.tap(/^Nghe$/);
  await phone.sees(TALK);
  await control('voice-hang-up', { name: HOA });
  await phone.until(() => !TALK.test(phone.text), 'the end of the talk');
});

test('a push starts the closed app on Android, which lets the phone ring', async () => {
  const email = 'thao.le@zeva.test';
  const phone = await signIn(email);
  const { sent } = phone.handset;
  // Counts the successful registrations, since the list keeps the earlier ones: if `first` is 1,
  // the new token is registered once the count reaches 2. A count of 0 is falsy and keeps the
  // first wait going.
  const registrations = () => sent.filter((request) => /auth\/devices 200$/.test(request)).length;
  const first = await phone.until(registrations, 'the registration');
  phone.module<{ exchange: (token: string) => void }>('ExpoPushTokenManager').exchange('another');
  await phone.until(() => registrations() > first, 'one by the phone’s new token');

  const screen = callScreenOf(phone.handset);
  screen.allow();
  const { uuid } = await callFromHoa(phone, email);
  await phone.close();
  // The phone takes a call off its screen when the app behind it ends.
  screen.calls.splice(0);

  // With the list emptied, `calls[0]` stays undefined until the woken app shows the call again.
  // The answer then goes to the uuid of that new entry.
  phone.push({ twi_account_sid: 'sandbox', twi_call_sid: sidOf(uuid) });
  const call = await phone.until(() => screen.calls[0], 'the call');
  phone.module<Buttons>('RNCallKeep').answer(call.uuid);
  await phone.until(() => call.isActive, 'the talk');
  await control('voice-hang-up', { name: HOA });
  await phone.until(() => screen.calls.length === 0, 'the end of the call');
});

test('an iPhone’s call is answered while the app is closed, which then goes on with it', async () => {
  const email = 'hung.vo@zeva.test';
  const phone = await signIn(email, 'ios');
  const call = await callFromHoa(phone, email);
  await phone.close();
  // Works only between `close` and `open`: the answer is kept as missed events, which are handed
  // over once, when the started app begins to listen.
  callScreenOf(phone.handset).answerWithoutApp(call);
  phone.open();
  await phone.sees(TALK);
  await phone.press(/^Kết thúc$/);
  await phone.until(() => callScreenOf(phone.handset).calls.length === 0, 'the end of the call');
});
