/** A file, or whoever sends it, may say anything of itself: only a number that can be is shown. */
export const within = (most: number) => (value: unknown) => {
  // Made a number, { toString: 1 } would end the list of all files of a chat.
  const number = typeof value === 'object' ? Number.NaN : Number(value);
  return number > 0 && number <= most ? number : undefined;
};

const DAY = 24 * 3600;

/** Of a sound or film, in seconds */
export const plausibleLength = within(DAY);

/** In bytes: no server takes files of ten gigabytes. */
export const plausibleSize = within(1e10);
