/*
 * Gives the app one writable calendar, whose events land in `phone.calendar`, where tests can
 * count them.
 */
import { SharedObject } from './Emitter.ts';
import { granted } from './permissions.ts';
import type { NativeHost } from './records.ts';

/** `expo-calendar`: one calendar, which may be written */
export const calendar = ({ phone }: NativeHost) => {
  class ExpoCalendar extends SharedObject {
    id = '1';
    title = 'Lịch';
    allowsModifications = true;
    isPrimary = true;
    async createEvent(event: object) {
      phone.calendar.push(event);
      return new SharedObject();
    }
  }
  // With `hidesCalendar` set, `permission()` is denied for good, while `permission(true)`, which
  // asks only to add events, is granted. Checking and requesting give the same answer.
  const permission = async (isOnlyToAdd = false) =>
    phone.hidesCalendar && !isOnlyToAdd
      ? { granted: false, status: 'denied', canAskAgain: false }
      : granted();
  return {
    CalendarNext: {
      ExpoCalendar,
      getCalendars: async () => [new ExpoCalendar()],
      getDefaultCalendarSync: () => new ExpoCalendar(),
      getCalendarPermissions: permission,
      requestCalendarPermissions: permission,
    },
  };
};
