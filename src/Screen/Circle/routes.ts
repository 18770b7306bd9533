import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';

export type CircleParams = {
  AddCircle: OpenParams;
  EditCircle: OpenParams;
  CircleInvitation: undefined;
  CircleWaiting: OpenParams;
  CircleDetail: { circle_id?: number | string; isMember?: boolean; isCreating?: boolean };
  AddMemberToCircle: OpenParams;
  AddPatientToCircle: OpenParams;
  CircleDocument: OpenParams;
  AddCircleQRScan: OpenParams;
  CircleChatMigration: OpenParams;
};

export const circleRoutes: AreaRoutes<CircleParams> = {
  AddCircle: {},
  EditCircle: {},
  CircleInvitation: {},
  CircleWaiting: {},
  CircleDetail: {},
  AddMemberToCircle: {},
  AddPatientToCircle: {},
  CircleDocument: {},
  AddCircleQRScan: {},
  CircleChatMigration: {},
};

/** The tab's own screen. */
export const circleTab: RouteEntry = {};
