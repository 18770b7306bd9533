/** A browser starts no tasks and leaves the window's shape to the doctor. */
export const phoneSystem = {
  registerCallTask() {},
  lockPortrait() {},
  hideWarnings() {},
};
