import type { Circle } from '../../api/records/circles';
import type { GivenId, Id } from '../../api/records/values';
import type { AreaRoutes, RouteEntry } from '../../navigation/route';

export type CircleParams = {
  AddCircle: undefined;
  EditCircle: { circle_detail: Circle };
  CircleInvitation: undefined;
  CircleWaiting: undefined;
  CircleDetail: { circle_id?: GivenId; isMember?: boolean; isCreating?: boolean };
  AddMemberToCircle: { circle_id: GivenId; title?: string };
  AddPatientToCircle: { circle_id: GivenId };
  /** `isConference`: a conference room's, to which nothing can be added */
  CircleDocument: {
    circle_id: GivenId;
    isConference?: boolean;
    /** A folder; the top when absent */
    folderID?: Id;
    folderName?: string;
  };
  AddCircleQRScan: { setCircleCode: (code: string) => void };
  CircleChatMigration: { CircleDetails: Circle };
  LiveStreamViewer: { circle_id: GivenId };
  /** `isConference`: the sessions of a conference room, which lead to `ConferenceScheduleDetail` */
  LiveStreamSchedule: { circle_id: GivenId; isConference?: boolean; fromDate?: number };
  ScheduleDetail: { schedule_id: Id; circle_id: GivenId };
  /** Without a `schedule_id` a session begins. */
  CreateSchedule: { circle_id: GivenId; schedule_id?: Id };
};

export const circleRoutes: AreaRoutes<CircleParams> = {
  AddCircle: { load: () => import('./add/AddCircle') },
  EditCircle: { load: () => import('./edit/EditCircle') },
  CircleInvitation: { load: () => import('./list/CircleInvitation') },
  CircleWaiting: { load: () => import('./list/CircleWaiting') },
  CircleDetail: { load: () => import('./detail/CircleDetail'), recordId: 'circle_id' },
  AddMemberToCircle: { load: () => import('./invite/AddMemberToCircle') },
  AddPatientToCircle: { load: () => import('./invite/AddPatientToCircle') },
  CircleDocument: { load: () => import('./documents/CircleDocument') },
  AddCircleQRScan: { load: () => import('./add/AddCircleQRScan') },
  CircleChatMigration: { load: () => import('./chat/CircleChatMigration') },
  LiveStreamViewer: { load: () => import('./live/LiveStreamViewer') },
  LiveStreamSchedule: { load: () => import('./live/LiveStreamSchedule') },
  ScheduleDetail: {
    load: () => import('./live/ScheduleDetail'),
    recordId: 'schedule_id',
  },
  CreateSchedule: { load: () => import('./live/CreateSchedule') },
};

/** The tab's own screen. */
export const circleTab: RouteEntry = { load: () => import('./list/CircleList') };
