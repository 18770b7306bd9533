/*
 * A visit is not left by the Android back button alone: the doctor is asked first.
 */
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

test('the back button of an Android phone asks before it ends a visit', async () => {
  const phone = await signIn();
  await phone.press(/Đường huyết tăng/);
  await phone.press(/^Tham gia cuộc gọi/);
  // The first answer stays in the visit, or the second round would find no `Micro`; the second one
  // leaves it.
  for (const answer of [/^Huỷ$/, /^Quay lại sau$/]) {
    await phone.press(/^Micro$/);
    phone.goBack();
    await phone.press(answer);
  }
  await phone.sees('Chi tiết lịch hẹn');
});
