/** A page has no calendar to ask for. */
export const calendarAccess = {
  checkPermission: async () => 'authorized',
  requestPermission: async () => 'authorized',
};
