import { backEnd } from '../../api/backEnd';
import { NEWEST_FIRST, rowsOf, usePages } from '../../api/pages';
import type { CircleMember, CirclePatient } from '../../api/records/circles';
import type { RequestFailure } from '../../api/records/reply';
import type { GivenId, Id, Milliseconds } from '../../api/records/values';
import { reload } from '../../api/reload';
import { Refused } from '../../api/request';
import { unlessGone } from '../../api/unlessGone';
import { untilThere } from '../../api/untilThere';
import { READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import { translate } from '../../i18n/i18n';
import { useSession } from '../../session/useSession';
import { queryClient, REFRESH_SOON } from '../../utils/queryClient';
import { serverClock } from '../../utils/serverClock';
import {
  CircleMemberStatus,
  type CircleMemberTab,
  CircleType,
  isEnterable,
  memberTabs,
  rightsIn,
} from './records';

/** Ids from pushes and links are strings, so convert them. */
const keyOf = (name: string, circleId: GivenId | undefined) => [name, Number(circleId)];

export const circleKeys = {
  list: ['list_circle'],
  detail: (id: GivenId) => keyOf('circle_detail', id),
  statistic: (id: GivenId) => keyOf('circle_statistic', id),
  members: (id: GivenId) => keyOf('list_circle_member', id),
  membership: (id: GivenId) => keyOf('circle_membership', id),
  sessions: (id: GivenId) => keyOf('getCircleSchedule', id),
  newestPost: (id: GivenId) => keyOf('what-is-new-qa', id),
};

type MyStatus = 'accepted' | 'pending' | 'waiting';

/** The circles that the doctor is in, that invited him, or that he asked to join. */
export const useMyCircles = (status: MyStatus, keyword = '') =>
  usePages({
    queryKey: [...circleKeys.list, status, keyword],
    load: (page_num) => {
      const page = { status, page_num, page_size: 20 };
      if (status !== 'accepted') return backEnd().getMyCircles(page);
      return backEnd().getMyCircles({ ...page, ...NEWEST_FIRST, keyword });
    },
  });

export const useCircleCount = (status: MyStatus) =>
  useScreenQuery({
    queryKey: [...circleKeys.list, 'count', status],
    queryFn: async () => (await backEnd().getMyCircles({ status })).page?.total ?? 0,
  });

/** A circle; null if it was deleted. With `isAwaited`, until its room can be entered. */
export const useCircle = (circleId: GivenId, isAwaited = false) =>
  useScreenQuery({
    refetchInterval: untilThere(
      (circle) => !isAwaited || !circle || isEnterable(circle),
      REFRESH_SOON,
    ),
    queryKey: circleKeys.detail(circleId),
    queryFn: async () => {
      const circle = await backEnd().getCircleDetail(circleId).catch(unlessGone);
      return circle?.id ? circle : null;
    },
  });

/**
 * Loads the doctor's own membership, whatever its status, since the list on the screen may be
 * outdated.
 */
export const useReadMembership = () => {
  const userId = useSession()?.userID;
  return async (circleId: GivenId): Promise<CircleMember | null> =>
    userId ? backEnd().getMemberCircle(circleId, userId) : null;
};

/**
 * For `catch`: the server doesn't tell the doctor that he has been taken out of the circle. Its open
 * screen then shows it, too.
 */
export const useRefusedMember = (circleId: GivenId | undefined) => {
  const readMembership = useReadMembership();
  return async (failure: Partial<RequestFailure>): Promise<never> => {
    if (!circleId || !failure.response || failure.response.status === 401) throw failure;
    const own = await readMembership(circleId);
    if (own?.status === CircleMemberStatus.joined) throw failure;
    queryClient.setQueryData(circleKeys.membership(circleId), own);
    throw new Refused({ status: 403, data: { message: translate('circle.notMember') } });
  };
};

/** For `catch`: this service refuses with a server error (5xx), but gives its reason in words. */
const asRefusal = (failure: RequestFailure): never => {
  const { status, data } = failure.response ?? {};
  throw status === 500 ? new Refused({ status: 422, data }) : failure;
};

export const admitMember = (memberId: Id) =>
  backEnd().acceptMemberToCirclePublic(memberId).catch(asRefusal);

export const endMembership = (memberId: Id) =>
  backEnd().rejectMemberToCircle(memberId).catch(asRefusal);

type Reading = { enabled?: boolean; refetchOnMount?: boolean };

export const useMembership = (circleId: GivenId, options?: Reading) => {
  const read = useReadMembership();
  return useScreenQuery({
    ...options,
    queryKey: circleKeys.membership(circleId),
    queryFn: () => read(circleId),
  });
};

/** Whether whoever writes there is a doctor: an open circle has patients, too. */
export const useIsForDoctors = (circleId: GivenId) => {
  const { data: circle } = useCircle(circleId);
  return !!circle && circle.type !== CircleType.open;
};

/** Undefined until the circle is loaded */
export const useCircleRights = (circleId: GivenId) => {
  const userId = useSession()?.userID;
  const { data: circle } = useCircle(circleId);
  const { data: own } = useMembership(circleId);
  return circle ? rightsIn(circle, userId, own) : undefined;
};

export const useCircleStatistic = (circleId: GivenId, options?: Reading) =>
  useScreenQuery({
    ...options,
    queryKey: circleKeys.statistic(circleId),
    queryFn: () => backEnd().getCircleStatistic(circleId),
  });

export const useCircleMembers = (circleId: GivenId, tab: CircleMemberTab | undefined) =>
  usePages({
    queryKey: [...circleKeys.members(circleId), tab],
    load: (page_num) =>
      backEnd().getCircleMembersList({
        circle_id: circleId,
        page_num,
        page_size: 50,
        ...(tab !== undefined && memberTabs[tab].filter),
      }),
    enabled: tab !== undefined,
  });

export type Invitable = Required<CirclePatient>;

/**
 * Only patients with an account can be invited. Loads them all at once, so that "select all" means
 * all.
 */
export const usePatientsOutside = (circle_id: GivenId, keyword: string) => {
  const explain = useRefusedMember(circle_id);
  return usePages({
    ...READ_ONCE,
    queryKey: ['list_circle_add_patient', Number(circle_id), keyword],
    load: async (page_num) => {
      const page = { circle_id, keyword, page_num, page_size: 10_000 };
      const { data, ...paging } = await backEnd().getAddPatientForCircle(page).catch(explain);
      return { ...paging, data: data?.filter((one): one is Invitable => !!one.user) ?? [] };
    },
  });
};

type SessionsFrom = { circle_id: GivenId; from_date: Milliseconds; page_size: number };

/** The sessions that begin from then on, the earliest first */
export const readSessions = async (from: SessionsFrom) => {
  const page = { page_num: 1, sort_by: 'schedule_date', order: 'asc' } as const;
  return rowsOf(await backEnd().getListCircleSchedule({ ...from, to_date: 0, ...page }));
};

const DAY = 24 * 3_600_000;

/** From yesterday on: one that is running has begun before. */
export const readComingSessions = (circle_id: GivenId) =>
  readSessions({ circle_id, from_date: serverClock.now() - DAY, page_size: 1000 });

export const useCircleSessions = (circleId: GivenId, options?: Reading) =>
  useScreenQuery({
    ...options,
    queryKey: circleKeys.sessions(circleId),
    queryFn: () => readComingSessions(circleId),
  });

export const useNewestPost = (circleId: GivenId, options?: Reading) =>
  useScreenQuery({
    ...options,
    queryKey: circleKeys.newestPost(circleId),
    queryFn: async () => {
      const newest = { page_size: 1, page_num: 1, sort_by: 'created_at' };
      const posts = await backEnd().getCircleTopicList({ circle_id: circleId, ...newest });
      return posts.data?.[0] ?? null;
    },
  });

export const reloadCircleList = () => reload(circleKeys.list);

/** Reloads everything about the circle, and the lists in which it stands. */
export const reloadCircle = (circleId: GivenId) =>
  reload(
    ...Object.values(circleKeys).map((key) => (typeof key === 'function' ? key(circleId) : key)),
  );
