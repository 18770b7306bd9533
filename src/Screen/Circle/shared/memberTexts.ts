import type { CircleMember } from '../../../api/records/circles';
import { translated } from '../../../utils/translated';

/** A membership, or a founder, who is told of by his account alone. */
export type ShownMember = Partial<CircleMember>;

/** What a member's row says, in the app's language where he has given it. */
export const memberTexts = ({ user_info: info = {}, name, doctor }: ShownMember) => {
  const job = { ...doctor, ...info.doctor_infor };
  return {
    name: translated(info.multilang, 'name', info.name) || info.email || name,
    job: translated(info.multilang, 'job_title', job.chuc_vu),
    workplace: translated(info.multilang, 'workplace', job.work),
  };
};

export const doctorIdOf = ({ doctor, user_info }: ShownMember) =>
  doctor?.id ?? user_info?.doctor_infor?.id;
