import { useEffect } from 'react';
import { isNetworkFailure } from '../../utils/isNetworkFailure';
import { showAlert } from '../../utils/showAlert';
import type { FailureProps } from './lazyPart';

type Props = Pick<FailureProps, 'error'> & { onClose: () => void };

/** Stands for a part above the others that can't be shown: says so and closes it, to be opened again. */
export const FailedOpening = ({ error, onClose }: Props) => {
  useEffect(() => {
    onClose();
    showAlert(isNetworkFailure(error) ? 'utils.alertConnection' : 'common.unknownErrorMessage');
  }, [error, onClose]);
  return null;
};
