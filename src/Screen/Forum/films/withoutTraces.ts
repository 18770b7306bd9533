import { translate } from '../../../i18n/i18n';
import { ask } from '../../../utils/ask';
import { changedCopy } from './changedCopy';
import { eraseTraces } from './eraseTraces';

const isWantedAllTheSame = () =>
  ask(translate('Forum.warning'), translate('Forum.filmTells'), [
    { text: translate('common.cancel'), style: 'cancel', value: false },
    { text: translate('Forum.addAnyway'), value: true },
  ]);

/**
 * Resolves with a copy of the video without metadata about its author and place. If that isn't
 * possible the doctor is told, and there may be no copy.
 */
export const withoutTraces = async (uri: string) => {
  let isErased = false;
  const copy = await changedCopy(uri, (bytes) => {
    isErased = eraseTraces(bytes);
  }).catch(() => undefined);
  if (copy && isErased) return copy;
  return (await isWantedAllTheSame()) ? uri : undefined;
};
