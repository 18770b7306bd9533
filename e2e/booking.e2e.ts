/*
 * Books, moves and loses appointments in a real browser and checks what the doctor is shown. A
 * test signs in, opens the booking form with a patient and a person_diseases_id, picks a time for
 * tomorrow and presses the book button; the proof is usually a row on AppointmentScreen that
 * begins with the patient's name and the time. No time is chosen by two tests, so a new test
 * should pick one that is still unused.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type { Page } from 'playwright-core';
import { journeys } from './app.ts';
import { openRoute } from './appObjects.ts';
import { openScreen } from './openScreen.ts';
import { button, chooseDate, chooseTomorrow } from './seen.ts';

const { signIn, ask } = journeys();

const radio = (page: Page, name: string | RegExp) => page.getByRole('radio', { name });

const bookButton = (page: Page) => page.getByRole('button', { name: 'Đặt lịch', exact: true });

const hoa = { id: 20001, user_id: 3001, name: 'Nguyễn Thị Hoa', phone: '0901234567' };

/**
 * The two defaults belong together: whoever passes another person must pass that person's
 * person_diseases_id too, or the form opens with 7001.
 */
const openBooking = (page: Page, person: object = hoa, person_diseases_id = 7001) =>
  openRoute(page, 'AppointmentCreate', { person_diseases_id, person });

/**
 * The text is awaited before the click, so an unexpected alert fails the test instead of being
 * dismissed. The alert must have a single button, as Playwright refuses to click a locator that
 * matches several.
 */
const answerAlert = async (page: Page, text: string | RegExp) => {
  const alert = page.getByRole('alertdialog');
  await alert.getByText(text).waitFor();
  await alert.getByRole('button').click();
};

test('a doctor books an online visit and moves it to another time', async () => {
  const page = await signIn();
  await openBooking(page);
  await button(page, /^Chọn loại hình dịch vụ/).click();
  await radio(page, 'Khám bệnh trực tuyến').click();
  await chooseTomorrow(page, '07:00');
  await page.getByText('150.000 VNĐ').waitFor();
  await bookButton(page).click();
  await page.getByText('Đặt lịch hẹn thành công').waitFor();

  await openRoute(page, 'AppointmentScreen');
  await button(page, /^Nguyễn Thị Hoa 07:00/)
    .last()
    .click();
  await button(page, 'Tham gia cuộc gọi').waitFor();
  // The params of the screen now open go to the edit route, so the same appointment is edited
  // without the test knowing its id.
  const { params } = await openScreen(page);

  await openRoute(page, 'AppointmentEditScreen', params);
  await chooseTomorrow(page, '11:30');
  await button(page, 'Thêm ghi chú').click();
  await page.getByLabel('Ghi chú').fill('Mang theo kết quả xét nghiệm');
  await page.getByLabel('Thanh toán').fill('200000');
  await button(page, 'Tạo lịch').click();
  await answerAlert(page, 'Cập nhật lịch hẹn thành công!');
  await page.getByText('Mang theo kết quả xét nghiệm').waitFor();
  // The 200000 typed above comes back with a dot between the thousands. It differs from the
  // 150.000 shown at booking, so the old price can't satisfy this wait.
  await page.getByText('200.000 VNĐ').waitFor();
  await page.getByText(/^11:30 - /).waitFor();
});

test('a time that was taken meanwhile is replaced without typing anything again', async () => {
  const [page, other] = await Promise.all([signIn(), signIn()]);
  // Both phones choose 08:00 before either books, so the choice on the first one is out of date by
  // the time it is sent.
  for (const phone of [page, other]) {
    await openBooking(phone);
    await chooseTomorrow(phone, '08:00');
  }
  await bookButton(other).click();
  await other.getByText('Đặt lịch hẹn thành công').waitFor();

  // The note is written once, before the refusal. Finding it in the appointment at the end shows
  // that the form kept it.
  await page.getByLabel('Ghi chú').fill('Nhịn ăn sáng');
  await bookButton(page).click();
  await answerAlert(page, /không còn trống/);
  await radio(page, /^07:30/).click();
  await radio(page, /^08:00/).waitFor({ state: 'detached' });
  await bookButton(page).click();
  await page.getByText('Đặt lịch hẹn thành công').waitFor();
  await openRoute(page, 'AppointmentScreen');
  await button(page, /^Nguyễn Thị Hoa 07:30/)
    .last()
    .click();
  await page.getByText('Nhịn ăn sáng').waitFor();
});

const bookUnanswered = async (page: Page, time: string) => {
  await openBooking(page);
  await chooseTomorrow(page, time);
  // The request is passed on to the server and only its answer is thrown away, so the app sees a
  // failure although the booking may exist. With times: 1 the next press goes through untouched.
  await page.route(
    '**/api/doctor/appts',
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await bookButton(page).click();
  await page.getByText(/chưa rõ lịch hẹn đã được đặt hay chưa/).waitFor();
};

test('a booking whose answer got lost on the way is found again, not made twice', async () => {
  const page = await signIn();
  await bookUnanswered(page, '12:30');
  await bookButton(page).click();
  await page.getByText('Đặt lịch hẹn thành công').waitFor();
  await openRoute(page, 'AppointmentScreen');
  // Without .last(), two rows for 12:30 would make this wait fail.
  await button(page, /^Nguyễn Thị Hoa 12:30/).waitFor();
});

test('a booking whose answer got lost on the way moves to the time chosen next', async () => {
  const page = await signIn();
  await bookUnanswered(page, '14:30');
  await page.getByLabel('Ghi chú').fill('Nhịn ăn từ 22 giờ');
  await radio(page, /^15:00/).click();
  await bookButton(page).click();
  await page.getByText('Đặt lịch hẹn thành công').waitFor();
  await openRoute(page, 'AppointmentScreen');
  const moved = button(page, /^Nguyễn Thị Hoa 15:00/);
  await moved.waitFor();
  // count() looks once and doesn't wait. Before the 15:00 row has appeared it would give 0 for a
  // list that is still empty.
  assert.equal(await button(page, /^Nguyễn Thị Hoa 14:30/).count(), 0);
  await moved.click();
  await page.getByText('Nhịn ăn từ 22 giờ').waitFor();
});

test("a late refusal names its patient on another one's form", async () => {
  const page = await signIn();
  await openBooking(page);
  await chooseTomorrow(page, '13:30');
  // Holds the refusal back until the form of the second patient is open and filled in.
  const gone = Promise.withResolvers<void>();
  await page.route('**/api/doctor/appts', async (route) => {
    await gone.promise;
    // Answered here without asking the server, so 13:30 isn't really booked.
    await route.fulfill({ status: 409, json: { code: 409, message: 'Taken' } });
  });
  await bookButton(page).click();

  const tai = { id: 20002, user_id: null, name: 'Võ Văn Tài', phone: '0907654321' };
  await openRoute(page, 'AppointmentCreate', { person_diseases_id: 7002, person: tai });
  await chooseTomorrow(page, '09:30');
  gone.resolve();
  await page.getByRole('alertdialog', { name: 'Đặt lịch: Nguyễn Thị Hoa' }).waitFor();
  await answerAlert(page, /^Taken\s+Chưa lưu được/);
  // One radio must both begin with 09:30 and be checked: the refusal for the first patient leaves
  // the choice made for the second alone.
  await radio(page, /^09:30/)
    .and(page.getByRole('radio', { checked: true }))
    .waitFor();
});

test('a new patient can be booked for at once', async () => {
  const page = await signIn();
  await openRoute(page, 'PatientAddScreen');
  await page.getByLabel('Họ và Tên').fill('Lý Thị Mơ');
  await radio(page, 'Nữ').click();
  await button(page, /^Ngày sinh/).click();
  await chooseDate(page, '05', '03', '1968');
  await button(page, 'Xong').click();
  await button(page, 'Ngày sinh: 05 - 03 - 1968').waitFor();
  // Without its leading 0 the number is refused; the same digits after a 0 are accepted below.
  await page.getByLabel('Số điện thoại').fill('912345678');
  await button(page, 'Thêm mới bệnh nhân').click();
  await answerAlert(page, 'Không tồn tại số điện thoại này');

  await page.getByLabel('Số điện thoại').fill('0912345678');
  // Listening starts before the click, as an answer that came earlier would be missed.
  const reply = page.waitForResponse('**/patients/persons');
  await button(page, 'Thêm mới bệnh nhân').click();
  await page.getByText('Thêm mới bệnh nhân Lý Thị Mơ thành công').waitFor();

  const { data: person } = await (await reply).json();
  const team = { main_doctors: [], follow_doctors: [], supporter_doctors: [] };
  const entries = { person_id: person.id, clinic_id: 301, ...team };
  // The booking needs the id of a person-disease entry, which is created here from the id in the
  // intercepted answer.
  await openBooking(page, person, (await ask('api/go/person-disease', entries)).id);
  await chooseTomorrow(page, '08:30');
  await bookButton(page).click();
  await openRoute(page, 'AppointmentScreen');
  await button(page, /^Lý Thị Mơ 08:30/).waitFor();
});
