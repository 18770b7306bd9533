import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

for (const platform of ['android', 'ios'] as const)
  test(`a doctor signs in on a phone with ${platform} and writes in a chat`, async () => {
    const phone = await signIn('doctor@zeva.test', platform);
    await phone.press(/^Chat/);
    await phone.press(/^Khoa Nội tiết/);
    await phone.fill(/^Gửi tin nhắn/, 'Từ điện thoại');
    await phone.press(/^Gửi$/);
    await phone.sees('Từ điện thoại');
  });
