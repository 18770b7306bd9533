const running = new Map<string, Promise<unknown>>();

/** One work of this name at a time, also among the tabs of a browser. */
export const alone = async <Value>(name: string, work: () => Promise<Value>): Promise<Value> => {
  const { locks } = globalThis.navigator ?? {};
  if (locks) return locks.request(name, work);
  const before = running.get(name);
  const mine = Promise.resolve(before).then(work, work);
  running.set(name, mine);
  return mine;
};
