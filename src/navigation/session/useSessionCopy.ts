import { useEffect } from 'react';
import { secretStorage } from '../../platform/secrets/secretStorage';
import { avatarUrl } from '../../store/avatarUrl';
import type { Session } from '../../store/records';
import { useAppSelector } from '../../store/store';
import { Constant } from '../../utils/Constant';

const keep = (session: Session | null) => {
  if (!session) return secretStorage.removeItem(Constant.AUTH_STACK);
  const avatar = session.avatar && avatarUrl(session.avatar).uri;
  return secretStorage.setItem(Constant.AUTH_STACK, JSON.stringify({ ...session, avatar }));
};

/** The meeting room finds the session in the phone's storage, where it stays no longer than here. */
export const useSessionCopy = () => {
  const session = useAppSelector((state) => state.authStackReducer.auth_stack);
  useEffect(() => {
    keep(session).catch((failure: Error) => console.warn('Session copy:', failure.message));
  }, [session]);
};
