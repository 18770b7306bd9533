import { useEffect } from 'react';
import { AppUserStore } from '../../store/AppUserStore';
import { useAppSelector } from '../../store/store';

/** Code without a screen, such as a call, finds the same profile as the screens. */
export const useUserStore = () => {
  const doctorInfo = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo);
  useEffect(() => {
    if (doctorInfo?.id) AppUserStore.update('info', doctorInfo);
  }, [doctorInfo]);
};
