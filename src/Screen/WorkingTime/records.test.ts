/*
 * Checks the week model of `./records` as pure functions, without a screen or server. The cases
 * build a week with `weekOf` from made-up room records, change it with the editing functions, and
 * read the result back as short slot texts or as the body that saving would send. The edits return
 * new weeks, so a case can try several of them on one starting week.
 */
import type { ConsultingRoom } from '../../api/records/appointments';
import type { DoctorWorkingTime } from '../../api/records/workspaces';
import {
  addSlot,
  hasHoursIn,
  moveSlot,
  newSlotOf,
  type PendingSlot,
  retimeSlot,
  slotFault,
  switchDay,
  switchRoom,
  type WeekdaySlots,
  weekOf,
  workingTimeBody,
} from './records';

const MONDAY = 1;
/**
 * The two durations differ so that the body can show each room keeping its own.
 */
const roomA = { id: 901, name: 'A', slot_duration: 30, address: '' };
const roomB = { id: 902, name: 'B', slot_duration: 20, address: '' };

/**
 * One room's record with Monday alone in it; `weekOf` has to supply the other six days.
 */
const stored = (
  { id, name }: ConsultingRoom,
  ranges: string[],
  week_day_status: 0 | 1 = 1,
): DoctorWorkingTime => ({
  consulting_room: { id, name },
  list_week_days: [
    {
      week_day: MONDAY,
      week_day_status,
      working_slot: ranges.map((original_range) => ({ original_range })),
    },
  ],
});

const mondayOf = (week: WeekdaySlots[]) => week[MONDAY] as WeekdaySlots;
/**
 * Shows current times in stored order, so it checks sorting and merging together.
 */
const shown = (week: WeekdaySlots[]) =>
  mondayOf(week).Slots.map(({ Start, End, CR }) => `${CR.Name} ${Start}-${End}`);

it('lays the rooms over one week and sends each room its own slots', () => {
  const week = weekOf([
    stored(roomA, ['13:00-17:00', '08:00-12:00', '08:00-12:00']),
    stored(roomB, ['08:00-12:00'], 0),
  ]);
  expect(mondayOf(week).WeekdayStatus).toBe(1);
  expect(shown(week)).toEqual(['A 08:00-12:00', 'B 08:00-12:00', 'A 13:00-17:00']);

  // Index 0 is room A's 08:00 slot. Once retimed to 17:00 it is sorted behind the one at 13:00, so
  // indexes taken before an edit may not fit the week after it.
  const retimed = retimeSlot(week, { Weekday: MONDAY, Index: 0, Start: '17:00', End: '18:00' });
  const body = workingTimeBody(501, [roomA, roomB], switchDay(retimed, MONDAY, 0));
  expect(body.list_dr_wt.map(({ cr_id, slot_duration }) => [cr_id, slot_duration])).toEqual([
    [901, 30],
    [902, 20],
  ]);
  // Switching the day off changes the status alone: the hours are still sent, so they aren't lost.
  expect(body.list_dr_wt.map(({ week_days }) => week_days[MONDAY])).toEqual([
    {
      week_day: MONDAY,
      status: 0,
      slots: [
        { start: '13:00', end: '17:00' },
        { start: '17:00', end: '18:00' },
      ],
    },
    { week_day: MONDAY, status: 0, slots: [{ start: '08:00', end: '12:00' }] },
  ]);
  expect(body.list_dr_wt[0]?.week_days.map(({ week_day }) => week_day)).toEqual([
    0, 1, 2, 3, 4, 5, 6,
  ]);
});

it('lets each house keep its days off, until the doctor opens one himself', () => {
  const week = weekOf([stored(roomA, ['08:00-12:00']), stored(roomB, ['13:00-17:00'], 0)]);
  const sent = (changed: WeekdaySlots[]) =>
    workingTimeBody(501, [roomA, roomB], changed).list_dr_wt.map(
      ({ week_days }) => week_days[MONDAY]?.status,
    );
  // Room A puts the day on, so room B, off in its own record, gets a switch of its own with status
  // 0.
  expect(sent(week)).toEqual([1, 0]);
  // Room B has a slot, but its hours don't count while it is off.
  expect([roomA, roomB].map(({ id }) => hasHoursIn(week, id))).toEqual([true, false]);
  expect(sent(switchDay(week, MONDAY, 0))).toEqual([0, 0]);
  // Switching the day off and on leaves room B's own switch at 0.
  expect(sent(switchDay(switchDay(week, MONDAY, 0), MONDAY, 1))).toEqual([1, 0]);
  // Index 1 is room B's slot: new times alone don't open the room.
  expect(
    sent(retimeSlot(week, { Weekday: MONDAY, Index: 1, Start: '14:00', End: '15:00' })),
  ).toEqual([1, 0]);

  expect(sent(switchRoom(week, MONDAY, roomB.id, 1))).toEqual([1, 1]);
  // Only the weekday and `Index` are used here: the slot keeps its times, and its new room is
  // opened. Room A stays on, though it has no slot left.
  expect(sent(moveSlot(week, { ...newSlotOf(mondayOf(week)), Index: 0 }, roomB))).toEqual([1, 1]);
  expect(sent(addSlot(week, newSlotOf(mondayOf(week)), roomB))).toEqual([1, 1]);
  expect(sent(addSlot(week, newSlotOf(mondayOf(week)), roomA))).toEqual([1, 0]);
});

const ORDER = 'Giờ kết thúc phải sau giờ bắt đầu';
const SHORT = 'Khoảng thời gian tối thiểu là 30 phút';
const OVERLAP = 'Khoảng thời gian không được trùng';

// Touching ends are free: 10:00-11:00 fits between 09:00-10:00 and 11:00-12:00. With index 0 the
// slot isn't compared with itself, only with room B's. Midnight counts as minute 0, so 23:00-00:00
// ends before it starts.
it.each<[start: string, end: string, index: number | undefined, fault: string | undefined]>([
  ['07:00', '07:30', undefined, undefined],
  ['07:00', '07:29', undefined, SHORT],
  ['07:00', '07:00', undefined, ORDER],
  ['23:00', '00:00', undefined, ORDER],
  ['10:00', '11:00', undefined, undefined],
  ['09:30', '10:30', undefined, OVERLAP],
  ['08:00', '12:30', undefined, OVERLAP],
  ['09:00', '10:00', 0, undefined],
  ['09:30', '11:00', 0, undefined],
  ['10:30', '11:30', 0, OVERLAP],
])('a slot from %s to %s in the place of %s: %s', (Start, End, Index, fault) => {
  const week = weekOf([stored(roomA, ['09:00-10:00']), stored(roomB, ['11:00-12:00'])]);
  expect(slotFault(week, { Weekday: MONDAY, Start, End, Index })).toBe(fault);
});

it('lets slots of an older week overlap as they did, but never anew', () => {
  const at = (Start: string, End: string, Index?: number): PendingSlot => ({
    Weekday: MONDAY,
    Start,
    End,
    Index,
  });
  const older = weekOf([stored(roomA, ['07:00-21:00']), stored(roomB, ['07:00-21:00'])]);
  // Both slots were loaded with the same range and still overlap, so the other one is no obstacle.
  expect(slotFault(older, at('07:00', '12:00', 0))).toBeUndefined();
  // In room A the moved slot equals the one already there, and the two become one.
  expect(shown(moveSlot(older, at('07:00', '21:00', 1), roomA))).toEqual(['A 07:00-21:00']);

  // The retimed slot still carries 10:00-11:00 as its original range, the same as the slot added
  // next. As they don't overlap now, at 08:00 and 10:00, that match alone doesn't excuse a new
  // overlap.
  const moved = retimeSlot(weekOf([stored(roomA, ['10:00-11:00'])]), at('08:00', '09:00', 0));
  const filled = addSlot(moved, at('10:00', '11:00'), roomB);
  expect(slotFault(filled, at('10:00', '11:00', 0))).toBe(OVERLAP);
});

// The last end is cut to its full hour before one is added: 16:30 gives 16, so 17:00. Hours wrap
// at 24, so an end at 23:00 gives 00:00.
it.each([
  [[], '09:00', '17:00'],
  [['08:00-09:00', '13:00-16:30'], '17:00', '18:00'],
  [['21:00-22:15'], '23:00', '00:00'],
  [['21:00-23:00'], '00:00', '01:00'],
])('after %j a new slot is offered from %s to %s', (ranges, Start, End) => {
  const monday = mondayOf(weekOf([stored(roomA, ranges)]));
  expect(newSlotOf(monday)).toEqual({ Weekday: MONDAY, Start, End });
});
