/*
 * Turns a room's schedule into a calendar event and offers it to the phone. The next start fixes
 * the event's beginning, and its end and last repetition are both counted from there.
 */
import type { MeetingSchedule } from '../../../api/records/mdtRooms';
import type { TextKey } from '../../../i18n/textKey';
import { offerCalendarEvent } from '../../../platform/phone/offerCalendarEvent';
import { momentOf } from '../../../utils/hospitalClock';
import { DAILY, nextStart, WEEKLY } from '../records';

/**
 * Bounds a repeating event: one starting on 1 January 2024 repeats until 10 April 2024.
 */
const DAYS_AHEAD = 100;

const repetitions = { [DAILY]: 'day', [WEEKLY]: 'week' } as const;

/**
 * Repeat types outside the table give undefined, and spreading that adds no repeats field, so the
 * event happens once. The end is set one hour after the start, so 08:00 gives 09:00.
 */
const eventOf = (room: MeetingSchedule) => {
  const start = nextStart(room);
  const every = repetitions[room.repeat_type as keyof typeof repetitions];
  return {
    title: room.name,
    location: room.location,
    start: momentOf(start),
    end: momentOf(start.add(1, 'hour')),
    ...(every && { repeats: { every, until: momentOf(start.add(DAYS_AHEAD, 'day')) } }),
  };
};

/** `kind` says what sort of meeting it is. */
export const addToCalendar = (room: MeetingSchedule, kind: TextKey) =>
  offerCalendarEvent(eventOf(room), kind, room.name);
