/** The phone's calendar, which the app can't reach yet. */
export const calendarAccess = {
  checkPermission: async () => 'undetermined',
  requestPermission: async () => 'denied',
};
