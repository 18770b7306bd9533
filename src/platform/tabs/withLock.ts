import { taskQueue } from '../../utils/taskQueue';

const turns = new Map<string, ReturnType<typeof taskQueue>>();

/** Runs tasks of the same name one after the other, also across a browser's tabs. */
export const withLock = async <Value>(name: string, work: () => Promise<Value>): Promise<Value> => {
  const { locks } = globalThis.navigator ?? {};
  if (locks) return locks.request(name, work);
  const inTurn = turns.get(name) ?? taskQueue();
  turns.set(name, inTurn);
  return inTurn(work);
};
