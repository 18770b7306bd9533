import type { AdviceTodo } from '../../../api/records/carePlans';
import { translate } from '../../../i18n/i18n';
import type { TextKey } from '../../../i18n/textKey';
import { Constant } from '../../../utils/Constant';

type Unit = AdviceTodo['frequency_unit'];

const { DAY, WEEK, MONTH } = Constant.CALENDAR;

export const units: readonly { unit: Unit; tx: TextKey }[] = [
  { unit: DAY, tx: 'calendar.day' },
  { unit: WEEK, tx: 'calendar.week' },
  { unit: MONTH, tx: 'calendar.month' },
];

/** A to-do while it is written */
export type TodoEntries = { content: string; frequency: string; unit: Unit };

export const emptyTodo: TodoEntries = { content: '', frequency: '1', unit: DAY };

export type NewTodo = { content: string; value: number; unit: Unit };

const labels: Record<string, { one: TextKey; more: TextKey }> = {
  [DAY]: { one: 'calendar.everyDay', more: 'calendar.moreDays' },
  [WEEK]: { one: 'calendar.everyWeek', more: 'calendar.moreWeeks' },
  [MONTH]: { one: 'calendar.everyMonth', more: 'calendar.moreMonths' },
};

/** How often; the text takes the number as `value`. Nothing for a unit that nobody knows. */
export const frequencyLabel = ({ frequency_value, frequency_unit }: AdviceTodo) =>
  labels[frequency_unit.trim().toLowerCase()]?.[frequency_value === 1 ? 'one' : 'more'];

export const todoText = (todo: AdviceTodo) => {
  const often = frequencyLabel(todo);
  const text = `“${todo.content}”`;
  return often ? `${text} – ${translate(often, { value: todo.frequency_value })}` : text;
};

/** The whole number from 1 on that somebody has typed, or nothing. */
export const frequencyOf = (text: string) => {
  const value = Number.parseInt(text, 10);
  return value === Number(text) && value >= 1 && Number.isSafeInteger(value) ? value : undefined;
};
