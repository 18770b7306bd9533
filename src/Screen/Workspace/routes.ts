import type { AreaRoutes, OpenParams } from '../../navigation/route';

export type WorkspaceParams = {
  GroupDoctor: OpenParams;
  WorkspaceListingScreen: undefined;
  WorkspaceMemberList: OpenParams;
  WorkspaceMemberDetail: OpenParams;
  WorkspaceAttendScreen: undefined;
  WorkspaceChatMember: OpenParams;
  ExploreMemberOfWorkspace: OpenParams;
  ExploreMemberOfOrganization: OpenParams;
  ExploreMemberOfCircle: OpenParams;
  ExploreOrganizationList: OpenParams;
  ExploreWorkspaceList: OpenParams;
  ExploreCircleList: OpenParams;
  SetupWorkingTimeSlot: undefined;
  ExploreZeva: OpenParams;
};

export const workspaceRoutes: AreaRoutes<WorkspaceParams> = {
  GroupDoctor: {},
  WorkspaceListingScreen: {},
  WorkspaceMemberList: {},
  WorkspaceMemberDetail: {},
  WorkspaceAttendScreen: {},
  WorkspaceChatMember: {},
  ExploreMemberOfWorkspace: {},
  ExploreMemberOfOrganization: {},
  ExploreMemberOfCircle: {},
  ExploreOrganizationList: {},
  ExploreWorkspaceList: {},
  ExploreCircleList: {},
  SetupWorkingTimeSlot: {},
  ExploreZeva: {},
};
