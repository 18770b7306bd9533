import type { ConsultingRoom } from '../../api/records/appointments';
import type { Id } from '../../api/records/values';
import type { DoctorWorkingTime, DoctorWorkingTimeBody } from '../../api/records/workspaces';
import { translate } from '../../i18n/i18n';
import { padNumber } from '../../utils/padNumber';
import { weekdayNames } from '../../utils/week';

export type WorkingTimeSlot = {
  /** As the slot was loaded or created, whatever its times are now. */
  OriginalRange: string;
  /** "HH:mm" */
  Start: string;
  End: string;
  /** Counted from Sunday, 0 */
  Weekday: number;
  CR: { Name: string; ID: Id };
};

export type WeekdaySlots = {
  WeekdayName: (typeof weekdayNames)[number];
  Weekday: number;
  WeekdayStatus: 0 | 1;
  /** Of all rooms, the earliest first */
  Slots: WorkingTimeSlot[];
  /** Rooms that were off while the day was on elsewhere. Each of them keeps a switch of its own. */
  OwnSwitches: RoomSwitch[];
};

export type RoomSwitch = { CR: WorkingTimeSlot['CR']; Status: 0 | 1 };

/** The days by their numbers, each of which can be changed for itself */
export type Week = Record<number, WeekdaySlots>;

/** A slot in the editors; `Index` is its place in its day, absent while the slot is new. */
export type PendingSlot = Pick<WorkingTimeSlot, 'Weekday' | 'Start' | 'End'> & { Index?: number };

const SHORTEST_SLOT = 30;

const minutesOf = (time: string) => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
};

/** The earliest first, and no range twice in one room. */
const tidy = (slots: WorkingTimeSlot[]) => {
  const distinct = new Map(slots.map((slot) => [`${slot.CR.ID} ${slot.Start}-${slot.End}`, slot]));
  return [...distinct.values()].sort((a, b) => minutesOf(a.Start) - minutesOf(b.Start));
};

export const roomOf = ({ id, name }: Pick<ConsultingRoom, 'id' | 'name'>) => ({
  Name: name,
  ID: id,
});

/** A doctor's hospital and his clinic may each have a room of this name: the address tells which. */
export const roomText = ({ ID, Name }: WorkingTimeSlot['CR'], rooms: ConsultingRoom[]) => {
  const alike = rooms.filter(({ name }) => name === Name);
  const address = alike.length > 1 && alike.find(({ id }) => id === ID)?.address;
  return address ? `${Name}, ${address}` : Name;
};

/** The one that a room has for itself on that day */
export const switchOf = ({ OwnSwitches }: WeekdaySlots, room: Id) =>
  OwnSwitches.find(({ CR }) => CR.ID === room);

/** Whether patients can be booked on that day in the room: each house decides for itself. */
export const isRoomOn = (day: WeekdaySlots, room: Id) =>
  day.WeekdayStatus > 0 && switchOf(day, room)?.Status !== 0;

export const hasHoursIn = (week: WeekdaySlots[], room: Id) =>
  week.some((day) => isRoomOn(day, room) && day.Slots.some(({ CR }) => CR.ID === room));

/** The doctor's week over all his rooms. A day is on when any room has it on. */
export const weekOf = (rooms: DoctorWorkingTime[]) =>
  weekdayNames.map((WeekdayName, Weekday): WeekdaySlots => {
    const days = rooms.flatMap(({ consulting_room: room, list_week_days = [] }) =>
      list_week_days.flatMap((day) =>
        room && day.week_day === Weekday ? [{ ...day, CR: roomOf(room) }] : [],
      ),
    );
    const slots = days.flatMap(({ working_slot = [], CR }) =>
      working_slot.map(({ original_range: OriginalRange }) => {
        const [Start = '', End = ''] = OriginalRange.split('-');
        return { OriginalRange, Start, End, Weekday, CR };
      }),
    );
    const isOn = days.some(({ week_day_status }) => week_day_status > 0);
    const resting = days.filter(({ week_day_status }) => isOn && !week_day_status);
    return {
      WeekdayName,
      Weekday,
      WeekdayStatus: isOn ? 1 : 0,
      Slots: tidy(slots),
      OwnSwitches: resting.map(({ CR }) => ({ CR, Status: 0 })),
    };
  });

/** What saving sends: every room with its own slots, on the days on which it is on. */
export const workingTimeBody = (
  doctor_id: Id,
  rooms: ConsultingRoom[],
  week: WeekdaySlots[],
): DoctorWorkingTimeBody => ({
  doctor_id,
  list_dr_wt: rooms.map(({ id, slot_duration }) => ({
    slot_duration,
    cr_id: id,
    week_days: week.map((day) => ({
      week_day: day.Weekday,
      status: isRoomOn(day, id) ? 1 : 0,
      slots: day.Slots.filter(({ CR }) => CR.ID === id).map(({ Start, End }) => ({
        start: Start,
        end: End,
      })),
    })),
  })),
});

const changeDay = (
  week: WeekdaySlots[],
  weekday: number,
  change: (day: WeekdaySlots) => Partial<WeekdaySlots>,
) => week.map((day) => (day.Weekday === weekday ? { ...day, ...change(day) } : day));

export const switchDay = (week: WeekdaySlots[], weekday: number, WeekdayStatus: 0 | 1) =>
  changeDay(week, weekday, () => ({ WeekdayStatus }));

const withRoom = ({ OwnSwitches }: WeekdaySlots, room: Id, Status: 0 | 1) =>
  OwnSwitches.map((own) => (own.CR.ID === room ? { ...own, Status } : own));

export const switchRoom = (week: WeekdaySlots[], weekday: number, room: Id, status: 0 | 1) =>
  changeDay(week, weekday, (day) => ({ OwnSwitches: withRoom(day, room, status) }));

export const removeSlot = (week: WeekdaySlots[], weekday: number, index: number) =>
  changeDay(week, weekday, ({ Slots }) => ({ Slots: Slots.filter((_, place) => place !== index) }));

export const addSlot = (
  week: WeekdaySlots[],
  { Weekday, Start, End }: PendingSlot,
  room: ConsultingRoom,
) =>
  changeDay(week, Weekday, (day) => {
    const slot = { OriginalRange: `${Start}-${End}`, Start, End, Weekday, CR: roomOf(room) };
    return { Slots: tidy([...day.Slots, slot]), OwnSwitches: withRoom(day, room.id, 1) };
  });

const changeSlot = (
  week: WeekdaySlots[],
  { Weekday, Index }: PendingSlot,
  change: Partial<WorkingTimeSlot>,
) =>
  changeDay(week, Weekday, ({ Slots }) => ({
    Slots: tidy(Slots.map((slot, place) => (place === Index ? { ...slot, ...change } : slot))),
  }));

export const retimeSlot = (week: WeekdaySlots[], pending: PendingSlot) =>
  changeSlot(week, pending, { Start: pending.Start, End: pending.End });

export const moveSlot = (week: WeekdaySlots[], pending: PendingSlot, room: ConsultingRoom) =>
  switchRoom(changeSlot(week, pending, { CR: roomOf(room) }), pending.Weekday, room.id, 1);

/** What a new slot starts from: an hour's pause after the day's last one, or a working day. */
export const newSlotOf = ({ Weekday, Slots }: WeekdaySlots): PendingSlot => {
  const last = Slots.at(-1);
  if (!last) return { Weekday, Start: '09:00', End: '17:00' };
  const hour = Math.floor(minutesOf(last.End) / 60);
  const clock = (hours: number) => `${padNumber(hours % 24, 2)}:00`;
  return { Weekday, Start: clock(hour + 1), End: clock(hour + 2) };
};

type Range = Pick<WorkingTimeSlot, 'Start' | 'End'>;

const overlap = (one: Range, other: Range) =>
  Math.max(minutesOf(one.Start), minutesOf(other.Start)) <
  Math.min(minutesOf(one.End), minutesOf(other.End));

/**
 * Whether the doctor is free at the slot's times, in all rooms. Older weeks hold one range in
 * several rooms at once: such slots may go on overlapping, or none of them could be changed.
 */
export const CheckTimeOverLap = (week: WeekdaySlots[], pending: PendingSlot) => {
  const slots = week.find(({ Weekday }) => Weekday === pending.Weekday)?.Slots ?? [];
  const current = pending.Index === undefined ? undefined : slots[pending.Index];
  const isTwin = (slot: WorkingTimeSlot) =>
    slot.OriginalRange === current?.OriginalRange && overlap(slot, current);
  return !slots.some((slot) => slot !== current && overlap(slot, pending) && !isTwin(slot));
};

/** Why the slot can't be set. Two of the reasons read the same in every language. */
export const slotFault = (week: WeekdaySlots[], pending: PendingSlot) => {
  const minutes = minutesOf(pending.End) - minutesOf(pending.Start);
  if (minutes <= 0) return translate('SetupWorkingTimeSlot.endBeforeStart');
  if (minutes < SHORTEST_SLOT) return `Khoảng thời gian tối thiểu là ${SHORTEST_SLOT} phút`;
  return CheckTimeOverLap(week, pending) ? undefined : 'Khoảng thời gian không được trùng';
};
