import { Platform } from 'react-native';
import { saveCalendarEvent } from './saveCalendarEvent';

const mockWritten: string[] = [];
const mockCalendar = (title: string, isPrimary?: boolean) => ({
  allowsModifications: true,
  isPrimary,
  createEvent: async () => void mockWritten.push(title),
});
jest.mock('expo-calendar', () => ({
  Frequency: {},
  getCalendars: async () => [mockCalendar('Family'), mockCalendar('Account', true)],
  getDefaultCalendarSync: () => mockCalendar('Own'),
}));

it('writes into the calendar that the doctor uses himself', async () => {
  const event = { title: 'Hội chẩn', start: new Date(0), end: new Date(1) };
  await saveCalendarEvent(event);
  jest.replaceProperty(Platform, 'OS', 'android');
  await saveCalendarEvent(event);
  expect(mockWritten).toEqual(['Own', 'Account']);
});
