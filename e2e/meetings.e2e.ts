import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { isSeen } from './roomMedia.ts';

const { signIn } = journeys();

const DEVICES = { permissions: ['camera', 'microphone'] };
const HANDOVER = 9501;
const LAN = 'Phạm Thị Ngọc Lan';

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a meeting goes on as a small card while the doctor looks something up', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  await button(page, 'Bắt đầu').click();
  await page.getByRole('tab', { name: LAN }).click();
  await isSeen(page, LAN);

  await button(page, 'Thu nhỏ cuộc họp').click();
  await page.getByText('Xin chào').waitFor();
  await isSeen(page, LAN);
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  assert.ok(await button(page, 'Bạn đang tham gia cuộc họp khác').isDisabled());

  await button(page, 'Trở lại cuộc họp').click();
  await button(page, 'Kết thúc').click();
  await button(page, 'Rời phòng').click();
  await button(page, 'Bắt đầu').waitFor();
});

test('a meeting that can’t be loaded says so, and takes nothing else with it', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  await button(page, 'Bắt đầu').and(page.locator(':enabled')).waitFor();
  await page.route('**/MeetingRoom-*.js', (request) => request.abort());
  await button(page, 'Bắt đầu').click();
  await button(page, 'Thử lại').waitFor();
  await button(page, 'Đóng').click();
  await page.getByText('Xin chào').waitFor();
});

test('a colleague in a meeting doesn’t hear the doctor in a patient’s visit', async () => {
  const page = await signIn('doctor@zeva.test', DEVICES);
  const micro = (checked: boolean) => page.getByRole('switch', { name: 'Micro', checked });
  const unheard = page.getByRole('status').filter({ hasText: 'Không ai nghe thấy bạn' });
  await openRoute(page, 'BeforeMeetRoom', { item: { id: HANDOVER }, is_meeting: true });
  await button(page, 'Bắt đầu').click();
  await micro(true).waitFor();
  await button(page, 'Thu nhỏ cuộc họp').click();
  await openRoute(page, 'TelemedicineDetailScreen', { id: 6001 });
  await button(page, 'Tham gia cuộc gọi').click();
  await micro(true).waitFor();
  await unheard.waitFor();

  await button(page, 'Trở lại cuộc họp').click();
  await page.getByText('Bạn đang ở một phòng khác').waitFor();
  await micro(false).click();
  await button(page, 'Thu nhỏ cuộc họp').click();
  await unheard.waitFor({ state: 'detached' });
  await page.getByText('Bạn đang ở một phòng khác').waitFor();
  await micro(false).click();
  await unheard.waitFor();
});
