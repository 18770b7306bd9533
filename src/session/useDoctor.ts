import { useDoctorInfo } from './useDoctorInfo';
import { useSession } from './useSession';

/**
 * The signed-in doctor as he is called now. Until his profile is there, his session tells who he was when he
 * signed in.
 */
export const useDoctor = () => {
  const session = useSession();
  const doctorInfo = useDoctorInfo();
  const { doctorID: id, userID: user_id, name, phone, code, avatar } = session ?? {};
  return { id, user_id, name, phone, code, user: { name, avatar }, ...doctorInfo };
};
