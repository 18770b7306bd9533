/*
 * A doctor on the phone and a colleague in a browser write to each other, on Android and on iOS.
 * The colleague's page shows what the phone has really sent, and the phone shows what comes back.
 * The iOS run first checks the unread number on the icon.
 */
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import type { Phone } from './Phone.ts';
import { phones } from './phones.ts';

const { address, signIn: signInBrowser } = journeys();
const { signIn } = phones(address);

/** A push wakes the closed app, which sets the number on its icon. */
const countsWhileClosed = async (phone: Phone) => {
  const { handset } = phone;
  // Waits for a number above 0, so the doctor must have unread chats when this runs.
  const unread = await phone.until(() => handset.badge, 'the number of unread chats');
  await phone.close();
  // Set back to 0, so that the old number can return only if the woken app sets it again.
  handset.badge = 0;
  phone.push({ id: 'message', channel_id: 'channel' });
  await phone.until(() => handset.badge === unread, 'the same number again');
  phone.setInFront(true);
};

for (const platform of ['android', 'ios'] as const)
  test(`${platform}: a doctor writes with a colleague, also while the phone is offline`, async () => {
    const [phone, colleague] = await Promise.all([
      signIn('doctor@zeva.test', platform),
      signInBrowser('lan.pham@zeva.test'),
    ]);
    const box = colleague.getByRole('textbox', { name: 'Gửi tin nhắn' });
    const reads = (text: string) => colleague.getByText(text, { exact: true }).last().waitFor();
    const write = async (text: string) => {
      await phone.fill(/^Gửi tin nhắn/, text);
      await phone.press(/^Gửi$/);
    };
    const answer = async (text: string) => {
      await box.fill(text);
      await colleague.getByRole('button', { name: 'Gửi', exact: true }).click();
    };
    if (platform === 'ios') await countsWhileClosed(phone);
    await phone.press(/^Chat/);
    await phone.press(/^Phạm Thị Ngọc Lan/);
    await colleague.getByRole('tab', { name: /^Chat/ }).click();
    await colleague.getByRole('button', { name: /^Nguyễn Minh Anh/ }).click();
    await write('Chị xem giúp em giường 12');
    await reads('Chị xem giúp em giường 12');
    await answer('Chị lên ngay');
    await phone.sees('Chị lên ngay');

    // Each side writes while the phone is offline. Both texts are looked for only after it is
    // online again, so one must have waited on the phone and the other must be fetched afterwards.
    phone.setOnline(false);
    await write('Em ở thang máy');
    await answer('Bệnh nhân ổn');
    phone.setOnline(true);
    await reads('Em ở thang máy');
    await phone.sees('Bệnh nhân ổn');

    await phone.restart();
    await phone.press(/^Chat/);
    await phone.press(/^Phạm Thị Ngọc Lan/);
    await phone.sees('Bệnh nhân ổn');
  });
