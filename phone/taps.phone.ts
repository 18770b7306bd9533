import { test } from 'node:test';
import { setTimeout as wait } from 'node:timers/promises';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

/** In milliseconds: how long a doctor needs at least to see what there is to press */
const READING = 400;

for (const platform of ['android', 'ios'] as const)
  test(`on ${platform} nobody enters a room by the second of two taps`, async () => {
    const phone = await signIn('doctor@zeva.test', platform);
    phone.openRoute('DisciplinaryDetailScreen', { item: { id: 9001 } });
    await phone.sees('Vào Phòng Hội Chẩn');
    await wait(READING);
    await phone.tap(/^Vào Phòng Hội Chẩn/);
    await phone.tap(/^Bắt đầu/);
    await wait(READING);
    await phone.sees('Bắt đầu');
    await phone.tap(/^Bắt đầu/);
    await phone.seesNoMore('Bắt đầu');
  });
