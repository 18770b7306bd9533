/*
 * Checks the rules for beds and stays by sending requests as signed-in doctors and comparing the
 * answers of different paths with each other. The helpers at the top build paths and bodies around
 * one span of time, so that a bed listed as free can be booked for just those hours. The counting
 * test only reads and comes first; each later test that books or discharges uses patients of its
 * own. One test has a second server that is given a time shortly before midnight.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';
import type {
  FreeBed,
  GridBed,
  ReservationNote,
  ReservationPatient,
  ReservationRow,
} from '../../src/api/records/beds.ts';
import { dayAfter, halfHour, onDay, wallTime } from '../hospitalClock.ts';
import { testServer } from '../testServer.ts';

const { send, signIn } = testServer();
type Doctor = Awaited<ReturnType<typeof signIn>>;

const WARD = 301;
const day = (days: number) => wallTime(onDay(days, '12:00')).slice(0, 10);
/**
 * Cuts off the seconds and puts a space for the T: 2031-04-09T08:30:00 becomes 2031-04-09 08:30.
 */
const minute = (date: Date) => wallTime(date).slice(0, 16).replace('T', ' ');
const put = ({ token }: Doctor, path: string, body: object) => send('PUT', path, body, token);

/**
 * Fails with the path as message unless the status is 200, so callers can use the rows directly.
 */
const listOf = async <Row>(doctor: Doctor, path: string): Promise<Row[]> => {
  const { status, body } = await doctor.get(path);
  assert.equal(status, 200, path);
  return body.data;
};

const patientNamed = async (doctor: Doctor, name: string) => {
  const path = `api/go/doctor/persons/ws?ws_id=${WARD}&keyword=${encodeURIComponent(name)}`;
  const [found] = await listOf<ReservationPatient>(doctor, path);
  assert.ok(found, name);
  return found;
};

/**
 * Worked out once, so `freeBeds` and `stayFor` speak of the same day-long span.
 */
const from = halfHour(1);
const to = dayAfter(from);
const freeBeds = (doctor: Doctor) =>
  listOf<FreeBed>(
    doctor,
    `api/go/beds/slots?workspace_id=${WARD}&from=${minute(from)}&to=${minute(to)}&page_size=200`,
  );

/**
 * `patient_id` and `emr_id` must come from the same patient; a mixed pair is refused, as a test
 * below shows.
 */
const stayFor = (patient: ReservationPatient, bed: FreeBed) => ({
  workspace_id: WARD,
  room_id: bed.room_id,
  bed_id: bed.id,
  patient_id: patient.id,
  emr_id: patient.emr_id,
  date_in: minute(from),
  date_out: minute(to),
  status: 2,
});

const create = 'api/go/reservations/create';
/**
 * `actual_out` is sent in whole seconds since 1970, unlike `date_in` and `date_out`, which are
 * written wall times.
 */
const seconds = () => Math.floor(Date.now() / 1000);

test('home and ward count the same, and all who are there are there today', async () => {
  const doctor = await signIn();
  const running = (span: string) =>
    listOf<ReservationRow>(
      doctor,
      `api/go/reservations/mobiles?ws_id=${WARD}&status=2&page_size=50&${span}`,
    );
  const today = await running(`from=${day(0)}&to=${day(0)}`);
  assert.ok(today.length > 0);
  // The span covers a week, yet `total_patient` has to equal the number of stays running today.
  const home = `api/go/rooms/empty_beds?workspace_id=${WARD}&from=${day(-3)}&to=${day(3)}`;
  const { body } = await doctor.get(home);
  assert.equal(body.total_patient, today.length);
  const grid = await listOf<GridBed>(
    doctor,
    `api/go/beds/statistics?workspace_id=${WARD}&page_size=200&from=${minute(new Date())}&to=${day(3)} 23:59`,
  );
  assert.equal(grid.filter(({ has_empty }) => has_empty).length, body.empty_bed_count);
  const nextToLeave = await running(`from=${day(0)}&to=${day(0)}&sort_by=date_out&order=asc`);
  const ends = nextToLeave.map(({ date_out }) => date_out);
  // `toSorted` returns a copy. Sorting `ends` in place would compare the list with itself and
  // could not fail.
  assert.deepEqual(ends, ends.toSorted(), 'a list comes in the order that is asked for');
  // Both sides are in code unit order, not Vietnamese order, which is why Huỳnh stands before Hồ.
  const leaving = await running(`from=${day(0)}&to=${day(0)}&near_discharge=1`);
  assert.deepEqual(leaving.map(({ name }) => name).sort(), [
    'Dương Văn Tư',
    'Huỳnh Công Danh',
    'Hồ Sĩ Nguyên',
    'Nguyễn Hữu Lộc',
  ]);
  assert.equal((await (await signIn('new')).get(home)).status, 403);
});

test('a bed is given once, and a patient has one bed at a time', async () => {
  const [anh, ha] = [await signIn(), await signIn('hospital')];
  const [bed, other] = await freeBeds(anh);
  assert.ok(bed && other);
  const [minh, lan] = [
    await patientNamed(anh, 'Trần Văn Minh'),
    await patientNamed(ha, 'Lê Thị Lan'),
  ];
  // Sent together, so either may win. The statuses are therefore sorted before they are compared,
  // and `given` is whoever got the bed.
  const answers = await Promise.all([
    anh.post(create, stayFor(minh, bed)),
    ha.post(create, stayFor(lan, bed)),
  ]);
  assert.deepEqual(answers.map(({ status }) => status).sort(), [200, 400]);
  const given = answers[0].status === 200 ? minh : lan;
  // A patient who already has a bed gets status 200 with an `err` that names that bed, so the
  // status alone doesn't tell whether a stay was made.
  const { status, body } = await anh.post(create, stayFor(given, other));
  assert.equal(status, 200);
  assert.equal(body.err.Reservation.bed.name, bed.name);
  assert.ok(!(await freeBeds(ha)).some(({ id }) => id === bed.id));
  // Somebody else's number
  const mixed = { ...stayFor(minh, other), emr_id: lan.emr_id };
  assert.equal((await anh.post(create, mixed)).status, 400);
});

test('hours that are over put no second patient into a bed, and nobody into two', async () => {
  const doctor = await signIn();
  const [hoa, dung] = [
    await patientNamed(doctor, 'Nguyễn Thị Hoa'),
    await patientNamed(doctor, 'Lâm Chí Dũng'),
  ];
  const span = `from=${day(0)}&to=${day(0)}&keyword=${encodeURIComponent(hoa.name)}`;
  const [stay] = await listOf<ReservationRow>(
    doctor,
    `api/go/reservations/mobiles?ws_id=${WARD}&status=2&${span}`,
  );
  const { bed, room } = (await doctor.get(`api/go/reservations/${stay?.ID}`)).body.data;
  const [free] = await freeBeds(doctor);
  assert.ok(free);

  const over = { date_in: `${day(-30)} 08:00`, date_out: `${day(-29)} 08:00` };
  // Spread after `stayFor(dung, free)`, this swaps the free bed for the one Hoa lies in.
  const beside = { bed_id: bed.ID, room_id: room.ID };
  assert.equal(
    (await doctor.post(create, { ...stayFor(dung, free), ...beside, ...over })).status,
    400,
  );
  // The dates lie a month back and the bed is free, but her running stay still counts against a
  // second one.
  const { body } = await doctor.post(create, { ...stayFor(hoa, free), ...over });
  assert.equal(body.err?.Reservation.bed.name, bed.name);

  // His begins once she has left.
  const later = { date_in: `${day(40)} 08:00`, date_out: `${day(41)} 08:00` };
  const booked = { ...stayFor(dung, free), ...beside, ...later };
  const { ID } = (await doctor.post(create, booked)).body.data;
  const update = `api/go/reservations/update/${ID}`;
  // The booking was accepted for 40 days ahead; moving it to past hours in her bed is refused just
  // as creating it there was.
  assert.equal((await put(doctor, update, { ...booked, ...over })).status, 400);
});

test('who is late has his bed until he is discharged', async () => {
  const doctor = await signIn();
  const tu = await patientNamed(doctor, 'Dương Văn Tư');
  const today = `from=${minute(halfHour())}&to=${day(0)} 23:59`;
  const path = `api/go/beds/slots?workspace_id=${WARD}&${today}&page_size=200`;
  const isOffered = async () =>
    (await listOf<FreeBed>(doctor, path)).some(({ name }) => name === '201-2');
  assert.equal(await isOffered(), false);
  const span = `from=${day(0)}&to=${day(0)}&keyword=${encodeURIComponent(tu.name)}`;
  const [stay] = await listOf<ReservationRow>(
    doctor,
    `api/go/reservations/mobiles?ws_id=${WARD}&status=2&${span}`,
  );
  const end = { status: 4, actual_out: seconds() };
  // The answer is not checked here; the bed being offered again shows that the discharge worked.
  await put(doctor, `api/go/reservations/change-state/${stay?.ID}`, end);
  assert.equal(await isOffered(), true);
});

const nightShift = testServer(onDay(0, '23:50'));
const nextDay = day(1);

test('shortly before midnight the bed of who is late is not free from midnight', async () => {
  const doctor = await nightShift.signIn();
  const night = `from=${nextDay} 00:00&to=${nextDay} 04:00`;
  const free = await doctor.get(`api/go/beds/slots?workspace_id=${WARD}&${night}&page_size=200`);
  const names = free.body.data.map(({ name }: FreeBed) => name);
  // 201-1 is offered from midnight and 201-2 is not, which shows that the list isn't simply empty
  // and that the late patient's bed alone of the two is held back.
  assert.deepEqual([names.includes('201-1'), names.includes('201-2')], [true, false]);
});

test('a move ends one stay and begins another; what has ended stays as it is', async () => {
  const doctor = await signIn();
  const thao = await patientNamed(doctor, 'Đặng Thu Thảo');
  const [first, second] = await freeBeds(doctor);
  assert.ok(first && second);
  const old: number = (await doctor.post(create, stayFor(thao, first))).body.data.ID;
  const move = {
    ...stayFor(thao, second),
    previous_reservation_id: old,
    actual_out: seconds(),
  };
  const moved: number = (await doctor.post('api/go/reservations/transfer', move)).body.data.ID;
  // The same move cannot be made twice, since the first one has already ended the old stay.
  assert.equal((await doctor.post('api/go/reservations/transfer', move)).status, 400);
  assert.ok((await freeBeds(doctor)).some(({ id }) => id === first.id));

  const diary = (id: number) =>
    listOf<ReservationNote>(doctor, `api/go/emr_notes?reservation_id=${id}`);
  const entries = (await diary(moved)).map(({ status, type_able_id }) => [status, type_able_id]);
  // Newest first: the entry of the new stay, then the two of the old one. Either stay's id gives
  // this whole diary.
  assert.deepEqual(entries, [
    [7, moved],
    [6, old],
    [2, old],
  ]);
  assert.deepEqual(await diary(old), await diary(moved));

  const update = `api/go/reservations/update/${moved}`;
  const elsewhere = await put(doctor, update, stayFor(thao, first));
  assert.equal(elsewhere.status, 400, 'another bed is free, his own may not be');
  const colleague = await signIn('duc.tran');
  // Another doctor may save the stay, and doing so puts an entry under his name at the top of the
  // diary.
  assert.equal((await put(colleague, update, stayFor(thao, second))).status, 200);
  assert.equal((await diary(moved))[0]?.created_user?.name, 'Trần Anh Đức');
  const state = `api/go/reservations/change-state/${moved}`;
  // This lies 20 hours back, before the stay was made. The server accepts the discharge but must
  // record a later end; the check leaves an hour's margin and turns seconds into milliseconds.
  const yesterday = seconds() - 20 * 3600;
  assert.equal((await put(doctor, state, { status: 4, actual_out: yesterday })).status, 200);
  const { date_out_actual } = (await doctor.get(`api/go/reservations/${moved}`)).body.data;
  assert.ok(Date.parse(date_out_actual) > yesterday * 1000 + 3600_000, 'he has lain here till now');
  // After status 4 nothing more is accepted: no other state, not the same update that the
  // colleague could save, and no new note.
  assert.equal((await put(doctor, state, { status: 3, actual_out: seconds() })).status, 400);
  const times = await put(doctor, update, stayFor(thao, second));
  assert.equal(times.status, 400);
  const note = { reservation_id: moved, content: 'Muộn', status: 5 };
  assert.equal((await doctor.post('api/go/emr_notes/create', note)).status, 400);
});
