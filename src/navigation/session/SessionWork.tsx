import { useEffect, useState } from 'react';
import { useAppSelector } from '../../store/store';
import { whenIdle } from '../../utils/whenIdle';
import { useAnalyticsIdentity } from './useAnalyticsIdentity';
import { useEncryption } from './useEncryption';
import { useExpiredSession } from './useExpiredSession';
import { usePushDevice } from './usePushDevice';
import { useSecondBackEnd } from './useSecondBackEnd';
import { useSendbird } from './useSendbird';
import { useSessionCopy } from './useSessionCopy';
import { useSessionServices } from './useSessionServices';
import { useSharedSession } from './useSharedSession';
import { useSocketChannels } from './useSocketChannels';
import { useUserStore } from './useUserStore';
import { useVoiceCalls } from './useVoiceCalls';

/** Whether the first screen of a session has had its turn. */
const useFirstScreenDone = () => {
  const hasSession = useAppSelector((state) => !!state.authStackReducer.auth_stack);
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    if (!hasSession) return;
    const callOff = whenIdle(() => setDone(true));
    return () => {
      callOff();
      setDone(false);
    };
  }, [hasSession]);
  return isDone;
};

/** The outside services, which the doctor doesn't see connecting. */
const SessionConnections = () => {
  useSessionServices();
  usePushDevice();
  useEncryption();
  useSendbird();
  return null;
};

/** What a session starts and ends beside the screens. Apart from them, since it often changes. */
export const SessionWork = () => {
  useExpiredSession();
  useSecondBackEnd();
  useSocketChannels();
  useSharedSession();
  useUserStore();
  useVoiceCalls();
  useSessionCopy();
  useAnalyticsIdentity();
  return useFirstScreenDone() ? <SessionConnections /> : null;
};
