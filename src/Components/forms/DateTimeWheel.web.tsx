import type { CSSProperties } from 'react';
import { FontPicker } from '../../Image/FontPicker';
import { moment } from '../../utils/dates';
import type { DateTimeWheelProps } from './dateTimeWheelProps';

const fields = {
  date: { type: 'date', format: 'YYYY-MM-DD' },
  time: { type: 'time', format: 'HH:mm' },
  datetime: { type: 'datetime-local', format: 'YYYY-MM-DDTHH:mm' },
} as const;

/** The browser's own field for a day, a time or both. */
export const DateTimeWheel = ({
  mode,
  value,
  onChange,
  label,
  minimumDate,
  maximumDate,
}: DateTimeWheelProps) => {
  const { type, format } = fields[mode];
  const written = (date?: Date) => date && moment(date).format(format);

  const change = (text: string) => {
    const now = moment(value);
    const whole = {
      date: `${text}T${now.format('HH:mm')}`,
      time: `${now.format('YYYY-MM-DD')}T${text}`,
      datetime: text,
    };
    const date = new Date(whole[mode]);
    // A field that is being typed into is empty until it holds a whole date.
    if (text && !Number.isNaN(date.getTime())) onChange(date);
  };

  return (
    <input
      aria-label={label}
      type={type}
      value={written(value)}
      min={written(minimumDate)}
      max={written(maximumDate)}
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
