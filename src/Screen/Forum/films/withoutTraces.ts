import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { changedCopy } from './changedCopy';
import { eraseTraces } from './eraseTraces';

const isWantedAllTheSame = () =>
  new Promise<boolean>((resolve) => {
    alert(translate('Forum.warning'), translate('Forum.filmTells'), [
      { text: translate('common.cancel'), style: 'cancel', onPress: () => resolve(false) },
      { text: translate('Forum.addAnyway'), onPress: () => resolve(true) },
    ]);
  });

/**
 * The address of a film that doesn't tell who made it. Where that can't be done, the doctor hears of
 * it, and there may be no film.
 */
export const withoutTraces = async (uri: string) => {
  let isErased = false;
  const copy = await changedCopy(uri, (bytes) => {
    isErased = eraseTraces(bytes);
  }).catch(() => undefined);
  if (copy && isErased) return copy;
  return (await isWantedAllTheSame()) ? uri : undefined;
};
