import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address, signIn: signInBrowser } = journeys();
const { signIn } = phones(address);

test('a doctor sends a colleague one of the photos that his phone shows him', async () => {
  const phone = await signIn('doctor@zeva.test', 'ios');
  const colleague = await signInBrowser('lan.pham@zeva.test');
  await phone.press(/^Chat/);
  await phone.press(/^Phạm Thị Ngọc Lan/);
  await phone.press(/^Đính kèm/);
  await phone.press(/^Ảnh: photo.png/);
  await phone.press(/^Đóng/);
  await phone.press(/^Gửi$/);
  await colleague.getByRole('tab', { name: /^Chat/ }).click();
  await colleague.getByRole('button', { name: /^Nguyễn Minh Anh/ }).click();
  await colleague.getByRole('button', { name: 'Ảnh: photo.png' }).waitFor();
});
