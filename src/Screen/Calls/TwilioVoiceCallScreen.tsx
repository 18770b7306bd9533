/*
 * Shows the panel of the last call in `callsOnScreen` and, on iOS only, the in-call modal fed from
 * the voice state.
 */
import { lazy, Suspense, useEffect } from 'react';
import { useStore } from 'zustand';
import { callsOnScreen } from '../../platform/calls/callsOnScreen';
import { useSession } from '../../session/useSession';
import { isIOS } from '../../utils/platform';
import { InCallModal } from './parts/InCallModal';
import { useInCall } from './useInCall';
import { useVoice } from './useVoice';

/**
 * Shared by `lazy` and the early load in the effect, so both ask for the same module and it is
 * fetched once.
 */
const loadPanel = () => import('./parts/CallPanel');
const CallPanel = lazy(loadPanel);

/** The voice calls, above whatever screen is open. */
export const TwilioVoiceCallScreen = () => {
  const inCall = useInCall();
  const { voiceInfo } = useVoice();
  // Undefined when there are no calls. With several, the last one is shown, and its uuid as the
  // key gives each call a fresh panel.
  const call = useStore(callsOnScreen).at(-1);
  const hasSession = !!useSession();

  useEffect(() => {
    // Ahead of the first call, which then rings at once.
    if (hasSession) loadPanel().catch(() => {});
  }, [hasSession]);

  return (
    <>
      <Suspense>{call ? <CallPanel key={call.uuid} call={call} /> : null}</Suspense>
      {isIOS() ? <InCallModal voiceInfo={voiceInfo} {...inCall} /> : null}
    </>
  );
};
