import { acceptedBody } from '../../api/acceptedBody';
import { pageOfEnvelope, pageOfPaginator, usePages } from '../../api/pages';
import type { Id } from '../../api/records/values';
import { request } from '../../api/request';
import { memberOfOrganisation, memberOfWorkspace } from './records';

const LIMIT = 10;

/** The first page goes without a number. */
const pageFilter = (page: number, keyword: string) => ({
  limit: LIMIT,
  keyword,
  ...(page > 1 && { page }),
});

type Paging = { current_page: number; last_page: number };

const pagingOf = ({ current_page, last_page }: Paging) => ({
  page: current_page,
  lastPage: last_page,
});

export const useMyCircles = (keyword: string) =>
  usePages({
    queryKey: ['list_circle_explore', keyword],
    load: async (page_num) =>
      pageOfEnvelope(
        await request().getMyCircles({ page_num, page_size: 20, status: 'accepted', keyword }),
      ),
  });

export const useCircleMembers = (circleId: Id, keyword: string) =>
  usePages({
    queryKey: ['list_circle_members', circleId, keyword],
    load: async (page) =>
      pageOfPaginator(
        await request().getCircleMembers(circleId, {
          ...pageFilter(page, keyword),
          status: 'accepted',
        }),
      ),
  });

export const useOrganisations = (keyword: string) =>
  usePages({
    queryKey: ['list_organization', keyword],
    load: async (page) => {
      const filter = { ...pageFilter(page, keyword), status: 'accepted' } as const;
      const { data: rows, ...paging } = acceptedBody(await request().getOrg(filter));
      return { rows, ...pagingOf(paging) };
    },
  });

export const useOrganisationMembers = (orgId: Id, keyword: string) =>
  usePages({
    queryKey: ['list_member_organization', orgId, keyword],
    load: async (page) => {
      const filter = { ...pageFilter(page, keyword), orgId, status: 1 } as const;
      const { data, ...paging } = acceptedBody(await request().getOrgMember(filter));
      return { rows: data.map(memberOfOrganisation), ...pagingOf(paging) };
    },
  });

export const useWorkspaces = (keyword: string) =>
  usePages({
    queryKey: ['list_workspace_explore', keyword],
    load: async (page) => pageOfPaginator(await request().getClinics(pageFilter(page, keyword))),
  });

export const useWorkspaceMembers = (workspaceId: Id, keyword: string) =>
  usePages({
    queryKey: ['list_workspace_member', keyword, workspaceId],
    load: async (page) => {
      const { data, meta } = acceptedBody(
        await request().getWorkspaceMemberByWID(workspaceId, pageFilter(page, keyword)),
      );
      return { rows: data.map(memberOfWorkspace), ...pagingOf(meta) };
    },
  });
