/*
 * Checks the text that calendarFile builds: once cut into its CRLF lines, once whole against a
 * pattern.
 */
import { calendarFile } from './calendarEvent';

test('an event becomes a file that calendars read', () => {
  const file = calendarFile({
    title: 'Hội chẩn; tim, phổi',
    location: 'Phòng 3\nLầu 2',
    start: new Date('2024-01-15T01:00:00Z'),
    end: new Date('2024-01-15T02:00:00Z'),
    repeats: { every: 'week', until: new Date('2024-04-20T00:00:00Z') },
    alarm: 10,
  });
  const lines = file.split('\r\n');
  // arrayContaining ignores order and further lines, such as UID and DTSTAMP, which hold the
  // current time here.
  expect(lines).toEqual(
    expect.arrayContaining([
      'DTSTART:20240115T010000Z',
      'DTEND:20240115T020000Z',
      'SUMMARY:Hội chẩn\\; tim\\, phổi',
      'LOCATION:Phòng 3\\nLầu 2',
      'RRULE:FREQ=WEEKLY;UNTIL=20240420T000000Z',
      'TRIGGER:-PT10M',
    ]),
  );
});

test('an event without a place leaves no empty line', () => {
  const [start, end] = [new Date(0), new Date(3_600_000)];
  const file = calendarFile({ title: 'Họp', location: '', start, end });
  // `.+` needs a character after each line break, so a blank line fails the match.
  expect(file).toMatch(/^BEGIN:VCALENDAR(\r\n.+)+\r\nEND:VCALENDAR\r\n$/);
});
