import { useMutation, useQuery } from '@tanstack/react-query';
import { backEnd } from '../../api/backEnd';
import type { ConsultingRoom } from '../../api/records/appointments';
import { Refused, request } from '../../api/request';
import { useAppSelector } from '../../store/store';
import { type WeekdaySlots, weekOf, workingTimeBody } from './records';

const useDoctorId = () =>
  useAppSelector((state) => state.authStackReducer.auth_stack?.doctorID ?? 0);

/** The rooms in which the doctor receives. */
export const useConsultingRooms = () => {
  const doctorId = useDoctorId();
  return useQuery({
    queryKey: ['list_of_CR'],
    queryFn: async () => (await backEnd().getListCRRooms(doctorId)).data,
    networkMode: 'always',
  });
};

/** The stored week: read anew on each visit, and never under the doctor's hands. */
export const useWorkingTime = (enabled: boolean) => {
  const doctorId = useDoctorId();
  return useQuery({
    queryKey: ['list_of_doctor_working_time'],
    queryFn: async () => weekOf((await backEnd().getListDoctorWorkingTime(doctorId)).data),
    enabled,
    gcTime: 0,
    staleTime: Number.POSITIVE_INFINITY,
    networkMode: 'always',
  });
};

export const useSaveWorkingTime = (rooms: ConsultingRoom[]) => {
  const doctorId = useDoctorId();
  return useMutation({
    mutationFn: async (week: WeekdaySlots[]) => {
      const body = workingTimeBody(doctorId, rooms, week);
      const answer = await request().postListDoctorWorkingTime(body);
      if (answer.code === 200) return;
      const { error, code = 200 } = answer.data ?? {};
      if (error || code !== 200) throw new Refused(answer);
    },
  });
};
