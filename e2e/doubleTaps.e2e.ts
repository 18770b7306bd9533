import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';
import { button, text } from './seen.ts';

const { signIn } = journeys();

/** As long as it takes until something else has opened under the finger. */
const PAUSE = 250;
/** How long a doctor needs at least to see what there is to press. */
const READING = 400;

/** Looks what is there and taps. Gives the way to tap there again. */
const tap = async (page: Page, target: Locator) => {
  await target.click({ trial: true });
  await page.waitForTimeout(READING);
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const [left, top] = [x + width / 2, y + height / 2];
  await page.touchscreen.tap(left, top);
  return () => page.touchscreen.tap(left + 4, top - 3);
};

/** At the next frame: a locator looks only every half second, when a tap counts again. */
const waitForButton = (page: Page, label: string) =>
  page.waitForFunction(
    (words) =>
      [...document.querySelectorAll('button, [role="button"]')].some(
        (one) => one.textContent === words,
      ),
    label,
  );

const tapTwice = async (page: Page, target: Locator) => {
  const tapAgain = await tap(page, target);
  await page.waitForTimeout(PAUSE);
  await tapAgain();
};

test('a second tap decides nothing on what has opened under the finger', async () => {
  const page = await signIn('doctor@zeva.test', { permissions: ['camera', 'microphone'] });
  await button(page, /Giường còn trống/).click();
  await tapTwice(page, button(page, 'Tạo lịch xếp giường'));
  await page.getByLabel('Nhập tên bệnh nhân, mã bệnh án').waitFor();
  await page.waitForTimeout(PAUSE);
  assert.equal(await text(page, /^Giường còn trống \(\d+\)$/).count(), 0, 'no patient is picked');
  await page.goBack();

  await button(page, 'Giường bệnh').click();
  await button(page, /^305-2/).click();
  await button(page, /^Nguyễn Thị Hoa/)
    .first()
    .click();
  await button(page, 'Tùy chọn').click();
  await tapTwice(page, button(page, 'Hủy lịch xếp giường'));
  await page.waitForTimeout(PAUSE);
  await button(page, 'Xác nhận hủy').waitFor();
  // A key isn't pressed by accident in another place.
  await button(page, 'Đóng').last().press('Enter');
  await button(page, 'Xác nhận hủy').waitFor({ state: 'detached' });

  await openRoute(page, 'DisciplinaryDetailScreen', { item: { id: 9001 } });
  const enterAgain = await tap(page, button(page, 'Vào Phòng Hội Chẩn'));
  await waitForButton(page, 'Bắt đầu');
  await enterAgain();
  await page.waitForTimeout(PAUSE);
  await opens(page, 'BeforeDisciplinaryScreen');
});

test('an impatient second tap decides nothing on what has come late', async () => {
  const page = await signIn('doctor@zeva.test', { permissions: ['camera', 'microphone'] });
  await page.route(/BeforeDisciplinaryScreen.*\.js/, async (request) => {
    await page.waitForTimeout(650);
    await request.continue();
  });
  await openRoute(page, 'DisciplinaryDetailScreen', { item: { id: 9001 } });
  const enterAgain = await tap(page, button(page, 'Vào Phòng Hội Chẩn'));
  await waitForButton(page, 'Bắt đầu');
  await enterAgain();
  await page.waitForTimeout(PAUSE);
  await opens(page, 'BeforeDisciplinaryScreen');

  await openRoute(page, 'CareplanPending');
  const accept = button(page, 'Chấp nhận');
  await accept.first().waitFor();
  const invitation = button(page, /mời bạn/).first();
  const words = (await invitation.textContent()) ?? '';
  let accepted = 0;
  await page.route(/doctor\/accept/, async (request) => {
    accepted += 1;
    await page.waitForTimeout(600);
    await request.continue();
  });
  const acceptAgain = await tap(page, accept.first());
  await invitation.filter({ hasNotText: words }).waitFor();
  await acceptAgain();
  await page.waitForTimeout(PAUSE);
  assert.equal(accepted, 1);
});

test('"back" is pressed as quickly as a doctor likes', async () => {
  const page = await signIn('doctor@zeva.test');
  const plan = { person_diseases_id: 7001 };
  for (const screen of ['CareplanParticipatingDetail', 'VitalSigns', 'HealthRecords'])
    await openRoute(page, screen, plan);
  const goBackAgain = await tap(page, button(page, 'Quay lại').last());
  for (const _ of ['second', 'third']) {
    await page.waitForTimeout(PAUSE);
    await goBackAgain();
  }
  await page.getByRole('tablist').first().waitFor();
  assert.doesNotMatch((await openScreen(page)).name, /Detail|VitalSigns|HealthRecords/);
});
