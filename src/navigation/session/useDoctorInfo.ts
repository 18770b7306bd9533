import { useQuery } from '@tanstack/react-query';
import { meQuery } from '../../Screen/SplashScreen/queries';
import { useAppSelector } from '../../store/store';

/**
 * The profile, which decides what the doctor sees. The splash has loaded it when the app starts
 * with a session; after a sign-in it is loaded here. Nothing until it is known or can't be had.
 */
export const useDoctorInfo = () => {
  const doctorInfo = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo);
  const isKnown = !!doctorInfo?.id;
  const { isFetchedAfterMount } = useQuery({ ...meQuery, enabled: !isKnown });
  return isKnown || isFetchedAfterMount ? doctorInfo : undefined;
};
