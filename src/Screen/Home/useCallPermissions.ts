import { useEffect } from 'react';
import { AppState } from 'react-native';
import { checkAndroidPermissionOnTop } from '../../platform/permissions/checkAndroidPermissionOnTop';
import { useSession } from '../../session/useSession';

/** Patients can only call a doctor whose phone lets the app through, and that may change any time. */
export const useCallPermissions = () => {
  const session = useSession();

  useEffect(() => {
    if (session) void checkAndroidPermissionOnTop();
  }, [session]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') void checkAndroidPermissionOnTop();
    });
    return () => subscription.remove();
  }, []);
};
