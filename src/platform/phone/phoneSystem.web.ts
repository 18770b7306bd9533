/**
 * A browser starts no tasks, tells by itself that somebody is back, and leaves the window's shape to
 * the doctor.
 */
export const phoneSystem = {
  registerCallTask() {},
  refreshOnReturn() {},
  hideInAppSwitcher() {},
  lockPortrait() {},
  allowTurning() {},
  hideWarnings() {},
};
