import { useStore } from 'zustand';
import { lazyPart } from '../../Components/frame/lazyPart';
import { useLoadedAhead } from '../../Components/frame/useLoadedAhead';
import { callsOnScreen, isUnderWay } from '../../platform/calls/callsOnScreen';
import { useSession } from '../../session/useSession';
import { isIOS } from '../../utils/platform';
import { useUnloadQuestion } from '../../utils/useUnloadQuestion';
import { FailedPanel } from './parts/FailedPanel';
import { InCallModal } from './parts/InCallModal';
import { useInCall } from './useInCall';
import { useVoice } from './useVoice';

const CallPanel = lazyPart(() => import('./parts/CallPanel'), FailedPanel);

const callParts = [CallPanel];
/**
 * One constant array, so that renders without a session pass the same reference.
 */
const NONE: never[] = [];

/** The voice calls, above whatever screen is open. */
export const VoiceCalls = () => {
  const inCall = useInCall();
  const { voiceInfo } = useVoice();
  // With two in-app calls in the list, the later one is drawn.
  const call = useStore(callsOnScreen, (calls) => calls.findLast(({ isInApp }) => isInApp));
  const hasSession = !!useSession();
  useUnloadQuestion(useStore(callsOnScreen, (calls) => calls.some(isUnderWay)));
  // The first call then rings at once.
  useLoadedAhead(hasSession ? callParts : NONE);

  return (
    <>
      {call ? <CallPanel key={call.uuid} call={call} /> : null}
      {isIOS() && voiceInfo.visible ? <InCallModal voiceInfo={voiceInfo} {...inCall} /> : null}
    </>
  );
};
