import { useQuery } from '@tanstack/react-query';
import { useAppSelector } from '../store/store';
import { hasWaitedForMe, meQuery } from './meQuery';

/**
 * The profile, which decides what the doctor sees: the splash has loaded it when the app starts
 * with a session, after a sign-in it is loaded here. Nothing during a short wait for it.
 */
export const useDoctorInfo = () => {
  const doctorInfo = useAppSelector((state) => state.DoctorInfoReducer.doctorInfo);
  const doctorID = useAppSelector((state) => state.authStackReducer.auth_stack?.doctorID);
  const isKnown = doctorInfo.id === doctorID;
  const { isFetchedAfterMount } = useQuery({ ...meQuery, enabled: !isKnown });
  return isKnown || isFetchedAfterMount || hasWaitedForMe() ? doctorInfo : undefined;
};
