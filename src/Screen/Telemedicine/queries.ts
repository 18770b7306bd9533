import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { pageOfEnvelope, usePages } from '../../api/pages';
import { dataOf, Refused, request } from '../../api/request';
import { useAppSelector } from '../../store/store';

export const useDoctorId = () =>
  useAppSelector((state) => state.authStackReducer.auth_stack?.doctorID);

/** What the key of the list begins with. */
export const UPCOMING = 'getWorkspaceAppointmentIncomming';

/** What the doctor still has before him, in all his workspaces. */
export const upcomingAppointments = async (doctorId: number, page = 1) => {
  const params = { limit: 500, page };
  const answer = await request().getWorkspaceAppointmentIncomming(doctorId, params);
  if (answer.code !== 200) throw new Refused(answer);
  // Nothing to list comes as nothing at all.
  return pageOfEnvelope({ ...answer, data: answer.data ?? [] });
};

// Read anew whenever their screen comes to the front: a visit may have ended, a patient have paid.

export const useUpcomingAppointments = () => {
  const doctorId = useDoctorId();
  return usePages({
    queryKey: [UPCOMING, doctorId],
    load: (page) => upcomingAppointments(doctorId ?? 0, page),
    enabled: useIsFocused() && !!doctorId,
  });
};

export const useAppointment = (id: number | string) =>
  useQuery({
    queryKey: ['appointment', String(id)],
    queryFn: async () => dataOf(await request().getAppointmentDetail(id)),
    enabled: useIsFocused(),
  });

/** The doctors around the appointment's care plan. */
export const useCareTeam = (planId: number | null | undefined) =>
  useQuery({
    queryKey: ['appointment', 'care-team', planId],
    queryFn: async () => dataOf(await request().getCarePlanDetail(planId ?? 0)).care_team ?? null,
    enabled: useIsFocused() && !!planId,
  });
