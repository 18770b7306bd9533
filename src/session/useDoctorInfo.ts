import { useAppSelector } from '../store/store';

/** The signed-in doctor's profile, empty until it has come; code without a screen has `AppUserStore`. */
export const useDoctorInfo = () => useAppSelector((state) => state.DoctorInfoReducer.doctorInfo);
