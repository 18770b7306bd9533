import type { AppointmentTimeSlot } from '../../src/api/records/appointments.ts';
import { dayTime, MINUTE, now } from '../clock.ts';
import { roomById, workingTimeOf } from '../workingTime/workingTime.ts';
import { appointments } from './appointments.ts';

type Span = { start: Date; end: Date };

const pad = (value: number) => String(value).padStart(2, '0');

const cut = (range: Span, minutes: number): Span[] => {
  const spans: Span[] = [];
  const length = minutes * MINUTE;
  for (let time = range.start.getTime(); time + length <= range.end.getTime(); time += length) {
    spans.push({ start: new Date(time), end: new Date(time + length) });
  }
  return spans;
};

const overlap = (a: Span, b: Span) => a.start < b.end && b.start < a.end;

type Question = {
  roomId: number;
  doctorId: number;
  /** "YYYY-MM-DD" */
  day: string;
  /** An appointment that is to be moved and so doesn't stand in its own way. */
  moving?: number;
};

/** The doctor's working time in the room on that day, less what is booked or has begun. */
export const freeSlots = ({ roomId, doctorId, day, moving }: Question): AppointmentTimeSlot[] => {
  const room = roomById(roomId);
  const week = workingTimeOf(doctorId).find(({ cr_id }) => cr_id === roomId);
  const weekday = new Date(`${day}T00:00:00`).getDay();
  const hours = week?.week_days.find(({ week_day, status }) => week_day === weekday && status);
  if (!room || !hours) return [];

  const booked = appointments.rows.filter(
    ({ id, ...one }) => one.doctorId === doctorId && id !== moving,
  );
  // A range that was saved twice is still one.
  const spans = new Map<number, Span>();
  for (const { start, end } of hours.slots) {
    const range = { start: new Date(`${day}T${start}:00`), end: new Date(`${day}T${end}:00`) };
    for (const span of cut(range, room.slot_duration)) spans.set(span.start.getTime(), span);
  }
  return [...spans.values()]
    .filter((span) => span.start > now() && !booked.some((one) => overlap(one, span)))
    .sort((a, b) => a.start.getTime() - b.start.getTime())
    .map(({ start, end }) => ({
      id: roomId * 10_000 + start.getHours() * 60 + start.getMinutes(),
      start_time: dayTime(start),
      end_time: dayTime(end),
      price: room.price,
      start_hour_full: pad(start.getHours()),
      start_minute: pad(start.getMinutes()),
      end_hour_full: pad(end.getHours()),
      end_minute: pad(end.getMinutes()),
      end_hour: end.getHours(),
    }));
};

export const isFree = ({ start, end, ...where }: Omit<Question, 'day'> & Span) => {
  const [start_time, end_time] = [dayTime(start), dayTime(end)];
  return freeSlots({ ...where, day: start_time.slice(0, 10) }).some(
    (slot) => slot.start_time === start_time && slot.end_time === end_time,
  );
};
