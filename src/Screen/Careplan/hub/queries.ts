import { type InfiniteData, type QueryClient, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { type Page, usePages } from '../../../api/pages';
import type { CareplanFlag, PersonDisease } from '../../../api/records/carePlans';
import type { DoctorTopic } from '../../../api/records/topics';
import type { GivenId } from '../../../api/records/values';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { JOINED } from '../queries';

/** A plan as one of the lists has it. */
const listedPlan = (cache: QueryClient, id: GivenId) =>
  cache
    .getQueriesData<InfiniteData<Page<PersonDisease>>>({ queryKey: JOINED })
    .flatMap(([, list]) => list?.pages ?? [])
    .flatMap(({ rows }) => rows)
    .find((plan) => String(plan.id) === String(id));

/**
 * Read anew whenever the doctor comes back to it. `known` is also what one of the lists says, which
 * may be old.
 */
export const useCarePlan = (id: GivenId = '') => {
  const cache = useQueryClient();
  const query = useScreenQuery({
    queryKey: ['get_care_plan_detail', String(id)],
    queryFn: async () => {
      if (!id) throw new Error('No care plan named');
      return await backEnd().getCarePlanDetail(id);
    },
  });
  return { query, known: query.data ?? listedPlan(cache, id) };
};

const SHOWN_TOPICS: DoctorTopic['type'][] = [6, 7, 8, 10, 12];

export const usePlanTopics = (planId: GivenId = '') =>
  usePages({
    queryKey: ['list_topic_with_a_patient', String(planId)],
    load: (page) =>
      backEnd().getCareplanTopics(planId, {
        limit: 10,
        sort: 'updated_at',
        sort_by: 'desc',
        types: SHOWN_TOPICS,
        page,
      }),
    enabled: !!planId,
  });

export const usePlanDocuments = (planId: GivenId = '', personId: GivenId = '') =>
  usePages({
    queryKey: ['document_report', String(personId), String(planId)],
    load: (page) =>
      backEnd().getCarePlanDocument(personId, {
        limit: 20,
        page,
        person_diseases_id: planId,
        sort: 'created_at',
        sort_by: 'desc',
      }),
    enabled: !!planId && !!personId,
  });

/** The top of the plan's folders. */
export const useOtherDocuments = (planId: GivenId = '') =>
  usePages({
    queryKey: ['other_document_report', String(planId)],
    load: (page_num) =>
      backEnd().getCarePlanDocumentOther({
        page_size: 20,
        page_num,
        person_disease_id: planId,
        type: 4,
        parent_id: 0,
      }),
    enabled: !!planId,
  });

/** Tells the server that the doctor has seen what is new. Nobody waits for it. */
export const markSeen = async ({ id, sign }: PersonDisease, flag: CareplanFlag) => {
  if (sign && !Number(sign[flag])) return;
  const seen = { [flag]: 0 };
  try {
    const { id: signId } = sign ?? (await backEnd().getCareplanSign(id, seen));
    await backEnd().updateCareplanSign(signId, seen);
  } catch {
    // It stays new until the plan is opened again.
  }
};

/** How the plan's health information read before, the latest change first. */
export const useCareplanHistory = (planId: GivenId) =>
  usePages({
    queryKey: ['careplan_history', String(planId)],
    load: (page) =>
      backEnd().getCareplanHistory(planId, {
        limit: 10,
        page,
        sort: 'updated_at',
        sort_by: 'desc',
      }),
  });

/** The topics of all the doctor's patients. */
export const useTopics = () =>
  usePages({
    queryKey: ['list_topic'],
    load: async (page) => (await backEnd().getListTopicUsers({ limit: 10, page })).data,
  });
