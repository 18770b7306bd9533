/*
 * Keeps each doctor's weekly hours per consulting room in memory and lets him read and replace his
 * own. Weeks are stored in the form in which the client sends them, and `view` turns them into the
 * form it reads. The requests pass the doctor id through `own` before they touch any data.
 */
import type { ConsultingRoom } from '../../src/api/records/appointments.ts';
import type { DoctorWorkingTime, DoctorWorkingTimeBody } from '../../src/api/records/identity.ts';
import { type Call, type Requests, refusal } from '../router.ts';
import { doctorIdsOf } from './data.ts';
import { MAIN_WORKSPACE, workspacesOf } from './workspaces.ts';

type RoomWeek = DoctorWorkingTimeBody['list_dr_wt'][number];
type Slot = RoomWeek['week_days'][number]['slots'][number];

/**
 * Default for the rooms below: it is spread before the room, so a room with its own address or
 * `clinic_id`, such as 905, overrides it.
 */
const address = 'Tầng 2, 201 Nguyễn Chí Thanh, Quận 5, TP. Hồ Chí Minh';

/** Without a price a room's visits are priced when they are booked; 0 is free. */
export const consultingRooms: (ConsultingRoom & { clinic_id: number; price: number | null })[] = [
  { id: 901, name: 'Phòng khám Nội tiết 1', slot_duration: 30, price: 150_000 },
  { id: 902, name: 'Phòng khám Ngoài giờ', slot_duration: 30, price: null },
  { id: 903, name: 'Phòng tư vấn Miễn phí', slot_duration: 20, price: 0 },
  { id: 904, name: 'Phòng khám Chuyên gia', slot_duration: 60, price: 300_000 },
  {
    ...{ id: 905, name: 'Phòng tư vấn Bình An', slot_duration: 30, price: 200_000 },
    ...{ address: '58 Võ Văn Tần, Quận 3, TP. Hồ Chí Minh', clinic_id: 302 },
  },
].map((room) => ({ address, clinic_id: MAIN_WORKSPACE, ...room }));

const slot = (range: string): Slot => {
  // '07:00-17:00' becomes start '07:00' and end '17:00'; `view` joins them again.
  const [start = '', end = ''] = range.split('-');
  return { start, end };
};

/**
 * A day off keeps its ranges and only gets status 0. The slot length is the room's own, 20 for
 * room 903, or 30 if the room is unknown.
 */
const everyDay = (cr_id: number, ranges: string[], offDays: number[] = []): RoomWeek => ({
  cr_id,
  slot_duration: consultingRooms.find(({ id }) => id === cr_id)?.slot_duration ?? 30,
  week_days: [0, 1, 2, 3, 4, 5, 6].map((week_day) => ({
    week_day,
    status: offDays.includes(week_day) ? 0 : 1,
    slots: ranges.map(slot),
  })),
});

const weeks = new Map<number, RoomWeek[]>();

/** A doctor's week in each room in which he receives. */
export const workingTimeOf = (doctorId: number) => weeks.get(doctorId) ?? [];

/**
 * The ids are taken by position, so the names on the left must stay in the order of the arguments.
 */
const [doctor = 0, hospital = 0] = doctorIdsOf('doctor', 'hospital');
weeks.set(doctor, [
  everyDay(901, ['07:00-17:00']),
  everyDay(902, ['17:00-19:00']),
  everyDay(903, ['19:00-21:00']),
]);
// A week as older versions of the app have left it: one range twice, and in several rooms at once.
weeks.set(hospital, [
  everyDay(901, ['07:00-21:00', '07:00-21:00']),
  everyDay(902, ['07:00-21:00'], [0]),
  everyDay(903, ['07:00-21:00']),
  everyDay(904, []),
]);

const view = ({ cr_id, week_days }: RoomWeek): DoctorWorkingTime => ({
  consulting_room: { id: cr_id, name: consultingRooms.find(({ id }) => id === cr_id)?.name ?? '' },
  list_week_days: week_days.map(({ week_day, status, slots }) => ({
    week_day,
    week_day_status: status,
    working_slot: slots.map(({ start, end }) => ({ original_range: `${start}-${end}` })),
  })),
});

const own = ({ account }: Call, doctorId: unknown) => {
  // The id may be text from the path or a value from the body, so it is converted for the
  // comparison. Callers go on with the returned number, which is the key type of `weeks`.
  if (Number(doctorId) !== account.doctorId) throw refusal(403, { message: 'Not your own week' });
  return account.doctorId;
};

export const workingTimeRequests: Requests = {
  'GET api/go/core/cr/listAllCrByDoctor/:id': (call) => {
    const workspaceIds = workspacesOf(own(call, call.params.id)).map(({ id }) => id);
    return { data: consultingRooms.filter(({ clinic_id }) => workspaceIds.includes(clinic_id)) };
  },
  'GET api/go/core/drWt/:id': (call) => ({
    data: workingTimeOf(own(call, call.params.id)).map(view),
  }),
  'POST api/go/core/drWt': (call) => {
    const { doctor_id, list_dr_wt } = call.body as DoctorWorkingTimeBody;
    const doctorId = own(call, doctor_id);
    // Saving replaces the whole week of each room sent and keeps the rooms left out. With 901, 902
    // and 903 stored, sending only 902 gives 902, 901, 903. An empty list therefore changes
    // nothing; to clear a room, it must be sent without slots.
    const saved = new Set(list_dr_wt.map(({ cr_id }) => cr_id));
    const untouched = workingTimeOf(doctorId).filter(({ cr_id }) => !saved.has(cr_id));
    weeks.set(doctorId, [...list_dr_wt, ...untouched]);
    return { data: workingTimeOf(doctorId).map(view) };
  },
};
