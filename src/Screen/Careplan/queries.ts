import { useQuery } from '@tanstack/react-query';
import { pageOfPaginator, usePages } from '../../api/pages';
import type { PersonDisease } from '../../api/records/carePlans';
import { dataOf, request } from '../../api/request';

/** The plans that the doctor has joined, the latest change first; of one patient when given. */
export const useCareplans = (keyword: string, person_id?: number | string) =>
  usePages<PersonDisease>({
    queryKey: ['careplans', 'joined', keyword, person_id],
    load: async (page) =>
      pageOfPaginator(
        await request().getCarePlanList({
          limit: 15,
          page,
          sort: 'updated_at',
          sort_by: 'desc',
          is_accepted: 1,
          keyword,
          ...(person_id ? { person_id } : {}),
        }),
      ),
  });

/** How many care teams wait for the doctor's answer. */
export const useInvitationCount = () =>
  useQuery({
    queryKey: ['careplans', 'invitations', 'count'],
    queryFn: async () =>
      dataOf(
        await request().getCarePlanList({
          limit: 1000,
          sort: 'created_at',
          sort_by: 'desc',
          is_accepted: 0,
        }),
      ).total ?? 0,
  });

/** Nobody waits for it, and the plan opens all the same when it fails. */
export const markCareplanRead = (id: number) =>
  void request()
    .readPersonDiseases(id)
    .catch(() => {});
