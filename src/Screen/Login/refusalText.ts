import type { RequestFailure } from '../../api/records/reply';
import { translate } from '../../i18n/i18n';

/** Why a form was refused, in words for the doctor; nothing when the server wasn't reached. */
export const refusalText = (failure: RequestFailure, wordsFor: (message: string) => string) => {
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
  if (typeof message === 'string' && message) return wordsFor(message);
  // The answer to a wrong password may contain no message.
  return status === 401 ? wordsFor('') : translate('AppNavigation.serverError');
};
