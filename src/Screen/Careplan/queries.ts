import { type InfiniteData, useQuery, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import { type Page, usePages } from '../../api/pages';
import type { PersonDisease } from '../../api/records/carePlans';

export const JOINED = ['careplans', 'joined'];

/** The plans that the doctor has joined, the latest change first; of one patient when given. */
export const useCareplans = (keyword: string, person_id?: number | string) =>
  usePages<PersonDisease>({
    queryKey: [...JOINED, keyword, person_id],
    load: (page) =>
      backEnd().getCarePlanList({
        limit: 15,
        page,
        sort: 'updated_at',
        sort_by: 'desc',
        is_accepted: 1,
        keyword,
        ...(person_id ? { person_id } : {}),
      }),
  });

/** How many care teams wait for the doctor's answer. */
export const useInvitationCount = () =>
  useQuery({
    queryKey: ['careplans', 'invitations', 'count'],
    queryFn: async () =>
      (
        await backEnd().getCarePlanList({
          limit: 1000,
          sort: 'created_at',
          sort_by: 'desc',
          is_accepted: 0,
        })
      ).total ?? 0,
  });

/** Reads the lists and the invitations anew, from the first page whatever was loaded. */
export const useCareplanReload = () => {
  const cache = useQueryClient();
  return () => {
    cache.setQueriesData<InfiniteData<Page<PersonDisease>>>(
      { queryKey: JOINED },
      (loaded) =>
        loaded && { pages: loaded.pages.slice(0, 1), pageParams: loaded.pageParams.slice(0, 1) },
    );
    void cache.invalidateQueries({ queryKey: ['careplans'] });
  };
};

/** Nobody waits for it, and the plan opens all the same when it fails. */
export const markCareplanRead = (id: number) =>
  void backEnd()
    .readPersonDiseases(id)
    .catch(() => {});
