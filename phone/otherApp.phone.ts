/*
 * Takes a doctor through a meeting and compares, after each step, the tracks that the native
 * module holds open with those that should run.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

test('a doctor in a meeting looks something up elsewhere: he is heard, not seen, and gives all back', async () => {
  const phone = await signIn();
  const devices = () => phone.module<{ openTracks: () => string[] }>('WebRTCModule').openTracks();
  const allowed = () =>
    phone.module<{ allowed: () => string[] | undefined }>('RNBackgroundActions').allowed();
  // Only the open tracks are sorted, so the expected kinds must be given in alphabetical order.
  // Without arguments it waits until nothing is open.
  const runs = (...kinds: string[]) =>
    phone.until(() => devices().sort().join() === kinds.join(), `${kinds.join()} to run`);

  phone.openRoute('BeforeMeetRoom', { item: { id: 9501 }, is_meeting: true });
  await phone.press(/^Bắt đầu$/);
  await runs('audio', 'video');
  // Three rounds show that tracks don't pile up: a camera left open would give
  // `audio,video,video`.
  for (const _ of [1, 2, 3]) {
    await phone.press(/^Camera$/);
    await runs('audio');
    await phone.press(/^Camera$/);
    await runs('audio', 'video');
  }

  phone.setInFront(false);
  await runs('audio');
  assert.equal(String(allowed()), 'mediaPlayback,microphone');
  phone.setInFront(true);
  await runs('audio', 'video');

  await phone.press(/^Kết thúc$/);
  await phone.press(/^Rời phòng$/);
  await runs();
  await phone.until(() => !allowed(), 'the end of the notice');
});
