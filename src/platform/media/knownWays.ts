const MINUTE = 60_000;

/**
 * A phone names a few dozen ways to reach it, and some more whenever its network changes. By a thousand the
 * page would stand still for minutes: each is compared with all others.
 */
const MOST_AT_FIRST = 200;
const MORE_IN_MINUTE = 60;

/** Tells which of another phone's ways ("candidates") the browser may take: the first ones, also again. */
export const knownWays = () => {
  const opened = Date.now();
  const known = new Set<string>();
  const mayTake = (way = '') => {
    // The phone's clock may have been set back.
    const minutes = Math.max(Math.floor((Date.now() - opened) / MINUTE), 0);
    const most = MOST_AT_FIRST + MORE_IN_MINUTE * minutes;
    if (known.size < most) known.add(way);
    return known.has(way);
  };
  const isLeft = (line: string) => !/^a=candidate/.test(line) || mayTake(line.trim());
  return { mayTake, within: (sdp: string) => sdp.split('\n').filter(isLeft).join('\n') };
};
