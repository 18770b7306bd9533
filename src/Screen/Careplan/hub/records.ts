import type { CareplanFlag, CareTeam, PersonDisease } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { PLAN_TABS, type PlanTab } from '../records';

/** What counts as seen when the plan loads while this tab is open. */
export const flagSeenOn: Partial<Record<PlanTab, CareplanFlag>> = {
  [PLAN_TABS.contact]: 'health_flag',
  [PLAN_TABS.topics]: 'diary_flag',
  [PLAN_TABS.documents]: 'document_flag',
};

/** The plan knows its patient best: a notice may name none, or a scanned code another one. */
export const patientIdOf = (plan?: Pick<PersonDisease, 'person_id'>, given?: GivenId) =>
  plan?.person_id ?? (Number(given) > 0 ? given : undefined);

export const mainDoctorOf = (team?: CareTeam | null) =>
  team?.care_team_doctor?.find(({ role }) => role === 1)?.doctor;
