/** A browser doesn't tell. */
export const onScreenshot = (_listener: () => void) => () => {};
