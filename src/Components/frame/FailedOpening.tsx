import { useEffect } from 'react';
import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { isOutdated } from '../../utils/isOutdated';
import { showAlert } from '../../utils/showAlert';
import { failureText } from './failureText';
import type { FailureProps } from './lazyPart';

type Props = FailureProps & { onClose: () => void };

/** Stands for a part above the others that can't be shown: says so and closes it, to be opened again. */
export const FailedOpening = ({ error, onReload, onClose }: Props) => {
  useEffect(() => {
    onClose();
    if (isOutdated(error))
      alert(translate('AppNavigation.newVersion'), translate('AppNavigation.update'), [
        { text: translate('common.cancel'), style: 'cancel' },
        { text: translate('common.update'), onPress: onReload },
      ]);
    else showAlert(failureText(error));
  }, [error, onReload, onClose]);
  return null;
};
