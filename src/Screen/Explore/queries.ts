/*
 * Defines the paged searches behind the explore lists. Each gives `usePages` a key and a loader
 * for one page. The key contains the keyword and, for members, the id of what they belong to;
 * whatever else a loader comes to depend on must go into it too, or different searches would share
 * their results.
 */
import { backEnd } from '../../api/backEnd';
import { usePages } from '../../api/pages';
import type { Id } from '../../api/records/values';
import { memberOfOrganisation, memberOfWorkspace } from './records';

/** The first page goes without a number. */
const pageFilter = (page: number, keyword: string) => ({
  limit: 10,
  keyword,
  ...(page > 1 && { page }),
});

export const useExploreCircles = (keyword: string) =>
  usePages({
    queryKey: ['list_circle_explore', keyword],
    // Unlike the others, this one sends the page number with every request, the first included,
    // and asks for 20 entries instead of 10.
    load: (page_num) =>
      backEnd().getMyCircles({ page_num, page_size: 20, status: 'accepted', keyword }),
  });

export const useExploreCircleMembers = (circleId: Id, keyword: string) =>
  usePages({
    queryKey: ['list_circle_members', circleId, keyword],
    // For page 1 the filter is just the limit, the keyword and the status; for page 3 it also has
    // `page: 3`.
    load: (page) =>
      backEnd().getCircleMembers(circleId, {
        ...pageFilter(page, keyword),
        status: 'accepted',
      }),
  });

export const useOrganisations = (keyword: string) =>
  usePages({
    queryKey: ['list_organization', keyword],
    load: (page) => backEnd().getOrg({ ...pageFilter(page, keyword), status: 'accepted' }),
  });

export const useOrganisationMembers = (orgId: Id, keyword: string) =>
  usePages({
    queryKey: ['list_member_organization', orgId, keyword],
    load: async (page) => {
      const filter = { ...pageFilter(page, keyword), orgId, status: 1 } as const;
      // Everything but the members themselves is passed on as it came, so the paging details reach
      // `usePages`.
      const { data, ...paging } = await backEnd().getOrgMember(filter);
      // Missing data becomes null, while an empty page stays an empty list. The mapping gives
      // these members the same form as those of a workspace, so one row component can draw both.
      return { data: data?.map(memberOfOrganisation) ?? null, ...paging };
    },
  });

export const useExploreWorkspaces = (keyword: string) =>
  usePages({
    queryKey: ['list_workspace_explore', keyword],
    load: (page) => backEnd().getClinics(pageFilter(page, keyword)),
  });

export const useExploreWorkspaceMembers = (workspaceId: Id, keyword: string) =>
  usePages({
    queryKey: ['list_workspace_member', keyword, workspaceId],
    load: async (page) => {
      const { data, meta } = await backEnd().getWorkspaceMemberByWID(
        workspaceId,
        pageFilter(page, keyword),
      );
      // Of the answer, only the mapped members and `meta` are passed on.
      return { data: data?.map(memberOfWorkspace) ?? null, meta };
    },
  });
