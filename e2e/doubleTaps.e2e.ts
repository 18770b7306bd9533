import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button, text } from './seen.ts';

const { signIn } = journeys();

/** As long as it takes until something else has opened under the finger. */
const PAUSE = 250;

const tapTwice = async (page: Page, target: Locator) => {
  await target.click({ trial: true });
  const { x = 0, y = 0, width = 0, height = 0 } = (await target.boundingBox()) ?? {};
  const [left, top] = [x + width / 2, y + height / 2];
  await page.touchscreen.tap(left, top);
  await page.waitForTimeout(PAUSE);
  await page.touchscreen.tap(left + 4, top - 3);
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
  await tapTwice(page, button(page, 'Vào Phòng Hội Chẩn'));
  await page.waitForTimeout(PAUSE);
  await opens(page, 'BeforeDisciplinaryScreen');
});
