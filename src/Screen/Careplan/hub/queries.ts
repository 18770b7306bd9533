import { useIsFocused } from '@react-navigation/native';
import {
  type InfiniteData,
  type QueryClient,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { type Page, pageOfPaginator, usePages } from '../../../api/pages';
import type { CareplanFlag, PersonDisease } from '../../../api/records/carePlans';
import type { DoctorTopic } from '../../../api/records/topics';
import type { GivenId } from '../../../api/records/values';
import { bodyOf, dataOf, request } from '../../../api/request';
import { JOINED } from '../queries';

/** A plan as one of the lists has it. */
const listedPlan = (cache: QueryClient, id: GivenId) =>
  cache
    .getQueriesData<InfiniteData<Page<PersonDisease>>>({ queryKey: JOINED })
    .flatMap(([, list]) => list?.pages ?? [])
    .flatMap(({ rows }) => rows)
    .find((plan) => String(plan.id) === String(id));

/** Read anew whenever the doctor comes back to it. */
export const useCarePlan = (id: GivenId = '') => {
  const cache = useQueryClient();
  return useQuery({
    queryKey: ['get_care_plan_detail', String(id)],
    queryFn: async () => dataOf(await request().getCarePlanDetail(id)),
    enabled: useIsFocused() && !!id,
    placeholderData: () => listedPlan(cache, id),
  });
};

const SHOWN_TOPICS: DoctorTopic['type'][] = [6, 7, 8, 10, 12];

export const usePlanTopics = (planId: GivenId = '') =>
  usePages({
    queryKey: ['list_topic_with_a_patient', String(planId)],
    load: async (page) =>
      pageOfPaginator(
        await request().getCareplanTopics(planId, {
          limit: 10,
          sort: 'updated_at',
          sort_by: 'desc',
          types: SHOWN_TOPICS,
          page,
        }),
      ),
    enabled: useIsFocused() && !!planId,
  });

export const usePlanDocuments = (planId: GivenId = '', personId: GivenId = '') =>
  usePages({
    queryKey: ['document_report', String(personId), String(planId)],
    load: async (page) =>
      pageOfPaginator(
        await request().getCarePlanDocument(personId, {
          limit: 20,
          page,
          person_diseases_id: planId,
          sort: 'created_at',
          sort_by: 'desc',
        }),
      ),
    enabled: useIsFocused() && !!planId && !!personId,
  });

/** The top of the plan's folders. */
export const useOtherDocuments = (planId: GivenId = '') =>
  usePages({
    queryKey: ['other_document_report', String(planId)],
    load: async (page_num) => {
      const { data, current_page, last_page } = bodyOf(
        await request().getCarePlanDocumentOther({
          page_size: 20,
          page_num,
          person_disease_id: planId,
          type: 4,
          parent_id: 0,
        }),
      );
      return { rows: data ?? [], page: current_page, lastPage: last_page };
    },
    enabled: useIsFocused() && !!planId,
  });

/** Tells the server that the doctor has seen what is new. Nobody waits for it. */
export const markSeen = async ({ id, sign }: PersonDisease, flag: CareplanFlag) => {
  if (sign && !Number(sign[flag])) return;
  const seen = { [flag]: 0 };
  try {
    const { id: signId } = sign ?? dataOf(await request().getCareplanSign(id, seen));
    await request().updateCareplanSign(signId, seen);
  } catch {
    // It stays new until the plan is opened again.
  }
};

/** How the plan's health information read before, the latest change first. */
export const useCareplanHistory = (planId: GivenId) =>
  usePages({
    queryKey: ['careplan_history', String(planId)],
    load: async (page) =>
      pageOfPaginator(
        await request().getCareplanHistory(planId, {
          limit: 10,
          page,
          sort: 'updated_at',
          sort_by: 'desc',
        }),
      ),
    enabled: useIsFocused(),
  });

/** The topics of all the doctor's patients. */
export const useTopics = () =>
  usePages({
    queryKey: ['list_topic'],
    load: async (page) => {
      const { data, meta } = bodyOf(await request().getListTopicUsers({ limit: 10, page })).data;
      return { rows: data ?? [], page: meta.page, lastPage: meta.last_page };
    },
    enabled: useIsFocused(),
  });
