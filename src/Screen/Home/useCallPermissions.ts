import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { checkAndroidPermissionOnTop } from '../../platform/permissions/checkAndroidPermissionOnTop';
import { useSession } from '../../session/useSession';

/** Patients can only call a doctor whose phone lets the app through, and that may change any time. */
export const useCallPermissions = () => {
  const session = useSession();
  const isChecking = useRef(false);

  useEffect(() => {
    // The phone's own permission dialog also puts the app in the background, so closing it looks
    // like a return to the app.
    const check = async (mayAsk: boolean) => {
      if (isChecking.current) return;
      isChecking.current = true;
      await checkAndroidPermissionOnTop(undefined, mayAsk);
      isChecking.current = false;
    };
    if (session) void check(true);
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void check(false);
    });
    return () => subscription.remove();
  }, [session]);
};
