import type { CareTeam } from '../../../api/records/carePlans';
import type { Id } from '../../../api/records/identity';

/** What the doctor who invites has written to this one. */
export const inviteMessage = (team: CareTeam | null | undefined, doctorId: Id | undefined) =>
  team?.care_team_doctor.find(({ doctor_id }) => doctor_id === doctorId)?.invite_message;

export const healthFields = [
  { tx: 'common.diseaseName', name: 'diseases_name' },
  { tx: 'common.diseaseStage', name: 'diseases_stage' },
  { tx: 'common.currentStatus', name: 'diseases_current_cure' },
  { tx: 'common.treatment', name: 'diseases_previous_cure' },
  { tx: 'common.otherDisease', name: 'background_diseases' },
] as const;
