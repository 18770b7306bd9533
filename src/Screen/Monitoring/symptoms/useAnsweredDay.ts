import { useState } from 'react';
import type { Plan } from '../plan';
import { unsavedDay } from './DayForm';

/** The day that answers are for: the present one, until another is picked. */
export const useAnsweredDay = (plan: Plan) => {
  const [openedAt, setOpenedAt] = useState(() => new Date());
  const [pickedDay, onPickDay] = useState(() => unsavedDay(plan));
  return {
    day: pickedDay ?? openedAt,
    pickedDay,
    onPickDay,
    onNewDay: () => setOpenedAt(new Date()),
  };
};
