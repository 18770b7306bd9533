import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';

export type ConferenceParams = {
  oneHundredMs: OpenParams;
  BeforeMeetRoom: {
    item: { id: number };
    /** What its name was when the opener saw it */
    roomDetails?: { name?: string };
    selectDate?: string | Date;
    is_meeting: true;
  };
  ConferenceScheduleDetail: OpenParams;
  ConferenceList: OpenParams;
  ConferenceDetail: OpenParams;
  ConferenceMembers: OpenParams;
  CircleVideoConference: OpenParams;
  ScanQRConference: OpenParams;
  VideoFullScreen: OpenParams;
};

export const conferenceRoutes: AreaRoutes<ConferenceParams> = {
  oneHundredMs: { options: { gestureEnabled: false } },
  BeforeMeetRoom: { load: () => import('./meeting/BeforeMeetRoom') },
  ConferenceScheduleDetail: {},
  ConferenceList: {},
  ConferenceDetail: {},
  ConferenceMembers: {},
  CircleVideoConference: {},
  ScanQRConference: {},
  VideoFullScreen: {},
};

/** The tab's own screen. */
export const conferenceTab: RouteEntry = {};
