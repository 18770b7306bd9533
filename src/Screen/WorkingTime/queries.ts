import { backEnd } from '../../api/backEnd';
import { allRows, rowsOf } from '../../api/pages';
import type { ConsultingRoom } from '../../api/records/appointments';
import type { Id } from '../../api/records/values';
import { useFormQuery } from '../../api/useFormQuery';
import { READ_ONCE, useScreenQuery } from '../../api/useScreenQuery';
import type { Merge } from '../../Components/forms/saveChanges';
import { useDoctorId } from '../../session/useDoctorId';
import { upcomingAppointments } from '../Telemedicine/queries';
import { startOf } from '../Telemedicine/records';
import { type Week, weekOf, workingTimeBody } from './records';

const readRooms = async (doctorId: Id) => rowsOf(await backEnd().getListCRRooms(doctorId));

/** The rooms in which the doctor receives. They hold the form in which he plans his week. */
export const useOwnConsultingRooms = () => {
  const doctorId = useDoctorId() ?? 0;
  return useScreenQuery({
    ...READ_ONCE,
    queryKey: ['list_of_CR', doctorId],
    queryFn: () => readRooms(doctorId),
  });
};

const readWeek = async (doctorId: Id) =>
  weekOf(rowsOf(await backEnd().getListDoctorWorkingTime(doctorId)));

export const useWorkingTime = () => {
  const doctorId = useDoctorId() ?? 0;
  return useFormQuery({
    queryKey: ['list_of_doctor_working_time', doctorId],
    queryFn: () => readWeek(doctorId),
  });
};

/** Tells how many visits the doctor still has on a weekday: read once, when he switches one off. */
export const useVisitsOn = (isNeeded: boolean) => {
  const doctorId = useDoctorId() ?? 0;
  const { data = [] } = useFormQuery({
    queryKey: ['visits by weekday', doctorId],
    queryFn: () => allRows((page) => upcomingAppointments(doctorId, page)),
    enabled: isNeeded,
  });
  return (weekday: number) => data.filter((visit) => startOf(visit)?.day() === weekday).length;
};

/**
 * The clinic may have changed other days than the doctor. With the rooms of a house that he has left since,
 * the server would refuse those of the others, too.
 */
export const useSaveWorkingTime = (shownRooms: ConsultingRoom[]) => {
  const doctorId = useDoctorId() ?? 0;
  return async (merge: Merge<Week>) => {
    const [stored, present] = await Promise.all([readWeek(doctorId), readRooms(doctorId)]);
    const week = Object.values(await merge({ ...stored }));
    // Without any, the server says why.
    const rooms = present.length > 0 ? present : shownRooms;
    return backEnd().postListDoctorWorkingTime(workingTimeBody(doctorId, rooms, week));
  };
};
