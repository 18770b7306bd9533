/*
 * Saves events through a mocked expo-calendar that records what each calendar is given, then
 * checks which calendar was chosen and how the alarm is passed on.
 */
import { Platform } from 'react-native';
import { saveCalendarEvent } from './saveCalendarEvent';

/**
 * Jest lifts jest.mock above these lines and lets its factory use outer variables only if their
 * names start with `mock`.
 */
const mockWritten: { calendar: string }[] = [];
const mockCalendar = (title: string, isPrimary?: boolean) => ({
  allowsModifications: true,
  isPrimary,
  createEvent: async (event: object) => void mockWritten.push({ ...event, calendar: title }),
});
jest.mock('expo-calendar', () => ({
  Frequency: {},
  // The primary calendar stands second, so simply taking the first writable one would fail.
  getCalendars: async () => [mockCalendar('Family'), mockCalendar('Account', true)],
  getDefaultCalendarSync: () => mockCalendar('Own'),
}));

const event = { title: 'Hội chẩn', start: new Date(0), end: new Date(1) };

it('writes into the calendar that the doctor uses himself', async () => {
  await saveCalendarEvent(event);
  jest.replaceProperty(Platform, 'OS', 'android');
  await saveCalendarEvent(event);
  expect(mockWritten.slice(-2).map(({ calendar }) => calendar)).toEqual(['Own', 'Account']);
});

it('reminds the doctor before the start', async () => {
  await saveCalendarEvent({ ...event, alarm: 10 });
  // Minutes before the start are negative offsets.
  const alarms = [{ relativeOffset: -10 }];
  expect(mockWritten.at(-1)).toMatchObject({ startDate: event.start, alarms });
});
