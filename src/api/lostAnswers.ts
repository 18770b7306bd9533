import { localTime } from '../utils/dates';
import { serverClock } from '../utils/serverClock';
import type { RequestFailure } from './records/reply';
import type { DateTime } from './records/values';

/**
 * Whether the server may have carried out a request that failed: no answer came, or an error 5xx.
 */
export const mayHaveArrived = (failure: unknown) =>
  ((failure as RequestFailure).response?.status ?? 500) >= 500;

/**
 * In milliseconds: how much the clocks may still differ. With a larger value, the second of two
 * documents with the same name would be taken for the first and never be sent.
 */
const CLOCK_DRIFT = 10_000;

/** Tells something that was just sent from an older entry with the same text. */
export const isStoredSince = (storedAt: DateTime | undefined, since: Date) =>
  !!storedAt &&
  localTime(storedAt).valueOf() >= since.getTime() - serverClock.behind() - CLOCK_DRIFT;
