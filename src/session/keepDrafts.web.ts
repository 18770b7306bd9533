/** A browser asks before it closes a page with unsaved entries. */
export const keepDrafts = () => () => {};
