/*
 * Runs the background work of a session as one component that draws nothing. The hooks share no
 * values here: they read the store or the network state themselves, so a change there renders this
 * component again and not the screens.
 */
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

/** What a session starts and ends beside the screens. Apart from them, since it often changes. */
export const SessionWork = () => {
  // Effects run in the order of these calls, so on mount refused tokens are already listened for
  // when the hooks below send their first requests.
  useExpiredSession();
  useSecondBackEnd();
  useSocketChannels();
  useSharedSession();
  useSessionServices();
  usePushDevice();
  useUserStore();
  useVoiceCalls();
  useEncryption();
  useSendbird();
  useSessionCopy();
  useAnalyticsIdentity();
  return null;
};
