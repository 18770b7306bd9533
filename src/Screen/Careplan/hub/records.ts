import type { CareTeam, PersonDisease } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { TeamRole } from '../records';

/** The plan knows its patient best: a notice may name none. */
export const patientIdOf = (plan?: Pick<PersonDisease, 'person_id'>, given?: GivenId) =>
  plan?.person_id ?? (Number(given) > 0 ? given : undefined);

export const mainDoctorOf = (team?: CareTeam | null) =>
  team?.care_team_doctor?.find(({ role }) => role === TeamRole.main)?.doctor;
