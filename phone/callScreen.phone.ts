import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { journeys } from '../e2e/app.ts';
import { callScreenOf, sidOf } from './native/callScreen.ts';
import type { Phone } from './Phone.ts';
import { phones } from './phones.ts';

const { address, control } = journeys();
const { signIn } = phones(address);

const HOA = 'Nguyễn Thị Hoa';
const CALL = { caller: HOA, email: 'doctor@zeva.test' };

/** What a call push says of the caller */
const NAMED = {
  twi_params: `params=${encodeURIComponent(JSON.stringify({ zevaCallerName: HOA }))}`,
};

type Buttons = { answer: (uuid: string) => void; endCall: (uuid: string) => void };

/** As soon as the doctor's phone can ring */
const letHoaCall = async () => {
  for (let tries = 50; ; tries -= 1) {
    const failure = await control('voice-call', CALL).then(
      () => undefined,
      (reason: Error) => reason,
    );
    if (!failure) break;
    if (!tries) throw failure;
    await wait(200);
  }
};

const callFromHoa = async (phone: Phone) => {
  await letHoaCall();
  const screen = callScreenOf(phone.handset);
  return phone.until(() => screen.calls.find(({ name }) => name === HOA), 'a call from Hoa');
};

for (const platform of ['android', 'ios'] as const)
  test(`calls ring over another app, and are declined and answered there (${platform})`, async () => {
    const phone = await signIn('doctor@zeva.test', platform);
    // No locked phone can ask for it.
    await phone.until(() => phone.handset.asked.includes('microphone'), 'a question');
    const screen = callScreenOf(phone.handset);
    const buttons = phone.module<Buttons>('RNCallKeep');
    screen.allow();
    phone.setInFront(false);

    const declined = await callFromHoa(phone);
    buttons.endCall(declined.uuid);
    await phone.until(() => screen.calls.length === 0, 'the end of the call');

    const call = await callFromHoa(phone);
    buttons.answer(call.uuid);
    if (platform === 'android') await phone.until(() => call.isActive, 'the talk');
    phone.setInFront(true);
    if (platform === 'ios') await phone.sees(/Nguyễn Thị Hoa.*00:0\d/);
    await control('voice-hang-up', { name: HOA });
    await phone.until(() => screen.calls.length === 0, 'the end of the call');
  });

test('without the phone’s call screen a notice rings over another app and for a closed one', async () => {
  const phone = await signIn();
  const ringing = () =>
    phone.until(
      () => phone.handset.notices.find(({ content }) => content.title === HOA),
      'a notice',
    );
  const isQuiet = () => phone.until(() => phone.handset.notices.length === 0, 'the notice’s end');

  await letHoaCall();
  await phone.sees('Cuộc gọi đến');
  phone.setInFront(false);
  phone.pressInNotice(await ringing(), 'decline');
  await isQuiet();

  await letHoaCall();
  const { identifier } = await ringing();
  await phone.close();
  phone.handset.notices.splice(0);
  phone.push({ twi_account_sid: 'sandbox', twi_call_sid: sidOf(identifier), ...NAMED });
  phone.pressInNotice(await ringing(), 'answer');
  await phone.sees(/Nguyễn Thị Hoa.*00:0\d/);
  await isQuiet();
  await control('voice-hang-up', { name: HOA });
  await phone.seesNoMore('00:0');
});

test('a push starts the closed app on Android, which lets the phone ring', async () => {
  const phone = await signIn();
  const screen = callScreenOf(phone.handset);
  screen.allow();
  const { uuid } = await callFromHoa(phone);
  await phone.close();
  // The phone takes a call off its screen when the app behind it ends.
  screen.calls.splice(0);

  phone.push({ twi_account_sid: 'sandbox', twi_call_sid: sidOf(uuid) });
  const call = await phone.until(() => screen.calls[0], 'the call');
  phone.module<Buttons>('RNCallKeep').answer(call.uuid);
  await phone.until(() => call.isActive, 'the talk');
  await control('voice-hang-up', { name: HOA });
  await phone.until(() => screen.calls.length === 0, 'the end of the call');
});

test('an iPhone’s call is answered while the app is closed, which then goes on with it', async () => {
  const phone = await signIn('doctor@zeva.test', 'ios');
  const call = await callFromHoa(phone);
  await phone.close();
  callScreenOf(phone.handset).answerWithoutApp(call);
  phone.open();
  await phone.sees(/Nguyễn Thị Hoa.*00:0\d/);
  await phone.press(/^Kết thúc$/);
  await phone.until(() => callScreenOf(phone.handset).calls.length === 0, 'the end of the call');
});
