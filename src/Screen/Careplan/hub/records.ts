import type { CareplanFlag, CareTeam, PersonDisease } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';

export const TABS = {
  health: 1,
  contact: 2,
  topics: 3,
  documents: 4,
  otherDocuments: 5,
} as const;

export type HubTab = (typeof TABS)[keyof typeof TABS];

/** What counts as seen when the plan loads while this tab is open. */
export const flagSeenOn: Partial<Record<HubTab, CareplanFlag>> = {
  [TABS.contact]: 'health_flag',
  [TABS.topics]: 'diary_flag',
  [TABS.documents]: 'document_flag',
};

/** The plan knows its patient best: a notice may name none, or a scanned code another one. */
export const patientIdOf = (plan?: Pick<PersonDisease, 'person_id'>, given?: GivenId) =>
  plan?.person_id ?? (Number(given) > 0 ? given : undefined);

export const mainDoctorOf = (team?: CareTeam | null) =>
  team?.care_team_doctor?.find(({ role }) => role === 1)?.doctor;
