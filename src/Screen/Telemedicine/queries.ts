import { backEnd } from '../../api/backEnd';
import { usePages } from '../../api/pages';
import type { Appointment } from '../../api/records/appointments';
import type { Id } from '../../api/records/values';
import { reload } from '../../api/reload';
import { unlessGone } from '../../api/unlessGone';
import { useScreenQuery } from '../../api/useScreenQuery';
import { useDoctorId } from '../../session/useDoctorId';
import { CAREPLANS, readOpenPlan } from '../Careplan/queries';
import { HOME_STATISTIC } from '../Home/queries';
import { isFinished } from '../VideoVisit/records';

const UPCOMING = 'getWorkspaceAppointmentIncomming';

/** What the key of each single appointment begins with. */
export const APPOINTMENT = 'appointment';

/** What the key of each visit's record begins with. */
export const VISIT = 'visit';

/** What the doctor still has before him, in all his workspaces. */
export const upcomingAppointments = (doctorId: number, page = 1) =>
  backEnd().getWorkspaceAppointmentIncomming(doctorId, { limit: 500, page });

/** The home lists the next visits, too. */
export const reloadUpcoming = () => reload([UPCOMING], [HOME_STATISTIC]);

// Read anew whenever their screen comes to the front: a visit may have ended, a patient have paid.

export const useUpcomingAppointments = () => {
  const doctorId = useDoctorId();
  return usePages({
    queryKey: [UPCOMING, doctorId],
    load: (page) => upcomingAppointments(doctorId ?? 0, page),
    enabled: !!doctorId,
  });
};

/** Null for a cancelled appointment. */
export const appointmentQuery = (id: number | string) => ({
  queryKey: [APPOINTMENT, String(id)],
  queryFn: () => backEnd().getAppointmentDetail(id).catch(unlessGone),
});

export const useAppointment = (id: number | string) => useScreenQuery(appointmentQuery(id));

/** The appointment itself doesn't say it: only the record of its visit does. */
export const useIsFinished = ({ appt_patient_visit: visit }: Appointment) =>
  useScreenQuery({
    queryKey: [VISIT, visit?.id],
    queryFn: () => backEnd().getPatientVisits(visit?.id ?? 0),
    select: isFinished,
    enabled: !!visit,
  }).data;

/**
 * The doctors around a patient's care plan; null where this doctor may not look, and for a plan of
 * somebody else: a visit that was booked from a child's plan may be for his sister.
 */
export const useCareTeam = (planId: Id, personId: Id) =>
  useScreenQuery({
    queryKey: [...CAREPLANS, 'team', planId, personId],
    queryFn: async () => {
      const plan = await readOpenPlan(planId);
      return (plan?.person_id === personId && plan.care_team) || null;
    },
  });
