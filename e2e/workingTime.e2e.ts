/*
 * Drives the working time screen through a browser page and checks what becomes of a week that is
 * saved, refused, left or changed twice. The tests sign in, open the week and read a day's slots
 * as text, so that a later reading can be compared with an earlier one. Saves go to core/drWt and
 * loads to a path one segment below it, so a test can hold, break or fake the one without touching
 * the other.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { goHome, openRoute } from './appObjects.ts';
import { button, chooseDate } from './seen.ts';

const { signIn, signInAnew } = journeys();

const day = (page: Page, name: string) => page.getByRole('group', { name });

/**
 * The save button comes with a loaded week and is missing after a failed load. Waiting for it
 * matters because slotsOf reads at once and would find an empty list on a screen still loading.
 */
const openWeek = async (page: Page) => {
  await openRoute(page, 'SetupWorkingTimeSlot');
  await button(page, 'Lưu').waitFor();
};

/** The slots of a day as the doctor reads them. */
const slotsOf = async (page: Page, name: string) => {
  const boxes = await day(page, name).getByRole('button').allInnerTexts();
  // Keeps texts such as '08:00 - 12:00' and drops the day's other buttons, for instance the one
  // with the clinic's name.
  return boxes.filter((text) => /^\d\d:\d\d/.test(text));
};

const setTimes = async (page: Page, start: string, end: string) => {
  // The tabs carry their present time in their names, as in 'Bắt đầu 17:00', so they are matched
  // by their beginning alone.
  for (const [tab, time] of [
    [/^Bắt đầu/, start],
    [/^Kết thúc/, end],
  ] as const) {
    await page.getByRole('tab', { name: tab }).click();
    // '13:00' is spread into '13' and '00', the hour and the minute.
    await chooseDate(page, ...time.split(':'));
  }
};

test('a week of working time is still there after the app was loaded anew', async () => {
  const page = await signIn();
  await openWeek(page);
  const monday = day(page, 'Thứ hai');
  const [first = '', ...others] = await slotsOf(page, 'Thứ hai');
  // Deletes all slots but the first, so that the edit starts from a single one.
  for (const slot of others)
    await monday.getByRole('button', { name: `Xoá: ${slot}`, exact: true }).click();
  // Without the exact name the slot's delete button would match too, as its name contains the same
  // times, and the click would fail on two matches.
  await monday.getByRole('button', { name: first, exact: true }).click();
  await setTimes(page, '13:00', '16:30');
  await button(page, 'Đặt khung giờ').click();

  await button(page, 'Thêm: Thứ hai').click();
  // The start of 17:00 shows that the picker has moved on from the 13:00 slot to the new one
  // before its times are set.
  await page.getByRole('tab', { name: 'Bắt đầu 17:00' }).waitFor();
  await setTimes(page, '08:00', '12:00');
  await button(page, 'Đặt khung giờ').click();
  await page.getByText('(08:00 - 12:00)').waitFor();
  await page.getByRole('radio', { name: 'Phòng khám Chuyên gia' }).click();
  await button(page, 'Chọn phòng').click();
  await day(page, 'Chủ nhật').getByRole('switch').click();

  await button(page, 'Lưu').click();
  await page.getByText('Thiết lập lịch làm việc thành công').waitFor();
  await button(page, 'OK').click();
  await goHome(page);
  await openWeek(page);
  // The morning slot was added second but must be read first: the day is ordered by start, not by
  // entry.
  assert.deepEqual(await slotsOf(page, 'Thứ hai'), ['08:00 - 12:00', '13:00 - 16:30']);
  await monday.getByRole('button', { name: 'Phòng khám Chuyên gia' }).waitFor();
  assert.deepEqual(await slotsOf(page, 'Chủ nhật'), []);
  // Switched off, Sunday shows no slots. Switched on again, it must show the same list that Monday
  // had at the start of the test.
  await day(page, 'Chủ nhật').getByRole('switch').click();
  assert.deepEqual(await slotsOf(page, 'Chủ nhật'), [first, ...others]);
});

test('too short and overlapping slots are refused', async () => {
  const page = await signIn();
  await openWeek(page);
  const slots = await slotsOf(page, 'Thứ ba');
  await button(page, 'Thêm: Thứ ba').click();
  const set = button(page, 'Đặt khung giờ');
  // From 22:00 to 22:29 is 29 minutes, one too few. The second pair lasts an hour, so nothing but
  // a clash with a slot of that Tuesday can refuse it.
  for (const [start, end, fault] of [
    ['22:00', '22:29', 'Khoảng thời gian tối thiểu là 30 phút'],
    ['20:30', '21:30', 'Khoảng thời gian không được trùng'],
  ] as const) {
    await setTimes(page, start, end);
    await page.getByRole('alert').getByText(fault).waitFor();
    assert.ok(await set.isDisabled());
  }
  // Exactly 30 minutes is accepted. The alert has to be gone first, because isEnabled looks once
  // and does not wait.
  await setTimes(page, '22:00', '22:30');
  await page.getByRole('alert').waitFor({ state: 'detached' });
  assert.ok(await set.isEnabled());
  await button(page, 'Huỷ').click();
  assert.deepEqual(await slotsOf(page, 'Thứ ba'), slots);
});

test('a failed save and a hasty way out lose nothing', async () => {
  const page = await signIn();
  await openWeek(page);
  const slots = await slotsOf(page, 'Thứ tư');
  await day(page, 'Thứ tư')
    .getByRole('button', { name: `Xoá: ${slots[0]}` })
    .click();
  // Cuts off one save before it reaches the server; the handler is used up after that request.
  await page.route('**/core/drWt', (route) => route.abort(), { times: 1 });
  await button(page, 'Lưu').click();
  await page.getByText(/^Mất kết nối, chưa rõ/).waitFor();
  // A refusal inside an answer of status 200. The made-up answer needs its own origin header, or a
  // page from another origin could not read it.
  await page.route('**/core/drWt', (route) =>
    route.fulfill({ json: { error: 'Busy' }, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await button(page, 'Lưu').click();
  await page.getByText(/^Chưa lưu được/).waitFor();
  await button(page, 'OK').click();

  await button(page, 'Quay lại').last().click();
  await button(page, 'Ở lại').click();
  // Staying keeps the unsaved edit: the first slot is still missing.
  assert.deepEqual(await slotsOf(page, 'Thứ tư'), slots.slice(1));
  await button(page, 'Quay lại').last().click();
  await button(page, 'Bỏ thay đổi').click();
  // Were the old screen still there, openWeek could take its save button for that of the new one.
  await button(page, 'Lưu').waitFor({ state: 'detached' });
  await openWeek(page);
  assert.deepEqual(await slotsOf(page, 'Thứ tư'), slots);

  // What is as it was is no change.
  for (const _ of ['off', 'on']) await day(page, 'Thứ tư').getByRole('switch').click();
  await button(page, 'Quay lại').last().click();
  await button(page, 'Lưu').waitFor({ state: 'detached' });
});

test('on a slow line a week is sent once, however the doctor hurries', async () => {
  const page = await signIn();
  await openWeek(page);
  await day(page, 'Thứ năm').getByRole('switch').click();
  // Holds the save open until the test resolves it, so that the screen can be left while the
  // request is under way.
  const answer = Promise.withResolvers<void>();
  let sent = 0;
  await page.route('**/core/drWt', async (route) => {
    sent += 1;
    await answer.promise;
    await route.continue();
  });
  await button(page, 'Lưu').dblclick();
  await page.getByRole('progressbar').waitFor();
  // Leaving asks nothing, and he hears the outcome where he is by then.
  await page.goBack();
  await button(page, 'Lưu').waitFor({ state: 'detached' });
  answer.resolve();
  await page.getByText('Thiết lập lịch làm việc thành công').waitFor();
  // Counted after the success message, so the second click of the double click has had its chance
  // to send.
  assert.equal(sent, 1);
});

test('two who change the same week keep each other’s days', async () => {
  const one = await signIn();
  const other = await signInAnew();
  const changes: [Page, string][] = [
    [one, 'Thứ sáu'],
    [other, 'Thứ bảy'],
  ];
  // Both pages load the week before either saves. The second therefore still shows Friday switched
  // on when it saves Saturday, and must not bring Friday back.
  for (const [page] of changes) await openWeek(page);
  for (const [page, name] of changes) {
    await day(page, name).getByRole('switch').click();
    await button(page, 'Lưu').click();
    await page.getByText('Thiết lập lịch làm việc thành công').waitFor();
    await button(page, 'OK').click();
  }
  await openWeek(one);
  for (const [, name] of changes)
    assert.equal(await day(one, name).getByRole('switch').isChecked(), false);
});

test('a week that could not be loaded is never offered for saving', async () => {
  const page = await signIn();
  // openWeek would wait in vain here, since a failed load shows no save button.
  await page.route('**/core/drWt/*', (route) => route.fulfill({ status: 500, json: {} }));
  await openRoute(page, 'SetupWorkingTimeSlot');
  await button(page, 'Thử lại').waitFor();
  assert.equal(await button(page, 'Lưu').count(), 0);
  // The handler has no limit, so it must go before the retry can reach the server.
  await page.unroute('**/core/drWt/*');
  await button(page, 'Thử lại').click();
  await button(page, 'Lưu').waitFor();
});
