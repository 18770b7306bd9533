/** A browser has no such button. */
export const holdBackButton = () => () => {};
