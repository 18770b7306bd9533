/** What is written into a calendar. */
export type CalendarEvent = {
  title: string;
  /**
   * In the file, an absent or empty place leaves the LOCATION line out.
   */
  location?: string;
  start: Date;
  end: Date;
  repeats?: { every: 'day' | 'week'; until: Date };
  /** Minutes before the start */
  alarm?: number;
};

/**
 * UTC without dashes, colons or fraction: 2024-01-15T01:00:00.000Z becomes 20240115T010000Z. An
 * invalid date throws here.
 */
const timeOf = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');

/**
 * The order matters: with line breaks replaced first, the backslash of their `\n` would itself be
 * escaped. "tim, phổi" becomes "tim\, phổi".
 */
const textOf = (text: string) => text.replace(/[\\,;]/g, '\\$&').replace(/\r?\n/g, '\\n');

/**
 * Keyed by `repeats.every`, so a new interval there needs its FREQ word here.
 */
const rules = { day: 'DAILY', week: 'WEEKLY' };

/** The event as an iCalendar (.ics) file */
export const calendarFile = (
  { title, location, start, end, repeats, alarm }: CalendarEvent,
  now = new Date(),
) =>
  [
    'BEGIN:VCALENDAR',
    'VERSION:2.0',
    'PRODID:-//ZEVA//ZEVA Pro//VI',
    'BEGIN:VEVENT',
    `UID:${timeOf(start)}-${timeOf(now)}@zeva`,
    `DTSTAMP:${timeOf(now)}`,
    `DTSTART:${timeOf(start)}`,
    `DTEND:${timeOf(end)}`,
    `SUMMARY:${textOf(title)}`,
    location && `LOCATION:${textOf(location)}`,
    repeats && `RRULE:FREQ=${rules[repeats.every]};UNTIL=${timeOf(repeats.until)}`,
    ...(alarm === undefined
      ? []
      : [
          'BEGIN:VALARM',
          'ACTION:DISPLAY',
          `DESCRIPTION:${textOf(title)}`,
          `TRIGGER:-PT${alarm}M`,
          'END:VALARM',
        ]),
    'END:VEVENT',
    'END:VCALENDAR',
  ]
    .filter(Boolean)
    .map((line) => `${line}\r\n`)
    .join('');
