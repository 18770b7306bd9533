import { EntityTypes, Frequency, getCalendars } from 'expo-calendar';
import type { CalendarEvent } from '../../utils/calendarEvent';

const frequencies = { day: Frequency.DAILY, week: Frequency.WEEKLY };

/** Writes the event into the phone's calendar; `checkCalendarPermission` comes first. */
export const saveCalendarEvent = async ({
  start,
  end,
  repeats,
  alarm,
  ...texts
}: CalendarEvent) => {
  const writable = (await getCalendars(EntityTypes.EVENT)).filter(
    ({ allowsModifications }) => allowsModifications,
  );
  const calendar = writable.find(({ isPrimary }) => isPrimary) ?? writable[0];
  if (!calendar) throw new Error('The phone has no calendar to write into');
  await calendar.createEvent({
    ...texts,
    startDate: start,
    endDate: end,
    ...(repeats && {
      recurrenceRule: {
        frequency: frequencies[repeats.every],
        interval: 1,
        endDate: repeats.until,
      },
    }),
    ...(alarm !== undefined && { alarms: [{ relativeOffset: -alarm }] }),
  });
};
