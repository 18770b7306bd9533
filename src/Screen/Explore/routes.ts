/*
 * Ties each screen name of this area to the parameters it takes and to a loader that imports the
 * screen's module only when it is called. A screen about one circle, organisation or workspace
 * also has `about`, which takes the id out of its parameters; the other screens have no parameters
 * and no `about`.
 */
import type { Id } from '../../api/records/values';
import type { Workspace } from '../../api/records/workspaces';
import type { AreaRoutes } from '../../navigation/route';

export type ExploreParams = {
  ExploreCircleList: undefined;
  ExploreMemberOfCircle: { circle_id: Id; circle_name: string };
  ExploreOrganizationList: undefined;
  ExploreMemberOfOrganization: { OID: Id; title: string };
  ExploreWorkspaceList: undefined;
  ExploreMemberOfWorkspace: { WorkspaceItem: Workspace };
  ExploreZeva: undefined;
};

export const exploreRoutes: AreaRoutes<ExploreParams> = {
  ExploreCircleList: { load: () => import('./ExploreCircleList') },
  ExploreMemberOfCircle: {
    load: () => import('./ExploreMemberOfCircle'),
    about: ({ circle_id }) => circle_id,
  },
  ExploreOrganizationList: { load: () => import('./ExploreOrganizationList') },
  ExploreMemberOfOrganization: {
    load: () => import('./ExploreMemberOfOrganization'),
    about: ({ OID }) => OID,
  },
  ExploreWorkspaceList: { load: () => import('./ExploreWorkspaceList') },
  ExploreMemberOfWorkspace: {
    load: () => import('./ExploreMemberOfWorkspace'),
    // This screen is handed the whole record, so the id has to be read from within it.
    about: ({ WorkspaceItem }) => WorkspaceItem.id,
  },
  ExploreZeva: { load: () => import('./ExploreZeva') },
};
