/*
 * Declares which parameters each workspace screen takes and how its code is loaded. The parameter
 * types serve the screens' `useRoute` calls as well as the table, so a renamed parameter shows up
 * as a type error in both.
 */
import type { GivenId, Id } from '../../api/records/values';
import type { AreaRoutes } from '../../navigation/route';

/**
 * The parameters are optional, so each screen has to cope without them.
 */
export type WorkspaceParams = {
  GroupDoctor: undefined;
  WorkspaceListingScreen: undefined;
  WorkspaceMemberList: { id?: Id };
  WorkspaceMemberDetail: { doctor_id?: GivenId };
  WorkspaceAttendScreen: undefined;
  WorkspaceChatMember: { channelId?: string };
};

/**
 * The imports are functions, so that a screen's module is loaded only when its `load` is called.
 * `about` picks the id that a screen deals with and may return undefined; routes without
 * parameters have none.
 */
export const workspaceRoutes: AreaRoutes<WorkspaceParams> = {
  GroupDoctor: { load: () => import('./Colleagues') },
  WorkspaceListingScreen: { load: () => import('./WorkspaceListingScreen') },
  WorkspaceMemberList: {
    load: () => import('./contractOnly/WorkspaceMemberList'),
    about: ({ id }) => id,
  },
  WorkspaceMemberDetail: {
    load: () => import('./WorkspaceMemberDetail'),
    about: ({ doctor_id }) => doctor_id,
  },
  WorkspaceAttendScreen: { load: () => import('./WorkspaceAttendScreen') },
  WorkspaceChatMember: {
    load: () => import('./contractOnly/WorkspaceChatMember'),
    about: ({ channelId }) => channelId,
  },
};
