import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

/** In milliseconds: how long a doctor needs at least to see what there is to press */
const READING = 400;

for (const platform of ['android', 'ios'] as const)
  test(`on ${platform} nobody enters a room by the second of two taps`, async () => {
    const phone = await signIn('doctor@zeva.test', platform);
    // Time passes only while he reads, so that no busy machine makes his finger slow.
    let now = performance.now();
    phone.handset.now = () => now;
    const reads = async (words: string) => {
      await phone.sees(words);
      await phone.settles();
      now += READING;
    };
    phone.openRoute('DisciplinaryDetailScreen', { item: { id: 9001 } });
    await reads('Vào Phòng Hội Chẩn');
    await phone.tap(/^Vào Phòng Hội Chẩn/);
    await phone.tap(/^Bắt đầu/);
    await reads('Bắt đầu');
    await phone.tap(/^Bắt đầu/);
    await phone.seesNoMore('Bắt đầu');
  });
