import { useEffect } from 'react';
import { translate } from '../../i18n/i18n';
import { ask } from '../../utils/ask';
import { isOutdated } from '../../utils/isOutdated';
import { showAlert } from '../../utils/showAlert';
import { failureText } from './failureText';
import type { FailureProps } from './lazyPart';

type Props = FailureProps & { onClose: () => void };

const isUpdateWanted = () =>
  ask(translate('AppNavigation.newVersion'), translate('AppNavigation.update'), [
    { text: translate('common.cancel'), style: 'cancel', value: false },
    { text: translate('common.update'), value: true },
  ]);

/** Stands for a part above the others that can't be shown: says so and closes it, to be opened again. */
export const FailedOpening = ({ error, onReload, onClose }: Props) => {
  useEffect(() => {
    onClose();
    if (isOutdated(error)) void isUpdateWanted().then((isWanted) => isWanted && onReload());
    else showAlert(failureText(error));
  }, [error, onReload, onClose]);
  return null;
};
