import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { lazyPart } from '../../../Components/frame/lazyPart';
import { FailedMeeting } from './FailedMeeting';

const waiting = <LoadingOverlay />;

/**
 * The three kinds of meeting. Their code is loaded while the doctor is still choosing his camera.
 */
export const meetingParts = {
  MeetingRoom: lazyPart(() => import('../plainMeeting/MeetingRoom'), FailedMeeting, waiting),
  PlainRoom: lazyPart(() => import('../contractOnly/PlainRoom'), FailedMeeting, waiting),
  CaseMeeting: lazyPart(() => import('../caseMeeting/CaseMeeting'), FailedMeeting, waiting),
};
