/*
 * Holds the server reads behind a care plan's tabs and history, each as a paged list, and the mark
 * that says the doctor has seen something new. The lists put the plan's id into their cache keys
 * as text, so 7 and '7' share one entry. The lists for the tabs stay idle until the ids they need
 * are known. Marking goes the other way: it writes to the server and names the care plans' key to
 * sendMark.
 */
import { backEnd } from '../../../api/backEnd';
import { LAST_CHANGED_FIRST, NEWEST_FIRST, usePages } from '../../../api/pages';
import type { CareplanFlag, PersonDisease } from '../../../api/records/carePlans';
import type { DoctorTopic } from '../../../api/records/topics';
import type { GivenId } from '../../../api/records/values';
import { sendMark } from '../../../api/reload';
import { topicLists } from '../../Topic/queries';
import { CAREPLANS, HISTORY, uploadsKey } from '../queries';

const SHOWN_TOPICS: DoctorTopic['type'][] = [6, 7, 8, 10, 12];

/**
 * The default covers a plan that isn't known yet: '' is falsy, so enabled is false and no request
 * goes out with an empty id.
 */
export const usePlanTopics = (planId: GivenId = '') =>
  usePages({
    queryKey: [...topicLists.ofPlan, String(planId)],
    load: (page) =>
      backEnd().getCareplanTopics(planId, {
        limit: 10,
        ...LAST_CHANGED_FIRST,
        types: SHOWN_TOPICS,
        page,
      }),
    enabled: !!planId,
  });

/**
 * The key starts with uploadsKey(planId), so invalidating that prefix reaches this list too. It
 * needs both ids, since the request is addressed by the person and only narrowed by the plan.
 */
export const usePlanDocuments = (planId: GivenId = '', personId: GivenId = '') =>
  usePages({
    queryKey: [...uploadsKey(planId), 'all', String(personId)],
    load: (page) =>
      backEnd().getCarePlanDocument(personId, {
        limit: 20,
        page,
        person_diseases_id: planId,
        ...NEWEST_FIRST,
      }),
    enabled: !!planId && !!personId,
  });

/** The top of the plan's folders. */
export const useOtherDocuments = (planId: GivenId = '') =>
  usePages({
    queryKey: ['other_document_report', String(planId)],
    // This call names its paging page_num and page_size, where the others use page and limit.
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

/** Tells the server that the doctor has seen what is new. */
export const markSeen = ({ id, sign }: PersonDisease, flag: CareplanFlag) => {
  // Stops when a sign exists and its flag is 0, '0', null or absent, as Number gives 0 or NaN for
  // these. A plan without a sign goes on, because nothing is known about it yet.
  if (sign && !Number(sign[flag])) return;
  const seen = { [flag]: 0 };
  const send = async () => {
    // The update is addressed by the sign's own id, not the plan's, so a plan that came without a
    // sign has to ask for one first.
    const { id: signId } = sign ?? (await backEnd().getCareplanSign(id, seen));
    await backEnd().updateCareplanSign(signId, seen);
  };
  // The request has already started here, and its promise is handed over; markSeen returns
  // nothing, so callers can't wait for it.
  sendMark(send(), CAREPLANS);
};

/** How the plan's health information read before, the latest change first. */
export const useCareplanHistory = (planId: GivenId) =>
  usePages({
    queryKey: [HISTORY, String(planId)],
    load: (page) =>
      backEnd().getCareplanHistory(planId, {
        limit: 10,
        page,
        ...LAST_CHANGED_FIRST,
      }),
  });
