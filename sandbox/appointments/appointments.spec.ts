import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  Appointment,
  AppointmentTimeSlot,
  UpcomingAppointment,
} from '../../src/api/records/appointments.ts';
import type { HomeStatistic } from '../../src/api/records/workspaces.ts';
import { at, day, MINUTE } from '../clock.ts';
import { accountOfDoctor } from '../doctors/accounts.ts';
import { wallTime } from '../hospitalClock.ts';
import type { Call, Handler } from '../router.ts';
import { testServer } from '../testServer.ts';
import { openRoom } from '../videoRooms/OpenRoom.ts';
import { findRole } from '../videoRooms/roles.ts';
import { roomCallOf } from '../videoRooms/rooms.ts';
import { appointments, upcomingOf } from './appointments.ts';
import { appointmentRequests } from './requests.ts';
import './samples.ts';

const { signIn } = testServer();

type Doctor = Awaited<ReturnType<typeof signIn>>;

const PLAN = { person_id: 20001, person_diseases_id: 7001 };

const slotsOf = async ({ get }: Doctor, room: number, date: string) => {
  const { body } = await get(`api/auth/v1/timeslots/${room}?doctor_id=501&date=${date}`);
  return body.data as AppointmentTimeSlot[];
};

const book = ({ post }: Doctor, slot: AppointmentTimeSlot, method: 1 | 2, plan = PLAN) =>
  post('api/doctor/appts', {
    ...plan,
    clinic_id: 301,
    cr_id: 901,
    doctor_id: 501,
    method,
    note: '',
    start_time: slot.start_time,
    end_time: slot.end_time,
    price: slot.price ?? 0,
    slot_price: slot.price,
    slot_duration: 30,
  });

const hours = (slots: AppointmentTimeSlot[]) =>
  slots.map(({ start_time }) => start_time.slice(11, 16));

test('a slot is given once, and a moved appointment frees the one it had', async () => {
  const doctor = await signIn();
  const date = day(at(50));
  const free = await slotsOf(doctor, 901, date);
  assert.equal(free.length, 20);
  assert.equal((await slotsOf(doctor, 904, date)).length, 0);

  const [first, second] = free as [AppointmentTimeSlot, AppointmentTimeSlot];
  const answers = await Promise.all([book(doctor, first, 1), book(doctor, first, 1)]);
  assert.deepEqual(answers.map(({ status }) => status).sort(), [200, 409]);
  assert.deepEqual(hours(await slotsOf(doctor, 901, date)), hours(free).slice(1));

  const booked: Appointment = answers.find(({ status }) => status === 200)?.body.data;
  const onDay = (hour: string, minute: string) =>
    `${hour}:${minute} ${date.split('-').reverse().join('/')}`;
  const move = (slot: AppointmentTimeSlot) =>
    doctor.post(`api/doctor/appointments/${booked.id}`, {
      appt_time: onDay(slot.start_hour_full, slot.start_minute),
      appt_time_end: onDay(slot.end_hour_full, slot.end_minute),
      note: 'Đổi giờ',
    });
  const moved: Appointment = (await move(second)).body.data;
  assert.equal(moved.start_time, second.start_time);
  assert.equal(moved.appt_time_end, second.end_time);
  assert.ok(hours(await slotsOf(doctor, 901, date)).includes('07:00'));
  assert.equal((await book(doctor, second, 1)).status, 409);

  assert.equal((await doctor.post(`api/doctor/appointments/${booked.id}/delete`)).status, 200);
  assert.equal((await slotsOf(doctor, 901, date)).length, 20);
});

test('a visit leads to a care plan of the patient’s family, never to a stranger’s', async () => {
  const doctor = await signIn();
  const [slot] = await slotsOf(doctor, 901, day(at(52)));
  const statusWith = async (person_id: number, person_diseases_id: number) =>
    (await book(doctor, slot as AppointmentTimeSlot, 1, { person_id, person_diseases_id })).status;
  assert.equal(await statusWith(20001, 7021), 422);
  assert.equal(await statusWith(20029, 7001), 200);
});

test('today offers nothing that has begun, and yesterday nothing', async () => {
  const doctor = await signIn();
  const now = new Date();
  for (const { start_time } of await slotsOf(doctor, 901, day(now)))
    assert.ok(new Date(start_time) > now);
  assert.equal((await slotsOf(doctor, 901, day(at(-1)))).length, 0);
});

test('an online appointment is paid in steps that never go back', async () => {
  const doctor = await signIn();
  const [slot] = await slotsOf(doctor, 901, day(at(51)));
  const booked = await book(doctor, { ...(slot as AppointmentTimeSlot), price: -5 }, 2);
  const { id, invoice }: Appointment = booked.body.data;
  assert.deepEqual([invoice?.status, invoice?.price], [1, slot?.price]);
  const path = `api/doctor/invoices/${invoice?.id}`;
  const detail = async (): Promise<Appointment> =>
    (await doctor.get(`api/v2/doctor/appointments/${id}`)).body.data;

  assert.equal((await doctor.post(path, { price: '200000' })).status, 200);
  assert.equal((await detail()).invoice?.price, 200_000);
  assert.equal((await doctor.get(`api/invoices/${invoice?.id}?token=guess`)).status, 403);

  assert.equal((await doctor.post('sandbox/pay-invoice', { appointment: id })).status, 204);
  const sent = (await detail()).invoice;
  assert.equal(sent?.status, 2);
  assert.ok(sent?.verify_photo);
  assert.equal((await doctor.post(path, { price: '1' })).status, 422);

  assert.equal((await doctor.post(`${path}/status`, { status: 'accept' })).status, 200);
  const paid = await detail();
  assert.deepEqual([paid.status, paid.invoice?.status], [2, 3]);
  assert.equal((await doctor.post(`${path}/notify-unpaid`)).status, 422);

  assert.equal((await doctor.post(`api/doctor/appointments/${id}/delete`)).status, 200);
  const kept = await doctor.get(`api/invoices/${invoice?.id}?token=${paid.invoice?.token}`);
  assert.equal(kept.body.data.status, 3, 'nothing tells that he has paid');
});

test('nobody pays more for a visit than was agreed before it', async () => {
  const { get, post } = await signIn();
  const invoice = async () =>
    ((await get('api/v2/doctor/appointments/6015')).body.data as Appointment).invoice;
  const agreed = await invoice();
  assert.equal(agreed?.status, 1);
  assert.equal((await post(`api/doctor/invoices/${agreed?.id}`, { price: '900000' })).status, 422);
  assert.deepEqual(await invoice(), agreed);
});

test('a finished visit leaves the list and the home together', async () => {
  const doctor = await signIn();
  const upcoming = async (): Promise<UpcomingAppointment[]> =>
    (await doctor.get('api/go/core/doctor/appointment/upcoming/501?limit=500&page=1')).body.data;
  const count = async () =>
    (await doctor.get('api/go/core/doctor/statistic/501')).body.data.apptCountUpcoming;

  const [next] = await upcoming();
  const before = await count();
  const { appt_patient_visit }: Appointment = (
    await doctor.get(`api/v2/doctor/appointments/${next?.id}`)
  ).body.data;
  const path = `api/doctor/patient-visits/${appt_patient_visit?.id}`;
  const visit = (await doctor.get(path)).body.data;
  const other = await signIn('lan.pham');
  assert.equal((await other.post(path, { ...visit, status: 5 })).status, 403);
  assert.equal((await doctor.post(path, { ...visit, status: 5 })).status, 200);
  assert.ok(!(await upcoming()).some(({ id }) => id === next?.id));
  const later = (await upcoming()).at(-1);
  const early = await doctor.post(`api/doctor/patient-visits/${Number(later?.id) + 100_000}`, {
    status: 5,
  });
  assert.equal(early.status, 409, 'its patient would come in vain');
  const day = `05/01/${new Date().getFullYear() + 1}`;
  const times = { appt_time: `08:00 ${day}`, appt_time_end: `08:30 ${day}` };
  const moved = await doctor.post(`api/doctor/appointments/${next?.id}`, times);
  assert.equal(moved.body.message, 'It is over');
  assert.equal(await count(), before - 1);
});

test('who is late finds the visit on his home until it has ended', async () => {
  const doctor = await signIn();
  const shownAt = async (time: Date) => {
    const dateTime = wallTime(time).slice(0, 16).replaceAll('-', '/');
    const { body } = await doctor.get(`api/go/core/doctor/statistic/501?dateTime=${dateTime}`);
    return (body.data as HomeStatistic).previewAppt?.[0];
  };
  const visit = await shownAt(new Date());
  const after = (minutes: number) =>
    new Date(new Date(visit?.start_time ?? '').getTime() + minutes * MINUTE);
  assert.equal((await shownAt(after(20)))?.id, visit?.id);
  assert.notEqual((await shownAt(after(30)))?.id, visit?.id);
});

test('a doctor who is an hour late still finds the patient who waits in the video room', () => {
  const visit = appointments.rows.find(
    ({ id, visitStatus }) => visitStatus === 1 && roomCallOf(id),
  );
  const role = findRole('patient');
  assert.ok(visit && role);
  const isShown = () =>
    upcomingOf(visit.doctorId, new Date(visit.end.getTime() + 30 * MINUTE)).includes(visit);
  assert.equal(isShown(), false);
  const room = openRoom(roomCallOf(visit.id)?.room100ms_id ?? '');
  const place = room.enter({ name: 'Hoa', role, tell() {}, cutLine() {} });
  assert.equal(isShown(), true);
  room.remove(place);
  assert.equal(isShown(), false);
});

test('a visit for which the patient has waited in vain can’t be made undone', () => {
  const visit = appointments.rows.find(({ visitStatus }) => visitStatus === 1);
  assert.ok(visit);
  visit.start = new Date(Date.now() - MINUTE);
  const account = accountOfDoctor(visit.doctorId);
  const body = { appt_time: '08:00 05/01/2027', appt_time_end: '08:30 05/01/2027' };
  const call = { account, body, params: { id: String(visit.id) } } as unknown as Call;
  for (const path of ['', '/delete']) {
    const request = appointmentRequests[`POST api/doctor/appointments/:id${path}`] as Handler;
    assert.throws(() => request(call), { status: 409, body: { message: 'It is over' } });
  }
});

test('whoever hears of a cancelled visit knows which one, though others are called like its patient', async () => {
  const { get, post } = await signIn();
  const visit: Appointment = (await get('api/v2/doctor/appointments/6005')).body.data;
  await post('sandbox/move-visit', { appointment: '6005' });
  const { body } = await get('api/doctor/notifications');
  const [newest] = body.data.data;
  assert.match(
    newest.data.body,
    new RegExp(`^${visit.person?.name} .* ${visit.start_time.slice(11, 16)} `),
  );
});
