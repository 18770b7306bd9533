import { useMutation } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import type { ConsultingRoom } from '../../api/records/appointments';
import { useScreenQuery } from '../../api/useScreenQuery';
import { useDoctorId } from '../../session/useDoctorId';
import { type WeekdaySlots, weekOf, workingTimeBody } from './records';

/** The rooms in which the doctor receives. */
export const useConsultingRooms = () => {
  const doctorId = useDoctorId() ?? 0;
  return useScreenQuery({
    queryKey: ['list_of_CR', doctorId],
    queryFn: async () => (await backEnd().getListCRRooms(doctorId)).data,
  });
};

/** The stored week: read anew on each visit, and never under the doctor's hands. */
export const useWorkingTime = () => {
  const doctorId = useDoctorId() ?? 0;
  return useScreenQuery({
    queryKey: ['list_of_doctor_working_time', doctorId],
    queryFn: async () => weekOf((await backEnd().getListDoctorWorkingTime(doctorId)).data),
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
  });
};

export const useSaveWorkingTime = (rooms: ConsultingRoom[]) => {
  const doctorId = useDoctorId() ?? 0;
  return useMutation({
    mutationFn: (week: WeekdaySlots[]) =>
      backEnd().postListDoctorWorkingTime(workingTimeBody(doctorId, rooms, week)),
  });
};
