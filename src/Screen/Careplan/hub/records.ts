import type { CareTeam, CareTeamDoctor, PersonDisease } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import { TeamRole } from '../records';

/** The plan knows its patient best: a notice may name none. */
export const patientIdOf = (plan?: Pick<PersonDisease, 'person_id'>, given?: GivenId) =>
  plan?.person_id ?? (Number(given) > 0 ? given : undefined);

export const mainDoctorOf = (team?: CareTeam | null) =>
  team?.care_team_doctor?.find(({ role }) => role === TeamRole.main)?.doctor;

/** The doctors who have a role in the team, or are invited to it */
export const namesIn = (team: CareTeam | null | undefined, role: CareTeamDoctor['role']) =>
  (team?.care_team_doctor ?? [])
    .flatMap((row) => (row.role === role && row.doctor?.name) || [])
    .join(', ');
