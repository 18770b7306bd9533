import { useFocusEffect } from '@react-navigation/native';
import { type QueryKey, useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef, useState } from 'react';
import { backEnd } from '../../api/backEnd';
import type { HomeStatistic } from '../../api/records/workspaces';
import { getToken } from '../../session/currentSession';
import { meQuery } from '../../session/meQuery';
import { setConferenceListId } from '../../store/actions';
import { OrganizationId } from '../../store/OrganizationId';
import { store, useAppSelector } from '../../store/store';
import { moment, toServerDay } from '../../utils/dates';
import { shownCircles } from './records';

const Keys = {
  statistic: ['home_screen_statistic'],
  services: ['refetchWsServices'],
  beds: ['home_beds'],
  voucherRole: ['voucher_role'],
  partnerMembers: ['list_member_organization_homruxa'],
  conference: ['current_conference'],
  facultyCircles: ['list_my_conference_in_home'],
  latestCircles: ['list_conference_in_home'],
};

/** What each home reads anew. */
const homes: Record<'default' | 'partner' | 'conference', QueryKey[]> = {
  default: [meQuery.queryKey, ['get-clinic-info'], Keys.statistic, Keys.services, Keys.beds],
  partner: [meQuery.queryKey, Keys.statistic, Keys.partnerMembers],
  conference: [meQuery.queryKey, Keys.conference, Keys.facultyCircles, Keys.latestCircles],
};

/** The requests of the screen that opens go first. */
const AFTER_LEAVING = 1000;

/**
 * Gives what reads a home anew, and does so whenever the doctor comes back: he may have changed
 * something. The default home is also read while he is away, so that he comes back to a recent one.
 */
export const useHomeRefresh = (home: keyof typeof homes) => {
  const cache = useQueryClient();

  const refresh = useCallback(() => {
    for (const queryKey of homes[home])
      void cache.refetchQueries({ queryKey, type: 'active' }, { cancelRefetch: false });
  }, [cache, home]);

  const hasOpened = useRef(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useFocusEffect(
    useCallback(() => {
      clearTimeout(timer.current);
      // On opening every query loads by itself.
      if (hasOpened.current) refresh();
      hasOpened.current = true;
      return () => {
        if (home === 'default') timer.current = setTimeout(refresh, AFTER_LEAVING);
      };
    }, [refresh, home]),
  );
  useEffect(() => () => clearTimeout(timer.current), []);
  return refresh;
};

const loadConferenceIds = async () => {
  const token = getToken();
  const ids = (await backEnd().getMeNonMobile()).conference ?? [];
  if (getToken() === token) store.dispatch(setConferenceListId(ids));
  return ids;
};

/** The splash or the sign-in has read the profile a moment before the home opens. */
const JUST_READ = 10_000;

/** Keeps the doctor's profile and his conferences up to date in the store. */
export const useProfileUpdates = () => {
  // The homes read the store, so that the loads themselves needn't draw them anew.
  const notifyOnChangeProps: [] = [];
  useQuery({ ...meQuery, staleTime: JUST_READ, notifyOnChangeProps });
  useQuery({ queryKey: ['get_me_non_mobile'], queryFn: loadConferenceIds, notifyOnChangeProps });
};

/** Figures with an error inside count as none; a refusal doesn't, or it would read as a free day. */
const loadStatistic = async (doctorId: number): Promise<Partial<HomeStatistic>> => {
  const dateTime = moment().subtract(15, 'minute').format('YYYY/MM/DD HH:mm');
  const data = await backEnd().getWorkspaceStatistic(doctorId, { dateTime, time_type: 3 });
  return data?.error ? {} : (data ?? {});
};

/** The doctor's figures and what is coming up for him. */
export const useHomeStatistic = () => {
  const doctorId = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo.id);
  return useQuery({
    queryKey: [...Keys.statistic, doctorId],
    queryFn: () => loadStatistic(Number(doctorId)),
    enabled: !!doctorId,
    gcTime: 25_000,
  });
};

/** Whether the clinical reference can be opened. Once offered it isn't taken away under the finger. */
export const useHasReference = () => {
  const { data } = useQuery({
    queryKey: Keys.services,
    queryFn: () => backEnd().wsServices(),
  });
  const [isOffered, setOffered] = useState(false);
  if (data?.utd && !isOffered) setOffered(true);
  return isOffered;
};

const useWorkspaceId = () => useAppSelector((state) => state.WorkspaceReducer.wsID);

/** How many patients have results of a visit to the current workspace. */
export const useHealthRecordCount = () => {
  const clinic_id = useWorkspaceId();
  const { data = 0, isFetching } = useQuery({
    queryKey: ['get-health-records', 'count', clinic_id],
    queryFn: async () => {
      const count = { clinic_id, returntype: 'countrecord' } as const;
      return (await backEnd().getHealthRecordList(count)).total;
    },
    enabled: !!clinic_id,
  });
  return { count: data, isLoading: isFetching };
};

const SUNDAY = 0;
const SATURDAY = 6;

/** This week's beds of the current workspace. */
export const useBedSummary = () => {
  const workspace_id = useWorkspaceId();
  return useQuery({
    queryKey: [...Keys.beds, workspace_id],
    queryFn: async () => {
      const from = toServerDay(moment().day(SUNDAY));
      const to = toServerDay(moment().day(SATURDAY));
      return await backEnd().getRoomBedInHome({ workspace_id, from, to });
    },
    enabled: !!workspace_id,
  }).data;
};

const VOUCHER_ROLES = [1, 12, 13];

export const useHasVouchers = () => {
  const { data } = useQuery({
    queryKey: Keys.voucherRole,
    queryFn: async () => (await backEnd().checkVoucherRole())?.[0]?.partner_role_id ?? 0,
  });
  return VOUCHER_ROLES.includes(data ?? 0);
};

export const usePartnerMembers = () =>
  useQuery({
    queryKey: Keys.partnerMembers,
    queryFn: async () => {
      const page = { limit: 10, orgId: OrganizationId.RUXACARE, status: 1 } as const;
      return (await backEnd().getOrgMember(page)).data ?? [];
    },
  }).data;

const newest = { page_num: 1, order: 'desc', sort_by: 'start_date' } as const;

/** The latest of the doctor's conferences. */
export const useCurrentConference = () => {
  const ids = useAppSelector((state) => state.authStackReducer.conferenceListId);
  return useQuery({
    queryKey: [...Keys.conference, ids],
    queryFn: async () => {
      const conference_ids = ids.join(',');
      const page = { conference_ids, ...newest, page_size: 1 };
      return (await backEnd().getConferenceList(page)).data?.[0] ?? null;
    },
    enabled: !!ids,
  }).data;
};

/** The rooms that the conference home shows. */
export const useConferenceCircles = () => {
  const load = async (query?: { is_faculty: 1 }) =>
    (await backEnd().getConferenceCircleList({ ...query, ...newest, page_size: 3 })).data;
  const faculty = useQuery({
    queryKey: Keys.facultyCircles,
    queryFn: () => load({ is_faculty: 1 }),
  });
  const latest = useQuery({ queryKey: Keys.latestCircles, queryFn: () => load() });
  return shownCircles(faculty.data ?? [], latest.data ?? []);
};
