import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { ask } from '../../../utils/ask';
import { daysFromToday, dayText, earliestEnd, type Span, withLeastStay } from '../records';
import { TimePickerDialog } from './TimePickerDialog';

/** The day or the half hour of one end of a stay */
export type TimeField = { end: keyof Span; mode: 'date' | 'time'; title: TextKey };

/** The end is never less than half an hour after the beginning. */
const earliestOf = ({ end, mode }: TimeField, { timeIn, timeOut }: Span) => {
  if (end === 'timeIn') return undefined;
  const least = earliestEnd(timeIn);
  return mode === 'date' || least.isSame(timeOut, 'day') ? least : undefined;
};

/** In days: most patients leave long before, and a slip on the wheel makes it another year. */
const FAR = 90;

const isMeant = async (day: Dayjs) => {
  const days = daysFromToday(day);
  if (days <= FAR) return true;
  return ask(dayText(day), translate('RoomBedScreen.isFarAway', { days }), [
    { text: translate('common.continueEditing'), style: 'cancel', value: false },
    { text: translate('common.confirm'), value: true },
  ]);
};

/** Asks for one field of a span at a time. */
export const useTimePicker = (span: Span, onChange: (span: Span) => void) => {
  const [picked, pick] = useState<TimeField>();
  const picker = picked ? (
    <TimePickerDialog
      tx={picked.title}
      mode={picked.mode}
      value={span[picked.end]}
      minimum={earliestOf(picked, span)}
      onClose={() => pick(undefined)}
      onConfirm={async (time) => {
        if (picked.mode === 'date' && !(await isMeant(time))) return;
        pick(undefined);
        onChange(withLeastStay({ ...span, [picked.end]: time }));
      }}
    />
  ) : null;
  return { pick, picker };
};
