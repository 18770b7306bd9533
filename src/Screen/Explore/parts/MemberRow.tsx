/*
 * Turns a listed member into a `DoctorRow`, with the majors and the job as its details.
 */
import { Images } from '../../../Image/Images';
import { DoctorRow } from '../../Workspace/shared/DoctorRow';
import type { ListedMember } from '../records';

/** Members who aren't doctors have no profile, and are left out. */
export const MemberRow = ({ item: { doctor } }: { item: ListedMember }) => {
  if (!doctor?.id) return null;
  const { id, name, majors, chuc_vu, work, user } = doctor;
  // Empty parts are dropped before joining, so "/ " only stands between two values; with neither,
  // the job is an empty string.
  const job = [chuc_vu, work].filter(Boolean).join('/ ');
  return (
    <DoctorRow
      doctorId={id}
      avatar={user?.avatar}
      fallback={Images.AVATAR}
      name={name}
      details={[majors, job]}
    />
  );
};
