import type { RequestFailure } from '../../api/records/reply';
import { translate } from '../../i18n/i18n';

const WRONG_PASSWORD = 401;
export const TOO_MANY_TRIES = 429;

/**
 * Why a form was refused, in words for the doctor; nothing when the server wasn't reached. `mistake`
 * says what he has most likely done wrong.
 */
export const refusalText = (failure: RequestFailure, mistake: string) => {
  if (!failure.response) return undefined;
  const { status, data } = failure.response;
  const { message, errors } = data ?? {};

  if (Number(data?.status) === 414 && typeof message === 'object') {
    const first = Object.values(message)[0]?.[0];
    if (first) return first;
  }
  if (status === 422 && errors) {
    return Object.values(errors)
      .map(([first]) => `- ${first}`)
      .join('\n');
  }
  // The answers to wrong passwords may contain no message.
  const isHisMistake =
    status < 500 && (message || [WRONG_PASSWORD, TOO_MANY_TRIES].includes(status));
  return (isHisMistake && mistake) || translate('AppNavigation.serverError');
};
