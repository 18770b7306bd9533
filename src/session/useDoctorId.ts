import { useSession } from './useSession';

/** The signed-in doctor's own record; his account has an id of its own. */
export const useDoctorId = () => useSession()?.doctorID;
