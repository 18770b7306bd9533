import { takeTurns } from '../../utils/takeTurns';

const turns = new Map<string, ReturnType<typeof takeTurns>>();

/** One work of this name at a time, also among the tabs of a browser. */
export const alone = async <Value>(name: string, work: () => Promise<Value>): Promise<Value> => {
  const { locks } = globalThis.navigator ?? {};
  if (locks) return locks.request(name, work);
  const inTurn = turns.get(name) ?? takeTurns();
  turns.set(name, inTurn);
  return inTurn(work);
};
