import { useState } from 'react';
import type { TextKey } from '../../../i18n/textKey';
import { earliestEnd, type Span, withLeastStay } from '../records';
import { TimePickerDialog } from './TimePickerDialog';

/** The day or the half hour of one end of a stay */
export type TimeField = { end: keyof Span; mode: 'date' | 'time'; title: TextKey };

/** The end is never less than half an hour after the beginning. */
const earliestOf = ({ end, mode }: TimeField, { timeIn, timeOut }: Span) => {
  if (end === 'timeIn') return undefined;
  const least = earliestEnd(timeIn);
  return mode === 'date' || least.isSame(timeOut, 'day') ? least : undefined;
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
      onConfirm={(time) => {
        pick(undefined);
        onChange(withLeastStay({ ...span, [picked.end]: time }));
      }}
    />
  ) : null;
  return { pick, picker };
};
