import { LoadingOverlay } from '../../../Components/frame/LoadingOverlay';
import { lazyPart } from '../../../Components/frame/lazyPart';
import { FailedMeeting } from './FailedMeeting';

const waiting = <LoadingOverlay />;

/** The kinds of meeting. Whoever chooses his camera for one has its code by then. */
export const meetingParts = {
  MeetingRoom: lazyPart(() => import('./MeetingRoom'), FailedMeeting, waiting),
  PlainRoom: lazyPart(() => import('../room/PlainRoom'), FailedMeeting, waiting),
  CaseMeeting: lazyPart(() => import('../room/CaseMeeting'), FailedMeeting, waiting),
};
