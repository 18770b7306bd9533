/*
 * Puts a signed-in doctor in front of an open sheet, lets a tapped notice bring another screen
 * forward, and then goes back to see whether the sheet was kept. Both tests need that order: the
 * notice has to come while the sheet is still open, and what was entered or asked is checked only
 * after the way back.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { opens } from './openScreen.ts';
import { button, goBack, tab } from './seen.ts';

const { signIn, control } = journeys();

const email = 'doctor@zeva.test';

/** The doctor taps a notice in the phone's own list. */
const tapNotice = (data: object) =>
  control('push', { email, how: 'opened', message: { notification: { title: 'ZEVA' }, data } });

test('what a doctor enters for a patient waits while he looks at another one', async () => {
  const page = await signIn(email);
  await openRoute(page, 'VitalSigns', { person_diseases_id: 7001 });
  await button(page, 'Thêm: Huyết áp').click();
  const fields = page.getByRole('dialog').getByRole('textbox').filter({ visible: true });
  await fields.nth(0).fill('165');
  await fields.nth(1).fill('95');
  await tapNotice({ class: 'CarePlanHasNewSymptomNotify', person_diseases_id: '7003' });
  await opens(page, 'CareplanParticipatingDetail', { person_diseases_id: '7003', tab: 2 });
  // An element that is gone counts as hidden too, so this line only shows that the sheet no longer
  // covers the new screen. That it was kept is shown by the two values read after going back.
  await button(page, 'Lưu').waitFor({ state: 'hidden' });

  await goBack(page);
  assert.equal(await fields.nth(0).inputValue(), '165');
  assert.equal(await fields.nth(1).inputValue(), '95');
  // The wait begins before the click, so that a request sent at once isn't missed. The address
  // must name 20001, whatever the notice for 7003 has opened in between.
  const saving = page.waitForRequest((request) => request.method() === 'POST');
  await button(page, 'Lưu').click();
  assert.match((await saving).url(), /20001/);
});

test('the question whether to cancel a stay stays with the patient', async () => {
  const page = await signIn(email);
  await button(page, /Giường còn trống/).click();
  await tab(page, 'Giường bệnh').click();
  await button(page, /^305-2/).click();
  await button(page, /^Nguyễn Thị Hoa/)
    .first()
    .click();
  // A menu closes at once, also while it is still opening, and nothing below it.
  const cancel = button(page, 'Hủy lịch xếp giường');
  // Each round waits until the entry is detached, so the next press on the menu button starts from
  // a closed menu.
  for (const close of [() => page.keyboard.press('Escape'), () => page.goBack()]) {
    await button(page, /^Tuỳ chọn/).click();
    await cancel.waitFor();
    await close();
    await cancel.waitFor({ state: 'detached' });
  }
  await button(page, /^Tuỳ chọn/).click();
  await cancel.click();
  await button(page, 'Xác nhận hủy').waitFor();
  await tapNotice({ class: 'NewAppointmentPatientNotify', appt_id: '6003' });
  await opens(page, 'TelemedicineDetailScreen', { id: '6003' });
  await button(page, 'Xác nhận hủy').waitFor({ state: 'hidden' });
  // The browser's own way back leaves the screen in front, not the sheet below it.
  await page.goBack();
  await button(page, 'Xác nhận hủy').waitFor();
  await button(page, 'Đóng').last().press('Enter');
  // Detached asks for more than the hidden above: the question must have left the page, not just
  // be covered.
  await button(page, 'Xác nhận hủy').waitFor({ state: 'detached' });
});
