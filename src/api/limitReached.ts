import type { TextKey } from '../i18n/textKey';
import type { RequestFailure } from './records/reply';

const LIMITS: Record<number, TextKey> = {
  413: 'common.tooMuchAtOnce',
  429: 'common.tooMuchForNow',
};

/** Which of the server's limits a request has met: the same would be refused again and again. */
export const limitReached = (failure: unknown) =>
  LIMITS[(failure as Partial<RequestFailure> | undefined)?.response?.status ?? 0];

export const refusalText = (failure: unknown) =>
  limitReached(failure) ?? 'common.unknownErrorMessage';
