/*
 * Fills in forms and checks that they neither get lost nor fail silently: a sheet is left for
 * another patient and taken up again, and a question is posted without a network.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

for (const platform of ['android', 'ios'] as const)
  test(`a sheet waits on ${platform} while another patient is in front`, async () => {
    const phone = await signIn('doctor@zeva.test', platform);
    phone.openRoute('VitalSigns', { person_diseases_id: 7001 });
    await phone.press(/^Thêm: Huyết áp/);
    await phone.fill(/^Tâm thu/, '165');
    await phone.fill(/^Tâm trương/, '95');
    phone.openRoute('CareplanParticipatingDetail', { person_diseases_id: 7003 });
    await phone.sees('Đặng Thu Thảo');
    // The second patient's screen must be complete before the first one's value can be said to be
    // absent from it.
    await phone.settles();
    assert.doesNotMatch(phone.text, /165/);
    await phone.press(/^Quay lại/);
    await phone.sees('165');
    await phone.press(/^Lưu/);
    await phone.seesNoMore('Tâm thu');
    // The two values typed before the detour are saved as one reading.
    await phone.sees('165/95');
  });

test('an iPhone says why a question in the forum is not posted', async () => {
  const phone = await signIn('doctor@zeva.test', 'ios');
  phone.openRoute('CreateEditCircleTopic', { circle_id: 8501 });
  await phone.fill(/^Tiêu đề/, 'Liều Metformin?');
  // The network goes only after the form is filled, so it is the posting that fails.
  phone.setOnline(false);
  await phone.press(/^Tạo/);
  await phone.sees('Kết nối của bạn không ổn định');
});
