import { useIsFocused } from '@react-navigation/native';
import { useQuery } from '@tanstack/react-query';
import { pageOfEnvelope, usePages } from '../../api/pages';
import { dataOf, Refused, request } from '../../api/request';
import { useAppSelector } from '../../store/store';

export const useDoctorId = () =>
  useAppSelector((state) => state.authStackReducer.auth_stack?.doctorID);

// Read anew whenever their screen comes to the front: a visit may have ended, a patient have paid.

/** What the doctor still has before him, in all his workspaces. */
export const useUpcomingAppointments = () => {
  const doctorId = useDoctorId();
  return usePages({
    queryKey: ['getWorkspaceAppointmentIncomming', doctorId],
    load: async (page) => {
      const answer = await request().getWorkspaceAppointmentIncomming(doctorId ?? 0, {
        limit: 500,
        page,
      });
      if (answer.code !== 200) throw new Refused(answer);
      // Nothing to list comes as nothing at all.
      return pageOfEnvelope({ ...answer, data: answer.data ?? [] });
    },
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
