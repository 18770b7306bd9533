import { useFocusEffect } from '@react-navigation/native';
import { keepPreviousData, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { backEnd } from '../../api/backEnd';
import type { HomeStatistic } from '../../api/records/workspaces';
import { ALREADY_READ, READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import { getToken } from '../../session/currentSession';
import { meQuery } from '../../session/meQuery';
import { useSession } from '../../session/useSession';
import { useWorkspaceId } from '../../session/useWorkspaceId';
import { WORKSPACE } from '../../session/workspaceQuery';
import { setConferenceListId } from '../../store/actions';
import { OrganizationId } from '../../store/OrganizationId';
import { store, useAppSelector } from '../../store/store';
import { toServerDay } from '../../utils/dates';
import { hospitalNow } from '../../utils/hospitalClock';
import { useCurrentWorkspace } from '../Workspace/queries';
import { shownCircles } from './records';

/** What the key of the doctor's figures and next visits begins with. */
export const HOME_STATISTIC = 'home_screen_statistic';

const Keys = {
  statistic: [HOME_STATISTIC],
  services: ['refetchWsServices'],
  beds: ['home_beds'],
  voucherRole: ['voucher_role'],
  partnerMembers: ['list_member_organization_homruxa'],
  conference: ['current_conference'],
  conferenceCircles: ['list_conference_in_home'],
};

/** Reads all anew that is on the screen. */
export const useHomeRefresh = () => {
  const cache = useQueryClient();
  return () => void cache.refetchQueries({ type: 'active' }, { cancelRefetch: false });
};

const changing = [meQuery.queryKey, [WORKSPACE], Keys.statistic, Keys.services, Keys.beds];

/** In milliseconds: lets the requests of the newly opened screen go first. */
const AFTER_LEAVING = 1000;

/**
 * Reloads the home's data after the doctor has left it, so that it is recent when he comes back.
 */
export const useReadingWhenLeft = () => {
  const cache = useQueryClient();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const read = useCallback(() => {
    for (const queryKey of changing)
      for (const query of cache.getQueryCache().findAll({ queryKey }))
        if (query.getObserversCount() > 0) query.fetch().catch(() => {});
  }, [cache]);

  useFocusEffect(
    useCallback(() => {
      clearTimeout(timer.current);
      return () => {
        timer.current = setTimeout(read, AFTER_LEAVING);
      };
    }, [read]),
  );
  useEffect(() => () => clearTimeout(timer.current), []);
};

const loadConferenceIds = async () => {
  const token = getToken();
  const ids = (await backEnd().getMeNonMobile()).conference ?? [];
  if (getToken() === token) store.dispatch(setConferenceListId(ids));
  return ids;
};

/** Keeps the doctor's profile and his conferences up to date in the store. */
export const useProfileUpdates = () => {
  // The screens read these values from the store, so a query's own state needn't redraw them.
  const notifyOnChangeProps: [] = [];
  // The splash screen or the sign-in has just loaded the profile.
  useScreenQuery({ ...meQuery, enabled: true, refetchOnMount: false, notifyOnChangeProps });
  useScreenQuery({
    ...READ_ONCE,
    queryKey: ['get_me_non_mobile'],
    queryFn: loadConferenceIds,
    notifyOnChangeProps,
  });
};

/** Throw on any error: shown as zeros, the day would look free. */
const loadStatistic = async (doctorId: number): Promise<Partial<HomeStatistic>> => {
  const dateTime = hospitalNow().subtract(15, 'minute').format('YYYY/MM/DD HH:mm');
  const data = await backEnd().getWorkspaceStatistic(doctorId, { dateTime, time_type: 3 });
  if (data?.error) throw new Error('The figures hold an error');
  return data ?? {};
};

/** The doctor's figures and what is coming up for him. */
export const useHomeStatistic = () => {
  const doctorId = useSession()?.doctorID;
  return useScreenQuery({
    queryKey: [...Keys.statistic, doctorId],
    queryFn: () => loadStatistic(Number(doctorId)),
    enabled: !!doctorId,
    gcTime: 25_000,
    ...ALREADY_READ,
  });
};

/**
 * Whether the clinical reference can be opened. Once shown, its button stays, so that it doesn't
 * vanish under the finger.
 */
const useReference = () => {
  const { data, isLoading } = useScreenQuery({
    ...READ_ONCE,
    queryKey: Keys.services,
    queryFn: () => backEnd().wsServices(),
    ...ALREADY_READ,
  });
  const [isOffered, setOffered] = useState(false);
  if (data?.utd && !isOffered) setOffered(true);
  return { isOffered, isLoading };
};

/** How many patients have results of a visit to the current workspace. */
const useHealthRecordCount = () => {
  const clinic_id = useWorkspaceId();
  const { data, isPlaceholderData, isLoading } = useScreenQuery({
    queryKey: ['get-health-records', 'count', clinic_id],
    queryFn: async () => {
      const count = { clinic_id, returntype: 'countrecord' } as const;
      return (await backEnd().getHealthRecordList(count)).total;
    },
    enabled: !!clinic_id,
    placeholderData: keepPreviousData,
    ...ALREADY_READ,
  });
  return { count: data ?? 0, isCounting: isPlaceholderData || isLoading };
};

const SUNDAY = 0;
const SATURDAY = 6;

/** This week's beds of the current workspace. */
const useBedSummary = () => {
  const workspace_id = useWorkspaceId();
  return useScreenQuery({
    queryKey: [...Keys.beds, workspace_id],
    queryFn: async () => {
      const from = toServerDay(hospitalNow().day(SUNDAY));
      const to = toServerDay(hospitalNow().day(SATURDAY));
      return await backEnd().getRoomBedInHome({ workspace_id, from, to });
    },
    enabled: !!workspace_id,
    ...ALREADY_READ,
  }).data;
};

/** What most doctors' home shows. The splash screen reads it ahead, so that the home opens filled. */
export const useHomeData = () => ({
  statistic: useHomeStatistic(),
  clinic: useCurrentWorkspace(ALREADY_READ),
  reference: useReference(),
  healthRecords: useHealthRecordCount(),
  beds: useBedSummary(),
});

const VOUCHER_ROLES = [1, 12, 13];

export const useHasVouchers = () => {
  const { data } = useScreenQuery({
    ...READ_ONCE,
    queryKey: Keys.voucherRole,
    queryFn: async () => (await backEnd().checkVoucherRole())?.[0]?.partner_role_id ?? 0,
    staleTime: Infinity,
  });
  return VOUCHER_ROLES.includes(data ?? 0);
};

export const usePartnerMembers = () =>
  useScreenQuery({
    queryKey: Keys.partnerMembers,
    queryFn: async () => {
      const page = { limit: 10, orgId: OrganizationId.RUXACARE, status: 1 } as const;
      return (await backEnd().getOrgMember(page)).data ?? [];
    },
  });

const newest = { page_num: 1, order: 'desc', sort_by: 'start_date' } as const;

/** The latest of the doctor's conferences. */
export const useCurrentConference = () => {
  const ids = useAppSelector((state) => state.authStackReducer.conferenceListId);
  return useScreenQuery({
    queryKey: [...Keys.conference, ids],
    queryFn: async () => {
      const conference_ids = ids.join(',');
      const page = { conference_ids, ...newest, page_size: 1 };
      return (await backEnd().getConferenceList(page)).data?.[0] ?? null;
    },
    enabled: !!ids,
  }).data;
};

const loadCircles = async (query?: { is_faculty: 1 }) =>
  (await backEnd().getConferenceCircleList({ ...query, ...newest, page_size: 3 })).data ?? [];

/** The rooms that the conference home shows. */
export const useConferenceCircles = () =>
  useScreenQuery({
    queryKey: Keys.conferenceCircles,
    queryFn: async () => {
      const [faculty, latest] = await Promise.all([loadCircles({ is_faculty: 1 }), loadCircles()]);
      return shownCircles(faculty, latest);
    },
  });
