import {
  getCalendarPermissions,
  type PermissionResponse,
  requestCalendarPermissions,
} from 'expo-calendar';

const answerOf = ({ granted, status }: PermissionResponse) => (granted ? 'authorized' : status);

/** The phone's calendar, which the app writes visits into. */
export const calendarAccess = {
  checkPermission: async () => answerOf(await getCalendarPermissions()),
  requestPermission: async () => answerOf(await requestCalendarPermissions()),
};
