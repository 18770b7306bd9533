import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { openDevicesOf } from './roomMedia.ts';
import { button, holdAnswers, text } from './seen.ts';

const { signIn, control } = journeys();

const email = 'doctor@zeva.test';
const DEVICES = { permissions: ['camera', 'microphone'] };

const tapNotice = async (page: Page) => {
  const message = {
    notification: { title: 'Triệu chứng mới', body: 'Đặng Thu Thảo' },
    data: { class: 'CarePlanHasNewSymptomNotify', person_diseases_id: '7002' },
  };
  await until(() =>
    control('push', { email, how: 'front', message }).then(
      () => true,
      () => false,
    ),
  );
  await page.getByRole('alert').getByText('Triệu chứng mới').click();
};

test('a notice opens nothing above a room that the doctor is still entering', async () => {
  const page = await signIn(email, DEVICES);
  const answer = await holdAnswers(page, /twl-video/);
  await openRoute(page, 'MainScreen2', {
    roomDetail: { room_name: 'visit-6001' },
    patientDetail: { name: 'Nguyễn Thị Hoa', phone: '', address: '' },
    isAudioEnabled: true,
    isVideoEnabled: true,
  });
  await tapNotice(page);
  await text(page, 'Sẽ mở khi bạn rời phòng').waitFor();
  await opens(page, 'MainScreen2');
  await answer();
  await text(page, 'Vui lòng chờ thêm ít phút').waitFor();

  await button(page, 'Kết thúc').click();
  await button(page, 'Rời phòng').click();
  await opens(page, 'CareplanParticipatingDetail');
  assert.ok(await until(async () => (await openDevicesOf(page)) === 0));
});
