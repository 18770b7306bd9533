import {
  type InfiniteData,
  notifyManager,
  type QueryClient,
  useQuery,
  useQueryClient,
} from '@tanstack/react-query';
import { useCallback, useSyncExternalStore } from 'react';
import { backEnd } from '../../api/backEnd';
import { allRows, LAST_CHANGED_FIRST, NEWEST_FIRST, type Page, usePages } from '../../api/pages';
import type { PersonDisease } from '../../api/records/carePlans';
import type { RequestFailure } from '../../api/records/reply';
import type { GivenId } from '../../api/records/values';
import { reload, sendMark } from '../../api/reload';
import { READ_OFTEN, useScreenQuery } from '../../api/useScreenQuery';
import { localTime } from '../../utils/dates';
import { queryClient } from '../../utils/queryClient';
import { HOME_STATISTIC } from '../Home/queries';
import { asRead } from './records';

/** What the keys of all lists of plans begin with. */
export const CAREPLANS = ['careplans'];

type Loaded = InfiniteData<Page<PersonDisease>>;

const JOINED = [...CAREPLANS, 'joined'];

/** The plans that the doctor has joined, the latest change first; of one patient when given. */
export const useCareplans = (keyword: string, person_id?: number | string) =>
  usePages<PersonDisease>({
    queryKey: [...JOINED, keyword, person_id],
    load: (page) =>
      backEnd().getCarePlanList({
        limit: 15,
        page,
        ...LAST_CHANGED_FIRST,
        is_accepted: 1,
        keyword,
        ...(person_id ? { person_id } : {}),
      }),
  });

/** All of a patient's plans, the latest first, also those of teams that the doctor isn't in */
export const loadPlansOf = (person_id: GivenId) =>
  allRows((page) => backEnd().getCarePlanList({ ...NEWEST_FIRST, person_id, page }));

const isClosed = ({ response }: RequestFailure) => [403, 404].includes(response?.status ?? 0);

/** A plan to which the doctor may not belong; null if it is gone or he may not look at it. */
export const readOpenPlan = async (id: GivenId): Promise<PersonDisease | null> =>
  backEnd()
    .getCarePlanDetail(id)
    .catch((failure) => {
      if (isClosed(failure)) return null;
      throw failure;
    });

/** The plans as the lists have them. */
const listedPlans = (cache: QueryClient) =>
  cache
    .getQueriesData<Loaded>({ queryKey: JOINED })
    .flatMap(([, list]) => list?.pages ?? [])
    .flatMap(({ rows }) => rows);

/** What the key of each single plan begins with. */
export const DETAIL = 'get_care_plan_detail';

/** What the key of each plan's former texts begins with. */
export const HISTORY = 'careplan_history';

/**
 * What the keys begin with of all that an upload to a plan may change: the back end also reads it and
 * finds medicines and results there.
 */
export const uploadsKey = (planId: GivenId) => ['plan_uploads', String(planId)];

const planQuery = (id: GivenId = '') => ({
  queryKey: [DETAIL, String(id)],
  queryFn: async () => {
    if (!id) throw new Error('No care plan named');
    return await backEnd().getCarePlanDetail(id);
  },
});

type PatientOf = { planId?: GivenId; personId?: GivenId };

/**
 * A patient, once one of his plans is known. On a page that the browser has loaded anew, no list has
 * brought the plan: it is asked for.
 */
export const usePatient = ({ planId, personId }: PatientOf) => {
  const cache = useQueryClient();
  const follow = useCallback(
    (tell: () => void) => {
      const tellLater = notifyManager.batchCalls(tell);
      return cache.getQueryCache().subscribe((event) => {
        // Only an answer can bring him; each request has several events more.
        if (event.type === 'updated' && event.action.type === 'success') tellLater();
      });
    },
    [cache],
  );
  const patient = useSyncExternalStore(follow, () => {
    const opened = cache.getQueriesData<PersonDisease>({ queryKey: [DETAIL] });
    const plans = [...opened.flatMap(([, plan]) => plan ?? []), ...listedPlans(cache)];
    const plan =
      plans.find(({ id }) => String(id) === String(planId)) ??
      plans.find(({ person_id }) => personId && String(person_id) === String(personId));
    return plan?.person;
  });
  useQuery({ ...planQuery(planId), enabled: !!planId && !patient?.name, notifyOnChangeProps: [] });
  return patient;
};

export const usePatientName = (of: PatientOf) => usePatient(of)?.name;

/**
 * A plan, reloaded whenever the doctor comes back to it. Until then, `known` is the newest that he has
 * seen of it: as it was loaded before, or as a list has it.
 */
export const useCarePlan = (id: GivenId = '') => {
  const cache = useQueryClient();
  const query = useScreenQuery({ ...READ_OFTEN, ...planQuery(id) });
  const { data, error, isFetching } = query;
  if (data && !error && !isFetching) return { query, known: data };
  const listed = listedPlans(cache).find((plan) => String(plan.id) === String(id));
  const isNewer = !data || localTime(listed?.updated_at).isAfter(data.updated_at);
  return { query, known: isNewer ? listed : data };
};

/**
 * Changes the lists as they were loaded. What is said of them, such as that they may be old, stays
 * until they are read anew.
 */
const changeLists = (change: (loaded: Loaded) => Loaded) => {
  for (const query of queryClient.getQueryCache().findAll({ queryKey: JOINED }))
    if (query.state.data) query.setState({ data: change(query.state.data as Loaded) });
};

/** A doctor who comes back to the lists begins at their top. */
export const backToFirstPlans = () =>
  changeLists(({ pages, pageParams }) => ({
    pages: pages.slice(0, 1),
    pageParams: pageParams.slice(0, 1),
  }));

/** Reads the lists and the invitations anew, from the first page whatever was loaded. */
export const reloadCareplans = () => {
  backToFirstPlans();
  return reload(CAREPLANS, [HOME_STATISTIC]);
};

/**
 * The doctor has opened a plan: the lists know it at once. Nobody waits for the server, and the
 * plan opens all the same when that fails.
 */
export const markRead = (id: number) => {
  const marked = (page: Page<PersonDisease>) => ({
    ...page,
    rows: page.rows.map((plan) => (plan.id === id ? asRead(plan) : plan)),
  });
  changeLists((loaded) => ({ ...loaded, pages: loaded.pages.map(marked) }));
  sendMark(backEnd().readPersonDiseases(id), CAREPLANS);
};
