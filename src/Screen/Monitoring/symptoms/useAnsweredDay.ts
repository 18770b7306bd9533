import { useState } from 'react';
import { hospitalToday } from '../../../utils/hospitalClock';
import type { Plan } from '../plan';
import { unsavedDay } from './DayForm';

/** The day that answers are for: the present one, until another is picked. */
export const useAnsweredDay = (plan: Plan) => {
  const [openedAt, setOpenedAt] = useState(hospitalToday);
  const [pickedDay, onPickDay] = useState(() => unsavedDay(plan));
  return {
    day: pickedDay ?? openedAt,
    pickedDay,
    onPickDay,
    onNewDay: () => setOpenedAt(hospitalToday()),
  };
};
