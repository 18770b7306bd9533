import { useDoctorInfo } from './useDoctorInfo';
import { useSession } from './useSession';

/** The signed-in doctor. Until his profile is there, his session tells who he is. */
export const useDoctor = () => {
  const session = useSession();
  const doctorInfo = useDoctorInfo();
  const { doctorID: id, userID: user_id, name, phone, code, avatar } = session ?? {};
  return { id, user_id, name, phone, code, user: { name, avatar }, ...doctorInfo };
};
