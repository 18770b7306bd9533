import { useState } from 'react';
import { drafts } from '../../../session/drafts';
import { localTime } from '../../../utils/dates';
import { hospitalToday } from '../../../utils/hospitalClock';
import type { Plan } from '../plan';

/** What the names of each day's drafts begin with. The day follows. */
export const draftOf = ({ planId }: Plan) => `symptoms of ${planId} on `;

const DAY_LENGTH = 'YYYY-MM-DD'.length;

/** The day of whose entries an expired session has left some unsaved */
const unsavedDay = (plan: Plan) => {
  const day = drafts.about(draftOf(plan))?.slice(0, DAY_LENGTH);
  return day ? localTime(day).toDate() : undefined;
};

/** The day that answers are for: the present one, until another is picked. */
export const useAnsweredDay = (plan: Plan) => {
  const [openedAt, setOpenedAt] = useState(hospitalToday);
  const [pickedDay, onPickDay] = useState(() => unsavedDay(plan));
  return {
    day: pickedDay ?? openedAt,
    pickedDay,
    onPickDay,
    /** For a page that was left open overnight with nothing entered */
    onNewDay: () => setOpenedAt(hospitalToday()),
  };
};
