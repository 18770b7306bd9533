import type { TextKey } from '../i18n/textKey';
import { FILE_CHANGED } from '../utils/files/fileChanged';
import type { RequestFailure } from './records/reply';

const LIMITS: Record<number, TextKey> = {
  413: 'common.tooMuchAtOnce',
  429: 'common.tooMuchForNow',
};

/**
 * Which of the server's limits a request has met, or that its file can't be read any more: the same would
 * fail again and again.
 */
export const limitReached = (failure: unknown): TextKey | undefined => {
  const { message, response } = (failure as Partial<RequestFailure> | null | undefined) ?? {};
  return message === FILE_CHANGED ? 'utils.alertFileChanged' : LIMITS[response?.status ?? 0];
};

export const refusalText = (failure: unknown) =>
  limitReached(failure) ?? 'common.unknownErrorMessage';
