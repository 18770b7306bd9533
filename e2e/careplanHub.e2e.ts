/*
 * Follows a doctor through the page of one care plan: its tabs, documents, call and booking, its
 * history, its behaviour on a broken line, and the way back from it. The tests start in openPlan,
 * which goes through the list, so the page has the list's knowledge of the plan before its own
 * request is answered. Two tests make requests to PLAN fail and later lift that failure; the retry
 * button is pressed only after the lifting, since it could not succeed before.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from './app.ts';
import { opens } from './openScreen.ts';
import { button, tab, text } from './seen.ts';

const { signIn, control } = journeys();

const PLAN = 'api/doctor/person-diseases/7001';

/** From the list into the sample patient's first plan. */
const openPlan = async () => {
  // The microphone is granted at sign-in because the call in the first test would otherwise wait
  // for a permission prompt.
  const page = await signIn('doctor@zeva.test', { permissions: ['microphone'] });
  await tab(page, 'HSSK').click();
  await button(page, /Nguyễn Thị Hoa.*Đái tháo đường típ 2/).click();
  await text(page, 'Phát hiện 6 năm trước').waitFor();
  return page;
};

test('a doctor looks through a plan, opens a document and calls the patient', async () => {
  const page = await openPlan();
  // The wheel acts on whatever lies under the pointer, so the pointer is moved onto the page
  // first.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 350);
  await tab(page, 'Người liên hệ').click();
  await text(page, 'Phạm Văn Hùng (Chồng)').waitFor();
  // With wide letters it lies half beyond the edge, and a click would scroll the page, too.
  await tab(page, 'Tin nhắn').scrollIntoViewIfNeeded();
  const place = await tab(page, 'Tin nhắn').boundingBox();
  await tab(page, 'Tin nhắn').click();
  await button(page, /Đường huyết buổi sáng cao/).waitFor();
  // Only the vertical place is compared: choosing a tab may move the row of tabs sideways, but the
  // page that was scrolled by 350 must not jump up or down.
  assert.equal((await tab(page, 'Tin nhắn').boundingBox())?.y, place?.y);

  await tab(page, 'Tài liệu khác').click();
  await button(page, /^Hình ảnh/).click();
  await button(page, /^X-quang ngực thẳng\.png/).waitFor();
  await page.goBack();
  await tab(page, 'Tài liệu gốc').click();
  await button(page, /^X-quang ngực thẳng\.png/).click();
  await page.getByRole('img', { name: 'X-quang ngực thẳng.png' }).waitFor();
  await page.goBack();
  // Coming back from the picture has to restore the tab it was opened from, not the first one.
  assert.equal(await tab(page, 'Tài liệu gốc').getAttribute('aria-selected'), 'true');

  await button(page, 'Voice Call').click();
  await page.getByRole('dialog', { name: 'Nguyễn Thị Hoa' }).getByRole('timer').waitFor();
  await button(page, 'Kết thúc').click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });

  await button(page, 'Đặt lịch').click();
  const { person_diseases_id } = await opens(page, 'AppointmentCreate');
  assert.equal(person_diseases_id, 7001);
  await text(page, 'Nguyễn Thị Hoa').first().waitFor();
});

test('what a plan said before a change stays readable', async () => {
  const page = await openPlan();
  await button(page, 'Cập nhật').click();
  await page.getByLabel('Tình trạng hiện tại').fill('HbA1c 6,9 %, ổn định.');
  // The line breaks as soon as the change is saved.
  await page.route('**/api/go/person-disease', async (request) => {
    // The failure is set before the save is let through. The save has another path and still
    // succeeds, while reading the plan again fails, so the page has to show the new text from what
    // it sent itself.
    await control('fail', { path: PLAN, status: 0 });
    await request.continue();
  });
  await button(page, 'Cập nhật').last().click();
  await text(page, 'HbA1c 6,9 %, ổn định.').waitFor();
  await text(page, /có thể đã cũ/).waitFor();
  assert.equal(await text(page, 'HbA1c 8,1 %').count(), 0);
  // Until then the app tries again by itself.
  await button(page, 'Thử lại').waitFor();
  // Without a status the same call ends the failure, and the retry below can get through.
  await control('fail', { path: PLAN });

  await button(page, 'Thử lại').click();
  await button(page, 'Lịch sử').click();
  // Matches entries of the history by day and time. The first entry holds the new value and the
  // second the one before the change.
  const days = button(page, /^\d\d tháng \d+, \d{4}\s*\d\d:\d\d$/);
  await days.first().click();
  await text(page, 'HbA1c 6,9 %, ổn định.').waitFor();
  await page.goBack();
  await days.nth(1).click();
  await text(page, 'HbA1c 8,1 %').waitFor();
  await text(page, /^\d\d:\d\d \d\d\/\d\d\/\d{4} • Nguyễn Thị Hoa$/).waitFor();
  // A former state can be read but not changed, so it offers no update button.
  assert.equal(await button(page, 'Cập nhật').count(), 0);
});

test('what the list knows of a plan stays readable on a bad line', async () => {
  await control('fail', { path: PLAN, status: 0 });
  const page = await openPlan();
  await text(page, /có thể đã cũ/).waitFor();
  await text(page, 'Phát hiện 6 năm trước').waitFor();
  // While the plan comes only from the list, editing is not offered. The button appears once the
  // retry has brought the plan itself.
  assert.equal(await button(page, 'Cập nhật').count(), 0);
  await control('fail', { path: PLAN });
  await button(page, 'Thử lại').click();
  await button(page, 'Cập nhật').waitFor();
});

test('the way back from a plan leads to the patient from whose page it was opened', async () => {
  const page = await openPlan();
  await button(page, /^Nguyễn Thị Hoa/).click();
  await button(page, 'Chi tiết').first().click();
  await text(page, 'Phát hiện 6 năm trước').waitFor();
  // The plan now lies twice in the history with the patient between, so the first step back must
  // reach the patient and the second the plan opened at the start.
  await page.goBack();
  await opens(page, 'PatientDetailScreen');
  await page.goBack();
  await opens(page, 'CareplanParticipatingDetail');
});
