import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { journeys, until } from './app.ts';
import { openRoute } from './appObjects.ts';
import { openScreen, opens } from './openScreen.ts';
import { button, tab, text } from './seen.ts';

const { signIn } = journeys();

/** In milliseconds: how long a doctor needs at least to see what there is to press. */
const READING = 400;
/** In milliseconds: how soon an impatient finger taps again. */
const PAUSE = 250;

/** Signs in on a phone whose time the journey can hold. */
const begin = async () => {
  const page = await signIn('doctor@zeva.test', { permissions: ['camera', 'microphone'] });
  const age = await page.evaluate(() => performance.now());
  await page.clock.install();
  // What the app has noted so far stays in the past.
  await page.clock.fastForward(age);
  return page;
};

/**
 * Looks what is there, taps, and holds the time, so that no busy machine makes the finger slow.
 * Gives the way to tap there again, after which time goes on.
 */
const tap = async (page: Page, target: Locator) => {
  await target.click({ trial: true });
  const now = await page.evaluate(() => Date.now());
  await page.clock.pauseAt(now + 10 * READING);
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const [left, top] = [x + width / 2, y + height / 2];
  await page.touchscreen.tap(left, top);
  return async () => {
    await page.touchscreen.tap(left + 4, top - 3);
    await page.clock.runFor(PAUSE);
    await page.clock.resume();
  };
};

/** Lets time go on in steps that are shorter than any pause. */
const comes = async (page: Page, isThere: () => Promise<boolean>) => {
  const look = async () => {
    await page.clock.runFor(20);
    return isThere();
  };
  assert.ok(await until(look), String(isThere));
};

/** The second tap follows as soon as the next thing lies under the finger. */
const tapTwice = async (page: Page, target: Locator, next: Locator) => {
  const tapAgain = await tap(page, target);
  await comes(page, () => next.isVisible());
  await tapAgain();
};

test('a second tap decides nothing on what has opened under the finger', async () => {
  const page = await begin();
  await button(page, /Giường còn trống/).click();
  await tapTwice(page, button(page, 'Tạo lịch xếp giường'), button(page, /Lê Thị Lan/));
  await page.getByLabel('Nhập tên bệnh nhân, mã bệnh án').waitFor();
  assert.equal(await text(page, /^Giường còn trống \(\d+\)$/).count(), 0, 'no patient is picked');
  await page.goBack();

  await tab(page, 'Giường bệnh').click();
  await button(page, /^305-2/).click();
  await button(page, /^Nguyễn Thị Hoa/)
    .first()
    .click();
  await button(page, /^Tuỳ chọn/).click();
  await tapTwice(page, button(page, 'Hủy lịch xếp giường'), button(page, 'Xác nhận hủy'));
  // The sheet has opened once its field has the focus.
  await page.locator('textarea:focus').waitFor();
  // A key isn't pressed by accident in another place.
  await button(page, 'Đóng').last().press('Enter');
  await button(page, 'Xác nhận hủy').waitFor({ state: 'detached' });

  await openRoute(page, 'DisciplinaryDetailScreen', { item: { id: 9001 } });
  await tapTwice(page, button(page, 'Vào Phòng Hội Chẩn'), button(page, 'Bắt đầu'));
  await opens(page, 'BeforeDisciplinaryScreen');
});

test('an impatient second tap decides nothing on what has come late', async () => {
  const page = await begin();
  /** The answer comes so late that the second tap was meant for what was there before. */
  const delay = async (address: RegExp) => {
    const asked = Promise.withResolvers<void>();
    const late = Promise.withResolvers<void>();
    let requests = 0;
    await page.route(address, async (request) => {
      requests += 1;
      asked.resolve();
      await late.promise;
      await request.continue();
    });
    const answer = async () => {
      await asked.promise;
      await page.clock.runFor(600);
      late.resolve();
    };
    return { answer, requests: () => requests };
  };
  const screen = await delay(/BeforeDisciplinaryScreen.*\.js/);
  await openRoute(page, 'DisciplinaryDetailScreen', { item: { id: 9001 } });
  const enterAgain = await tap(page, button(page, 'Vào Phòng Hội Chẩn'));
  await screen.answer();
  await comes(page, () => button(page, 'Bắt đầu').isVisible());
  await enterAgain();
  await opens(page, 'BeforeDisciplinaryScreen');

  await openRoute(page, 'CareplanPending');
  const accept = button(page, 'Chấp nhận');
  await accept.first().waitFor();
  const invitation = button(page, /mời bạn/).first();
  const words = (await invitation.textContent()) ?? '';
  const accepted = await delay(/doctor\/accept/);
  const acceptAgain = await tap(page, accept.first());
  await accepted.answer();
  await comes(page, async () => (await invitation.textContent()) !== words);
  await acceptAgain();
  assert.equal(accepted.requests(), 1);
});

test('"back" is pressed as quickly as a doctor likes', async () => {
  const page = await begin();
  const plan = { person_diseases_id: 7001 };
  for (const screen of ['CareplanParticipatingDetail', 'VitalSigns', 'HealthRecords'])
    await openRoute(page, screen, plan);
  let screen = await openScreen(page);
  const goBackAgain = await tap(page, button(page, 'Quay lại').last());
  for (const _ of ['second', 'third']) {
    const before = screen.name;
    await comes(page, async () => {
      screen = await openScreen(page);
      return screen.name !== before;
    });
    await goBackAgain();
  }
  await page.getByRole('tablist').first().waitFor();
  assert.doesNotMatch((await openScreen(page)).name, /Detail|VitalSigns|HealthRecords/);
});
