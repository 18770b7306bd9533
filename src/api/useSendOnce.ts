import { useState } from 'react';
import type { RequestFailure } from './records/reply';
import type { DateTime } from './records/values';
import { serverClock } from './serverClock';

type Options<Thing, Stored> = {
  /** `since` is when the doctor first sent the thing. */
  send: (thing: Thing, since: Date) => Promise<Stored>;
  /** The thing on the server, if it has arrived after all. */
  find: (thing: Thing, since: Date) => Promise<Stored | undefined>;
};

export const mayHaveArrived = (failure: unknown) =>
  ((failure as RequestFailure).response?.status ?? 500) >= 500;

/**
 * Sends what must not be there twice. Only the answer may have got lost: whoever sends the same
 * thing again gets the one that is there already.
 */
export const useSendOnce = <Thing, Stored>({ send, find }: Options<Thing, Stored>) => {
  const [unanswered] = useState(() => new Map<string, Date>());
  return async (thing: Thing): Promise<Stored> => {
    const key = JSON.stringify(thing);
    const lostAt = unanswered.get(key);
    const since = lostAt ?? new Date();
    try {
      const stored = (lostAt && (await find(thing, since))) ?? (await send(thing, since));
      unanswered.delete(key);
      return stored;
    } catch (failure) {
      if (mayHaveArrived(failure)) unanswered.set(key, since);
      throw failure;
    }
  };
};

/**
 * What the two clocks may still differ by. More would take the second of two documents with the
 * same name for the first one, and lose it.
 */
const CLOCK_DRIFT = 10_000;

/** Tells a thing just sent from an older one with the same words. */
export const isStoredSince = (storedAt: DateTime, since: Date) =>
  Date.parse(storedAt) >= since.getTime() - serverClock.behind() - CLOCK_DRIFT;
