import type { CareTeam, CareTeamDoctor, PersonDisease } from '../../../api/records/carePlans';
import type { GivenId } from '../../../api/records/values';
import type { translate } from '../../../i18n/i18n';
import { TeamRole } from '../records';

/** The plan knows its patient best: a notice may name none. */
export const patientIdOf = (plan?: Pick<PersonDisease, 'person_id'>, given?: GivenId) =>
  plan?.person_id ?? (Number(given) > 0 ? given : undefined);

export const mainDoctorOf = (team?: CareTeam | null) =>
  team?.care_team_doctor?.find(({ role }) => role === TeamRole.main)?.doctor;

/** The doctors who have a role in the team, or are only invited to it: they may never have agreed. */
export const namesIn = (
  team: CareTeam | null | undefined,
  role: CareTeamDoctor['role'],
  t: typeof translate,
) =>
  (team?.care_team_doctor ?? [])
    .filter((row) => row.role === role)
    .flatMap(({ doctor, is_accepted }) => {
      const invited = is_accepted === 0 ? ` (${t('DisciplinaryDetailScreen.invitedMember')})` : '';
      return doctor?.name ? doctor.name + invited : [];
    })
    .join(', ');
