/*
 * Takes patients through a hospital ward: finding a free bed, booking, notes, a move and the
 * discharge. openWard leads to the ward, findBedFor from there to the free beds for one patient,
 * and the tests go on from these. They share one sandbox and change its data: the first gives its
 * bed back, while the second leaves 402-1 occupied. A new test should choose beds and patients
 * that the others don't count on.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys, signInOn, until } from './app.ts';
import { opens } from './openScreen.ts';
import { button, tab, text } from './seen.ts';

const { signIn, control } = journeys();

/**
 * Without an email address signIn takes its default doctor. The text waited for shows that the
 * ward has loaded.
 */
const openWard = async (email?: string) => {
  const page = await signIn(email);
  await button(page, /Giường còn trống/).click();
  await text(page, 'Lịch đã xếp:').waitFor();
  return page;
};

/**
 * Leaves out beds that are in the page but hidden, which would make the name ambiguous.
 */
const freeBed = (page: Page, name: RegExp) =>
  page.getByRole('radio', { name }).filter({ visible: true });

/** From the ward to the beds that are free for a patient. */
const findBedFor = async (page: Page, patient: string) => {
  await button(page, 'Tạo lịch xếp giường').click();
  await page.getByLabel('Nhập tên bệnh nhân, mã bệnh án').fill(patient);
  // Until the search begins, everybody is listed, and the patient would move away under the finger.
  await until(async () => (await button(page, /^Họ và tên/).count()) === 1);
  // The name goes into the pattern as it is, so it must not contain characters with a meaning
  // there, such as brackets.
  await button(page, new RegExp(patient)).click();
  await text(page, /^Giường còn trống \(\d+\)$/).waitFor();
};

const choose = async (page: Page, action: string) => {
  await button(page, /^Tuỳ chọn/).click();
  await button(page, action).click();
};

test('a patient gets a bed, a note and another bed, and goes home', async () => {
  const page = await openWard();
  await page.getByRole('tab', { name: 'Sắp ra viện' }).click();
  await button(page, /Dương Văn Tư.*Quá giờ/).waitFor({ state: 'attached' });
  await page.getByRole('tab', { name: 'Tất cả' }).click();
  await findBedFor(page, 'Trần Văn Minh');
  await freeBed(page, /^304-1/).click();
  // A double tap has to book the bed just once and do no harm on the screen that follows.
  await button(page, 'Chọn').dblclick();
  await text(page, '304-1 - Phòng 304').waitFor();
  await text(page, /^4 giờ$/).waitFor();

  await button(page, 'Tạo ghi chú').click();
  const note = page.getByLabel('Nội dung cần lưu ý hoặc thông tin quan trọng về bệnh nhân');
  await note.fill('Đo huyết áp mỗi 4 giờ');
  // Neither a hasty tap nor the server loses a note.
  await button(page, 'Hủy').click();
  await button(page, 'Ở lại').click();
  await control('next-answer', { path: 'emr_notes/create', status: 500 });
  await button(page, 'Lưu').click();
  await button(page, 'OK').click();
  // Unlike next-answer, this stays in force until the call without a status below lifts it.
  await control('fail', { path: 'emr_notes/create', status: 0 });
  await button(page, 'Lưu').click();
  await text(page, 'Mất kết nối, chưa rõ đã lưu hay chưa.').waitFor();
  await control('fail', { path: 'emr_notes/create' });
  // The text is never typed again: it has to survive the cancelled closing, the error and the lost
  // connection.
  await button(page, 'Lưu').click();
  await note.waitFor({ state: 'detached' });
  await text(page, 'Đo huyết áp mỗi 4 giờ').waitFor();

  await choose(page, 'Chuyển giường');
  await freeBed(page, /^305-1/).click();
  await button(page, 'Chọn').click();
  await text(page, '305-1 - Phòng 305').waitFor();
  await text(page, 'Chuyển từ giường 304-1').waitFor();
  await button(page, 'Lịch sử').click();
  // The note was written while the patient lay in 304-1, and has to move with him to 305-1.
  await text(page, 'Đo huyết áp mỗi 4 giờ').waitFor();

  await button(page, 'Ra viện').click();
  await button(page, 'Xác nhận ra viện').click();
  // After the discharge there is nothing left to choose for this stay, so the menu goes away.
  await button(page, /^Tuỳ chọn/).waitFor({ state: 'detached' });
  await page.goBack();
  await opens(page, 'RoomBedScreen');
  await text(page, /^14$/).waitFor();
});

test('of two doctors who choose the same bed one gets it, and the other keeps his times', async () => {
  const [first, second] = await Promise.all([openWard(), openWard('hospital@zeva.test')]);
  // Both lists have to be loaded before either doctor books, so that both still offer 402-1.
  await Promise.all([findBedFor(first, 'Đặng Thu Thảo'), findBedFor(second, 'Lê Thị Lan')]);
  for (const page of [first, second]) await freeBed(page, /^402-1/).click();
  await button(first, 'Chọn').click();
  // The first booking must be complete before the second doctor presses, or it would be open who
  // wins.
  await text(first, '402-1 - Phòng 402').waitFor();

  // Matches the buttons for hour and day, in and out. The locator searches anew at each use, so it
  // serves before and after the refusal.
  const times = button(second, /^Chọn (giờ|ngày) (vào|ra): /);
  const chosen = await times.allTextContents();
  await button(second, 'Chọn').click();
  await text(second, 'Giường không khả dụng!').waitFor();
  await button(second, 'OK').click();
  await freeBed(second, /^402-1/).waitFor({ state: 'detached' });
  assert.deepEqual(await times.allTextContents(), chosen);
  // The chosen bed has left the list, so nothing is selected and there is nothing to confirm.
  assert.equal(await button(second, 'Chọn').count(), 0);

  // The patient who has a bed gets no second one.
  await second.goBack();
  await second.getByLabel('Nhập tên bệnh nhân, mã bệnh án').fill('Đặng Thu Thảo');
  await button(second, /Đặng Thu Thảo/).click();
  await freeBed(second, /^402-2/).click();
  await button(second, 'Chọn').click();
  await text(second, 'Bệnh nhân đã đăng ký lịch giường 402-1 - Phòng 402').waitFor();
});

test('the ward shows its beds, and who has one this week', async () => {
  const page = await openWard();
  await tab(page, 'Giường bệnh').click();
  await button(page, /^305-2/).click();
  await text(page, 'Giường thường').waitFor();
  // The patient can be listed more than once for this bed; any entry leads to a stay, and the
  // first will do.
  await button(page, /^Nguyễn Thị Hoa/)
    .first()
    .click();
  await text(page, '305-2 - Phòng 305').waitFor();
  await button(page, 'Lịch sử').click();
  await text(page, 'Dị ứng penicillin. Thay băng bàn chân phải mỗi sáng.').waitFor();
});

test('a note that is being written outlives the session', async () => {
  const page = await openWard();
  // Used before the session ends and again after the new sign-in. Both times it has to start from
  // the ward, and it types nothing itself.
  const openNote = async () => {
    await tab(page, 'Giường bệnh').click();
    await button(page, /^305-2/).click();
    await button(page, /^Nguyễn Thị Hoa/)
      .first()
      .click();
    await button(page, 'Tạo ghi chú').click();
    return page.getByLabel('Nội dung cần lưu ý hoặc thông tin quan trọng về bệnh nhân');
  };
  await (await openNote()).fill('Thay băng lúc 20 giờ');
  await control('expire-session', { email: 'doctor@zeva.test' });
  // Filtered by its text, since saving could bring up another alert.
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Hết phiên làm việc' });
  // Another request may hear of it first, and the sheet is gone before it can be pressed.
  await button(page, 'Lưu')
    .click({ timeout: 3000 })
    .catch(() => {});
  await alert.getByRole('button').click();
  await signInOn(page, 'doctor@zeva.test');
  // Signing in doesn't lead back to the ward, so it is opened again before openNote can start.
  await button(page, /Giường còn trống/).click();
  // openNote leaves the field as it finds it, so this text can only be the draft from before.
  assert.equal(await (await openNote()).inputValue(), 'Thay băng lúc 20 giờ');
});
