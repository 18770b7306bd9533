/*
 * Declares the screens of the circle area: which params each one takes, and how its code is
 * loaded. Every `load` is a dynamic import, so a screen's module is fetched when `load` is called
 * and not along with this table. For most screens that take params, `about` reduces them to the
 * ids that tell one subject from another. A new screen needs an entry in both the param type and
 * the table.
 */
import type { Circle } from '../../api/records/circles';
import type { GivenId, Id } from '../../api/records/values';
import { type AreaRoutes, FOR_ASKER, type ScreenEntry } from '../../navigation/route';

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
  /**
   * The scanner hands its result back through this callback. A function can't be serialised, so
   * these params can't come from a link or a saved state.
   */
  AddCircleQRScan: { setCircleCode: (code: string) => void };
  CircleChatMigration: { CircleDetails: Circle };
  LiveStreamViewer: { circle_id: GivenId };
  /** `isConference`: the sessions of a conference room, which lead to `ConferenceScheduleDetail` */
  LiveStreamSchedule: { circle_id: GivenId; isConference?: boolean; fromDate?: number };
  ScheduleDetail: { schedule_id: Id; circle_id: GivenId };
  /** Without a `schedule_id`, creates a session. */
  CreateSchedule: { circle_id: GivenId; schedule_id?: Id };
};

export const circleRoutes: AreaRoutes<CircleParams> = {
  AddCircle: { load: () => import('./add/AddCircle') },
  EditCircle: {
    load: () => import('./edit/EditCircle'),
    about: ({ circle_detail }) => circle_detail.id,
  },
  CircleInvitation: { load: () => import('./list/CircleInvitation') },
  CircleWaiting: { load: () => import('./list/CircleWaiting') },
  CircleDetail: {
    load: () => import('./detail/CircleDetail'),
    // `circle_id` is optional for this screen, so the result can be undefined.
    about: ({ circle_id }) => circle_id,
  },
  AddMemberToCircle: {
    load: () => import('./invite/AddMemberToCircle'),
    about: ({ circle_id }) => circle_id,
  },
  AddPatientToCircle: {
    load: () => import('./invite/AddPatientToCircle'),
    about: ({ circle_id }) => circle_id,
  },
  CircleDocument: {
    load: () => import('./documents/CircleDocument'),
    // Two folders of one circle are different subjects: folder 5 of circle 7 gives [7, 5], the top
    // gives [7, undefined]. `folderName` is left out because it only accompanies the id.
    about: ({ circle_id, folderID }) => [circle_id, folderID],
  },
  AddCircleQRScan: { load: () => import('./add/AddCircleQRScan'), about: FOR_ASKER },
  CircleChatMigration: {
    load: () => import('./chat/CircleChatMigration'),
    about: ({ CircleDetails }) => CircleDetails.id,
  },
  LiveStreamViewer: {
    load: () => import('./live/LiveStreamViewer'),
    about: ({ circle_id }) => circle_id,
    isWide: true,
  },
  LiveStreamSchedule: {
    load: () => import('./live/LiveStreamSchedule'),
    about: ({ circle_id, fromDate }) => [circle_id, fromDate],
  },
  ScheduleDetail: {
    load: () => import('./live/ScheduleDetail'),
    about: ({ schedule_id }) => schedule_id,
  },
  CreateSchedule: {
    load: () => import('./live/CreateSchedule'),
    // Editing session 12 in circle 7 gives [7, 12], while planning a new one there gives [7,
    // undefined], so the two stay distinct.
    about: ({ circle_id, schedule_id }) => [circle_id, schedule_id],
  },
};

/** The tab's own screen. */
export const circleTab: ScreenEntry = { load: () => import('./list/CircleList') };
