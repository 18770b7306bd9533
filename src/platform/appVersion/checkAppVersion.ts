import { translate } from '../../i18n/i18n';
import { alert } from '../../utils/alert';
import { findUpdate } from './findUpdate';

let isShown = false;

const askToUpdate = (openStore: () => Promise<unknown>) => {
  if (isShown) return;
  isShown = true;
  const update = () => {
    isShown = false;
    openStore().catch(() => {});
  };
  alert(
    translate('utils.alertUpdate'),
    translate('utils.alertInstall'),
    [{ text: translate('common.update'), onPress: update }],
    { cancelable: false },
  );
};

/** Keeps an outdated app from being used. Without an answer from the store the app goes on. */
export const checkAppVersion = (onNeedUpdate?: () => void) => {
  findUpdate().then(
    (openStore) => {
      if (!openStore) return;
      onNeedUpdate?.();
      askToUpdate(openStore);
    },
    () => {},
  );
};
