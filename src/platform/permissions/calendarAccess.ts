import {
  getCalendarPermissions,
  type PermissionResponse,
  requestCalendarPermissions,
} from 'expo-calendar';

const answerOf = ({ granted, status }: PermissionResponse) => (granted ? 'authorized' : status);

/** An iPhone's owner may let an app add events, but read none. */
const ONLY_TO_ADD = true;

/** The phone's calendar, which the app writes visits into. */
export const calendarAccess = {
  checkPermission: async () => answerOf(await getCalendarPermissions(ONLY_TO_ADD)),
  requestPermission: async () => answerOf(await requestCalendarPermissions(ONLY_TO_ADD)),
};
