/*
 * Two journeys through a doctor's calendar: booking a visit for a patient and finding it in his
 * day, and putting a case meeting into an iPhone's own calendar.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import { journeys } from '../e2e/app.ts';
import { phones } from './phones.ts';

const { address } = journeys();
const { signIn } = phones(address);

const hoa = { id: 20001, user_id: 3001, name: 'Nguyễn Thị Hoa', phone: '0901234567' };

test('a doctor looks through his day, books a visit and finds it again', async () => {
  const phone = await signIn();
  phone.openRoute('AppointmentCreate', { person_diseases_id: 7001, person: hoa });
  await phone.press(/^Chọn loại hình dịch vụ/);
  await phone.press(/^Khám bệnh trực tuyến/);
  const date = new Date();
  // Tomorrow, so that 07:00 is still ahead at whatever hour the test runs. `setDate` rolls over:
  // 31 March gives 1 April, and the picker, which opens on March, must then be turned one month
  // on.
  date.setDate(date.getDate() + 1);
  await phone.sees(/Tháng \d/);
  if (date.getDate() === 1) await phone.press(/^Tháng sau/);
  // The blanks around the date keep ` 1 Tháng 4 ` from matching the 11th or the 21st.
  await phone.press(new RegExp(` ${date.getDate()} Tháng ${date.getMonth() + 1} `));
  await phone.press(/^07:00/);
  await phone.sees('150.000 VNĐ');
  await phone.press(/^Đặt lịch$/);
  await phone.sees('Đặt lịch hẹn thành công');

  phone.openRoute('AppointmentScreen');
  await phone.press(/^Nguyễn Thị Hoa 07:00/);
  await phone.sees('Tham gia cuộc gọi');
  await phone.goBack();
  await phone.goBack();
  await phone.sees('Xin chào');
  assert.equal(phone.route?.name, 'WorkspaceScreen');
});

test('a case meeting goes into the calendar of an iPhone that lets the app read none', async () => {
  const phone = await signIn('doctor@zeva.test', 'ios');
  // Reading is now denied, while a request only to add events is still granted.
  phone.handset.hidesCalendar = true;
  phone.openRoute('DisciplinaryDetailScreen', { item: { id: 9001 } });
  await phone.press(/^Thêm vào lịch/);
  await phone.press(/^(OK|Đồng ý|Xác nhận)/);
  await phone.until(() => phone.handset.calendar.length === 1);
});
