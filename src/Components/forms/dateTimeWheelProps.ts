export type DateTimeWheelProps = {
  mode: 'date' | 'time' | 'datetime';
  value: Date;
  onChange: (date: Date) => void;
  /** What a screen reader says of it. */
  label: string;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Only every so many minutes can be chosen. */
  minuteInterval?: 1 | 15 | 30;
};
