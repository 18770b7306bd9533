import { useEffect } from 'react';
import { failureText } from '../../../Components/frame/failureText';
import type { FailureProps } from '../../../Components/frame/lazyPart';
import { useText } from '../../../i18n/useText';
import { type CallOnScreen, callButtons } from '../../../platform/calls/callsOnScreen';
import { alert } from '../../../utils/alert';

/** Stands for a panel that can't be shown: nobody is to be left in a call that he can't end. */
export const FailedPanel = ({
  call: { uuid, name },
  error,
  onReload,
}: FailureProps & { call: CallOnScreen }) => {
  const t = useText();
  useEffect(
    () =>
      alert(
        name,
        t(failureText(error)),
        [
          { text: t('CallScreen2.endCall'), onPress: () => callButtons.end(uuid) },
          { text: t('common.reload'), onPress: onReload },
        ],
        { cancelable: false },
      ),
    [uuid, name, error, onReload, t],
  );
  return null;
};
