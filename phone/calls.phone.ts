/*
 * A tablet without telephony has no call screen to ring on, so the app itself must ring, take the
 * call and stop its ringtone.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys, until } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address, control } = journeys();
const { startPhone } = phones(address);

const HOA = 'Nguyễn Thị Hoa';

test('on a tablet without telephony a patient calls, is answered, and hangs up', async () => {
  const phone = startPhone();
  // Set before signing in, so that the app meets a tablet without telephony from then on.
  phone.handset.hasTelephony = false;
  await phone.signIn();
  const calls = () =>
    control('voice-call', { caller: HOA, email: 'doctor@zeva.test' }).then(
      () => true,
      () => false,
    );
  assert.ok(await until(calls), 'the phone can be called');
  await phone.sees('Cuộc gọi đến');
  const { isRinging } = phone.module<{ isRinging: () => boolean }>('InCallManager');
  await phone.until(isRinging, 'the phone’s ringtone');
  await phone.press(/^Nghe$/);
  await phone.sees(/00:0\d/);
  assert.ok(!isRinging());
  await control('voice-hang-up', { name: HOA });
  await phone.seesNoMore('00:0');
  // Asking for `calls` makes sense only where there is telephony.
  assert.ok(!phone.handset.asked.includes('calls'));
});
