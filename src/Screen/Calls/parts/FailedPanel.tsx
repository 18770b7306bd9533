import { useEffect } from 'react';
import type { FailureProps } from '../../../Components/frame/lazyPart';
import { useText } from '../../../i18n/useText';
import { type CallOnScreen, callButtons } from '../../../platform/calls/callsOnScreen';
import { alert } from '../../../utils/alert';

/** Stands for a panel that can't be shown: nobody is to be left in a call that he can't end. */
export const FailedPanel = ({
  call: { uuid, name },
  onReload,
}: FailureProps & { call: CallOnScreen }) => {
  const t = useText();
  useEffect(
    () =>
      alert(
        name,
        t('utils.alertConnection'),
        [
          { text: t('CallScreen2.endCall'), onPress: () => callButtons.end(uuid) },
          { text: t('common.reload'), onPress: onReload },
        ],
        { cancelable: false },
      ),
    [uuid, name, onReload, t],
  );
  return null;
};
