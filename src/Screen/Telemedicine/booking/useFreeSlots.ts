import { useState } from 'react';
import type { AppointmentTimeSlot } from '../../../api/records/appointments';
import type { Id } from '../../../api/records/values';
import { localTime, toServerDay } from '../../../utils/dates';
import { useHospitalToday } from '../../../utils/useHospitalToday';
import { useTimeSlots } from './queries';

/** The day that the doctor has picked. Once it is over, it counts only with a time chosen on it. */
export const usePickedDay = (chosen: AppointmentTimeSlot | null) => {
  const today = useHospitalToday();
  const [day, pick] = useState(() => (chosen ? localTime(chosen.start_time).toDate() : undefined));
  const isOver = !chosen && !!day && toServerDay(day) < toServerDay(today);
  return [isOver ? undefined : day, pick] as const;
};

/** The day that the doctor looks at, today until he picks one, and the room's free times on it. */
export const useFreeSlots = (roomId: Id | undefined, chosen: AppointmentTimeSlot | null) => {
  const today = useHospitalToday();
  const [openedOn, setOpenedOn] = useState(today);
  const [picked, setDay] = usePickedDay(chosen);
  const day = picked ?? openedOn;
  // The screen was left open overnight: go on to the new day, unless a time is already chosen.
  if (!chosen && toServerDay(openedOn) !== toServerDay(today)) setOpenedOn(today);
  const slots = useTimeSlots(roomId, toServerDay(day));
  const reload = () => void slots.refetch();

  const chooseDay = (next: Date) => {
    if (toServerDay(next) === toServerDay(day)) reload();
    setDay(next);
  };

  return { slots, reload, day: picked, shownDay: day, chooseDay };
};
