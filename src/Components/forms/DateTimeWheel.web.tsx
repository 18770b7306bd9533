import { type CSSProperties, useState } from 'react';
import { FontPicker } from '../../Image/FontPicker';
import { moment } from '../../utils/dates';
import type { DateTimeWheelProps } from './dateTimeWheelProps';

const fields = {
  date: { type: 'date', format: 'YYYY-MM-DD' },
  time: { type: 'time', format: 'HH:mm' },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm' },
} as const;

/** Browsers report a year from its first digit on. */
const FIRST_YEAR = 1000;

/** The browser's own field for a day, a time or both. */
export const DateTimeWheel = ({
  mode,
  value,
  onChange,
  label,
  minimumDate,
  maximumDate,
  minuteInterval = 1,
}: DateTimeWheelProps) => {
  const { type, format } = fields[mode];
  const written = (date: Date) => moment(date).format(format);
  const least = minimumDate && written(minimumDate);
  const most = maximumDate && written(maximumDate);

  // What is being typed stays as it is until it is a date, or another one is given.
  const given = written(value);
  const [field, setField] = useState({ given, text: given });
  if (field.given !== given) setField({ given, text: given });

  const change = (text: string) => {
    setField({ given, text });
    const now = moment(value);
    const whole = {
      date: `${text}T${now.format('HH:mm')}`,
      time: `${now.format('YYYY-MM-DD')}T${text}`,
      datetime: text,
    };
    const date = new Date(whole[mode]);
    const isWhole = text !== '' && date.getFullYear() >= FIRST_YEAR;
    // The field only marks what lies outside its limits and steps.
    const isStep = date.getMinutes() % minuteInterval === 0;
    if (isWhole && isStep && !(least && text < least) && !(most && text > most)) onChange(date);
  };

  return (
    <input
      aria-label={label}
      type={type}
      value={field.text}
      min={least}
      max={most}
      step={mode === 'date' ? undefined : minuteInterval * 60}
      onChange={(event) => change(event.target.value)}
      style={styles.field}
    />
  );
};

const styles: Record<string, CSSProperties> = {
  field: {
    alignSelf: 'center',
    border: '1px solid #D2DDE8',
    borderRadius: 10,
    fontFamily: FontPicker.bold,
    fontSize: 22,
    margin: '24px auto',
    minHeight: 48,
    padding: '8px 16px',
    textAlign: 'center',
  },
};
