import type { CareTeam } from '../../../api/records/carePlans';
import type { Id } from '../../../api/records/values';

/** What the doctor who invites has written to this one. */
export const inviteMessage = (team: CareTeam | null | undefined, doctorId: Id | undefined) =>
  team?.care_team_doctor?.find(({ doctor_id }) => doctor_id === doctorId)?.invite_message;
