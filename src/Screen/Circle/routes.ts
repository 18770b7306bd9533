import type { Circle } from '../../api/records/circles';
import type { GivenId } from '../../api/records/values';
import type { AreaRoutes, OpenParams, RouteEntry } from '../../navigation/route';

export type CircleParams = {
  AddCircle: undefined;
  EditCircle: { circle_detail: Circle };
  CircleInvitation: undefined;
  CircleWaiting: undefined;
  CircleDetail: { circle_id?: GivenId; isMember?: boolean; isCreating?: boolean };
  AddMemberToCircle: { circle_id: GivenId; title?: string };
  AddPatientToCircle: { circle_id: GivenId };
  /** `isConference`: a conference room's, to which nothing can be added */
  CircleDocument: { circle_id: GivenId; isConference?: boolean };
  AddCircleQRScan: { setCircleCode: (code: string) => void };
  CircleChatMigration: OpenParams;
};

export const circleRoutes: AreaRoutes<CircleParams> = {
  AddCircle: { load: () => import('./add/AddCircle') },
  EditCircle: { load: () => import('./edit/EditCircle') },
  CircleInvitation: { load: () => import('./list/CircleInvitation') },
  CircleWaiting: { load: () => import('./list/CircleWaiting') },
  CircleDetail: { load: () => import('./detail/CircleDetail'), recordId: 'circle_id' },
  AddMemberToCircle: { load: () => import('./invite/AddMemberToCircle') },
  AddPatientToCircle: { load: () => import('./invite/AddPatientToCircle') },
  CircleDocument: {},
  AddCircleQRScan: { load: () => import('./add/AddCircleQRScan') },
  CircleChatMigration: {},
};

/** The tab's own screen. */
export const circleTab: RouteEntry = { load: () => import('./list/CircleList') };
