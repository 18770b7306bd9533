import type { EmrTreatment, EmrTreatmentDay } from '../../src/api/records/medicalRecords.ts';
import { day, dayTime } from '../clock.ts';
import { Table } from '../Table.ts';

export type TreatmentRow = Omit<EmrTreatment, 'date'> & { recordId: number; date: Date };

/** What was found and ordered for a patient on a day */
export const treatments = new Table<TreatmentRow>(13_001);

/** The hospital's wall clock, marked as if it were another zone's; the sheets are read that way. */
const marked = (date: Date) => `${dayTime(date).replace(' ', 'T')}Z`;

export const viewOfTreatment = ({ recordId: _, date, ...sheet }: TreatmentRow): EmrTreatment => ({
  ...sheet,
  date: marked(date),
});

/** Days with their sheets, both the newest first. */
export const treatmentDaysOf = (recordId: number): EmrTreatmentDay[] => {
  const sheets = treatments.rows
    .filter((sheet) => sheet.recordId === recordId)
    .sort((a, b) => +b.date - +a.date);
  const days = [...new Set(sheets.map(({ date }) => day(date)))];
  return days.map((date) => ({
    date: `${date} 00:00:00`,
    emr_treatments: sheets
      .filter((sheet) => day(sheet.date) === date)
      .map(({ id, date: time, treatment_workspace }) => ({
        id,
        date: dayTime(time),
        treatment_workspace,
      })),
  }));
};
