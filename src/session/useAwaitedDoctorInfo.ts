import { useQuery } from '@tanstack/react-query';
import { hasWaitedForMe, meQuery } from './meQuery';
import { useDoctorInfo } from './useDoctorInfo';
import { useSession } from './useSession';

/**
 * The profile, which decides what the doctor sees: the splash has loaded it when the app starts
 * with a session, after a sign-in it is loaded here. Nothing during a short wait for it.
 */
export const useAwaitedDoctorInfo = () => {
  const doctorInfo = useDoctorInfo();
  const isKnown = doctorInfo.id === useSession()?.doctorID;
  const { isFetchedAfterMount } = useQuery({ ...meQuery, enabled: !isKnown });
  return isKnown || isFetchedAfterMount || hasWaitedForMe() ? doctorInfo : undefined;
};
