import type { CircleMember } from '../../../api/records/circles';
import { translated } from '../../../utils/translated';

/** A membership, or the founder, of whom only `user_info` is known */
export type ShownMember = Partial<CircleMember>;

/** The texts of a member's row, in the app's language if he has translated them */
export const memberTexts = ({ user_info: info = {}, name, doctor }: ShownMember) => {
  const { multilang, doctor_infor: known } = info;
  return {
    name: translated(multilang, 'name', info.name) || info.email || name,
    job: translated(multilang, 'job_title', known?.chuc_vu || doctor?.chuc_vu),
    workplace: translated(multilang, 'workplace', known?.work || doctor?.work),
  };
};

export const avatarOf = ({ avatar, user_info }: ShownMember) => avatar || user_info?.avatar;

export const doctorIdOf = ({ doctor, user_info }: ShownMember) =>
  doctor?.id || user_info?.doctor_infor?.id;
