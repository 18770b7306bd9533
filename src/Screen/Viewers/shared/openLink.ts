import type { TextKey } from '../../../i18n/textKey';
import type { OwnScreen } from '../../../navigation/useOwnScreen';
import { showAlert } from '../../../utils/showAlert';

/**
 * Opens what has no lasting address, once the server has given the present one. A doctor who has left
 * the screen meanwhile hears nothing of it.
 */
export const openLink = async (
  { isInFront }: Pick<OwnScreen, 'isInFront'>,
  link: Promise<string | null | undefined>,
  open: (url: string) => void,
  refusal: TextKey,
) => {
  const url = await link.catch(() => undefined);
  if (!isInFront()) return;
  if (url) open(url);
  else showAlert(refusal);
};
