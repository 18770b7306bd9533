import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, ScreenEntry } from '../../navigation/route';

export type ConferenceParams = {
  /** The video room, which only `shared/openRoom` opens: it hands over the token as well. */
  oneHundredMs: { room_id: string };
  ConferenceScheduleDetail: { schedule_id: GivenId };
  ConferenceList: { conferenceId: GivenId };
  /** `isMember` offers the way into the video room and to the documents. */
  ConferenceDetail: { circle_id: GivenId; isMember?: boolean; conferenceID?: GivenId };
  ConferenceMembers: { conferenceId: GivenId };
  /** `WelcomeScreen` under another name; no screen opens it. */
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
  oneHundredMs: {
    load: () => import('./room/Meeting'),
    about: ({ room_id }) => room_id,
    isWide: true,
  },
  ConferenceScheduleDetail: {
    load: () => import('./SessionDetail'),
    about: ({ schedule_id }) => schedule_id,
  },
  ConferenceList: {
    load: () => import('./ConferencePage'),
    about: ({ conferenceId }) => conferenceId,
  },
  ConferenceDetail: {
    load: () => import('./RoomDetail'),
    about: ({ circle_id }) => circle_id,
  },
  ConferenceMembers: {
    load: () => import('./ConferenceMembers'),
    about: ({ conferenceId }) => conferenceId,
  },
  CircleVideoConference: { load: () => import('./contractOnly/Welcome') },
  ScanQRConference: {
    load: () => import('./checkin/ScanQRConference'),
    about: ({ conferenceID }) => conferenceID,
  },
  VideoFullScreen: {
    load: () => import('./VideoFullScreen'),
    about: ({ media }) => media.uri,
    isWide: true,
  },
  QRCodeScreen: { load: () => import('./contractOnly/QRCode'), options: { gestureEnabled: false } },
  QRCodeScannerScreen: {
    load: () => import('./contractOnly/QRCodeScanner'),
    options: { gestureEnabled: false },
  },
  WelcomeScreen: {
    load: () => import('./contractOnly/Welcome'),
    options: { gestureEnabled: false },
  },
};

/** The tab's own screen. */
export const conferenceTab: ScreenEntry = { load: () => import('./ConferenceTab') };
