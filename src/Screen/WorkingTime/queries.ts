import { useMutation } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import type { ConsultingRoom } from '../../api/records/appointments';
import { useFormQuery } from '../../api/useFormQuery';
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

export const useWorkingTime = () => {
  const doctorId = useDoctorId() ?? 0;
  return useFormQuery({
    queryKey: ['list_of_doctor_working_time', doctorId],
    queryFn: async () => weekOf((await backEnd().getListDoctorWorkingTime(doctorId)).data),
  });
};

export const useSaveWorkingTime = (rooms: ConsultingRoom[]) => {
  const doctorId = useDoctorId() ?? 0;
  return useMutation({
    mutationFn: (week: WeekdaySlots[]) =>
      backEnd().postListDoctorWorkingTime(workingTimeBody(doctorId, rooms, week)),
  });
};
