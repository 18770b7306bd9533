import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, RouteEntry } from '../../navigation/route';

export type ConferenceParams = {
  /** The video room; `useTakenRoom` of `shared/openRoom` tells which. */
  oneHundredMs: undefined;
  ConferenceScheduleDetail: { schedule_id: GivenId };
  ConferenceList: { conferenceId: GivenId };
  /** `isMember` offers the way into the video room and to the documents. */
  ConferenceDetail: { circle_id: GivenId; isMember?: boolean; conferenceID?: GivenId };
  ConferenceMembers: { conferenceId: GivenId };
  /** The same room; no screen opens it. */
  CircleVideoConference: undefined;
  ScanQRConference: { conferenceID: GivenId };
  VideoFullScreen: { media: { uri: string } };
  /** Joining by a link; no screen leads there. */
  QRCodeScreen: undefined;
  QRCodeScannerScreen: undefined;
  /** A look at oneself before the video room that `openRoom` has stored */
  WelcomeScreen: undefined;
};

export const conferenceRoutes: AreaRoutes<ConferenceParams> = {
  oneHundredMs: { load: () => import('./room/Meeting') },
  ConferenceScheduleDetail: {
    load: () => import('./ConferenceScheduleDetail'),
    recordId: 'schedule_id',
  },
  ConferenceList: { load: () => import('./ConferenceList'), recordId: 'conferenceId' },
  ConferenceDetail: { load: () => import('./ConferenceDetail'), recordId: 'circle_id' },
  ConferenceMembers: { load: () => import('./ConferenceMembers') },
  CircleVideoConference: { load: () => import('./room/Meeting') },
  ScanQRConference: { load: () => import('./checkin/ScanQRConference') },
  VideoFullScreen: { load: () => import('./VideoFullScreen') },
  QRCodeScreen: { load: () => import('./join/QRCode'), options: { gestureEnabled: false } },
  QRCodeScannerScreen: {
    load: () => import('./join/QRCodeScanner'),
    options: { gestureEnabled: false },
  },
  WelcomeScreen: { load: () => import('./join/Welcome'), options: { gestureEnabled: false } },
};

/** The tab's own screen. */
export const conferenceTab: RouteEntry = { load: () => import('./ConferenceTab') };
