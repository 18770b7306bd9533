import type { UseQueryResult } from '@tanstack/react-query';
import { useState } from 'react';
import type { Id } from '../../../api/records/values';
import { toServerDay } from '../../../utils/dates';
import { useTimeSlots } from './queries';

/** How a load stands, as `TimeSlotCalendar` shows it. */
export const loadState = ({
  fetchStatus,
  isError,
  refetch,
}: Pick<UseQueryResult, 'fetchStatus' | 'isError' | 'refetch'>) => ({
  IsLoading: fetchStatus !== 'idle',
  onReload: isError ? () => void refetch() : undefined,
});

/** The day that the doctor looks at, today at first, and the room's free times on it. */
export const useFreeSlots = (roomId?: Id) => {
  const [day, setDay] = useState(() => new Date());
  const slots = useTimeSlots(roomId, toServerDay(day));
  const reload = () => void slots.refetch();

  const chooseDay = (chosen: Date) => {
    if (toServerDay(chosen) === toServerDay(day)) reload();
    setDay(chosen);
  };

  return {
    day,
    reload,
    /** What `TimeSlotCalendar` shows of it. */
    picker: { setSelectedDate: chooseDay, AvailableTimes: slots.data, ...loadState(slots) },
  };
};
