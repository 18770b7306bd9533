import { type InfiniteData, useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { LAST_CHANGED_FIRST, type Page, usePages } from '../../../api/pages';
import type { PersonDisease } from '../../../api/records/carePlans';
import type { GivenId, Id } from '../../../api/records/values';
import { reload, thenReload } from '../../../api/reload';
import { unlessGone } from '../../../api/unlessGone';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { useWorkspaceId } from '../../../session/useWorkspaceId';
import { HOME_STATISTIC } from '../../Home/queries';
import { CAREPLANS, readOpenPlan } from '../queries';

type Loaded = InfiniteData<Page<PersonDisease>>;

const PENDING = [...CAREPLANS, 'careplan_pending'];

/** The plans whose care teams wait for the doctor's answer. */
export const useCareplanInvitations = () =>
  usePages<PersonDisease>({
    queryKey: PENDING,
    load: (page) =>
      backEnd().getCarePlanList({
        limit: 10,
        page,
        ...LAST_CHANGED_FIRST,
        is_accepted: 0,
      }),
  });

/** How many care teams wait for the doctor's answer. */
export const useInvitationCount = () =>
  useScreenQuery({
    queryKey: [...CAREPLANS, 'invitations', 'count'],
    queryFn: async () =>
      // A colleague may have sent hundreds, and only their number is needed.
      (await backEnd().getCarePlanList({ limit: 1, is_accepted: 0 })).total ?? 0,
  });

/**
 * The plan of one invitation, at first as the list has it. It is kept apart from the care plans,
 * which an answer reads anew: a doctor who has declined may no longer read this one.
 */
export const useInvitation = (id: GivenId | undefined) => {
  const cache = useQueryClient();
  return useScreenQuery({
    queryKey: ['careplan_invitation', String(id)],
    queryFn: () => readOpenPlan(id ?? ''),
    enabled: !!id,
    initialDataUpdatedAt: 0,
    initialData: () =>
      cache
        .getQueryData<Loaded>(PENDING)
        ?.pages.flatMap(({ rows }) => rows)
        .find((plan) => String(plan.id) === String(id)),
  });
};

const withoutTeam = ({ pages, pageParams }: Loaded, careTeamId: Id): Loaded => ({
  pageParams,
  pages: pages.map((page) => ({
    ...page,
    rows: page.rows.filter(({ care_team }) => care_team?.id !== careTeamId),
  })),
});

export type InvitationChoice = 'join' | 'decline';

export const useSendAnswer = () => {
  const cache = useQueryClient();
  const clinic_id = useWorkspaceId();
  const send = async (careTeamId: Id, choice: InvitationChoice) => {
    if (choice === 'decline') await backEnd().rejectCareteam(careTeamId).catch(unlessGone);
    else await backEnd().acceptCareteam({ care_team_id: careTeamId, clinic_id });
    // At once, so that nobody answers it again while the list is read anew.
    cache.setQueryData<Loaded>(PENDING, (loaded) => loaded && withoutTeam(loaded, careTeamId));
  };
  return (careTeamId: Id, choice: InvitationChoice) =>
    thenReload(send(careTeamId, choice), () => reload(CAREPLANS, [HOME_STATISTIC]));
};
