import { takeTurns } from '../../utils/takeTurns';

const turns = new Map<string, ReturnType<typeof takeTurns>>();

/** Runs tasks of the same name one after the other, also across a browser's tabs. */
export const alone = async <Value>(name: string, work: () => Promise<Value>): Promise<Value> => {
  const { locks } = globalThis.navigator ?? {};
  if (locks) return locks.request(name, work);
  const inTurn = turns.get(name) ?? takeTurns();
  turns.set(name, inTurn);
  return inTurn(work);
};
