/** A doctor who reads in another tab stays in the picture. */
export const followBackground = (_onChange: (isAway: boolean) => void) => () => {};
