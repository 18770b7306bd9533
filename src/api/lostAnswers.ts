import { localTime } from '../utils/dates';
import type { RequestFailure } from './records/reply';
import type { DateTime } from './records/values';
import { serverClock } from './serverClock';

/** Only the answer may have got lost. */
export const mayHaveArrived = (failure: unknown) =>
  ((failure as RequestFailure).response?.status ?? 500) >= 500;

/**
 * What the two clocks may still differ by. More would take the second of two documents with the
 * same name for the first one, and lose it.
 */
const CLOCK_DRIFT = 10_000;

/** Tells a thing just sent from an older one with the same words. */
export const isStoredSince = (storedAt: DateTime | undefined, since: Date) =>
  !!storedAt &&
  localTime(storedAt).valueOf() >= since.getTime() - serverClock.behind() - CLOCK_DRIFT;
