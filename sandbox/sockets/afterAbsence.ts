/**
 * For members who are reached by a key over whatever connection they have: ends the stay of one who
 * stays away for this many milliseconds. Call what it returns whenever one of his connections ends.
 */
export const afterAbsence = (
  connections: ReadonlyMap<string, unknown>,
  time: number,
  end: (key: string) => void,
) => {
  const timers = new Map<string, NodeJS.Timeout>();
  return (key: string) => {
    const look = () => {
      timers.delete(key);
      if (!connections.has(key)) end(key);
    };
    // He was back since the last time.
    clearTimeout(timers.get(key));
    timers.set(key, setTimeout(look, time));
  };
};
