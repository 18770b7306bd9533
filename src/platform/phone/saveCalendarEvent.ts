import { Frequency, getCalendars, getDefaultCalendarSync } from 'expo-calendar';
import { isIOS } from '../../utils/platform';
import type { CalendarEvent } from './calendarEvent';

const frequencies = { day: Frequency.DAILY, week: Frequency.WEEKLY };

/** An iPhone has one for new events. The first of its list may belong to the doctor's family. */
const findCalendar = async () => {
  if (isIOS()) return getDefaultCalendarSync();
  const writable = (await getCalendars()).filter(({ allowsModifications }) => allowsModifications);
  return writable.find(({ isPrimary }) => isPrimary) ?? writable[0];
};

/** Writes the event into the phone's calendar; `checkCalendarPermission` comes first. */
export const saveCalendarEvent = async ({
  start,
  end,
  repeats,
  alarm,
  ...texts
}: CalendarEvent) => {
  const calendar = await findCalendar();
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
