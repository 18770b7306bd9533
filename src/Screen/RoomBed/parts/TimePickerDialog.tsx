import type { Dayjs } from 'dayjs';
import { DateTimeDialog } from '../../../Components/dialogs/DateTimeDialog';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { toServerClock, toServerDay } from '../../../utils/dates';
import { fromWheel, hospitalNow, hospitalTime, toWheel } from '../../../utils/hospitalClock';

/** The server takes no later ones. */
const YEARS = 2;

type Props = {
  tx: TextKey;
  mode: 'date' | 'time';
  value: Dayjs;
  minimum?: Dayjs;
  onConfirm: (time: Dayjs) => void;
  onClose: () => void;
};

/** The day of one time with the hour of another. */
const joined = (day: Dayjs, hour: Dayjs) =>
  hospitalTime(`${toServerDay(day)}T${toServerClock(hour)}`);

/** The day, or the half hour, of a time; the other one stays. */
export const TimePickerDialog = ({ tx, mode, value, minimum, onConfirm, onClose }: Props) => {
  const t = useText();
  const confirm = (date: Date) => {
    const picked = fromWheel(date);
    onConfirm(mode === 'date' ? joined(picked, value) : joined(value, picked));
  };
  return (
    <DateTimeDialog
      title={t(tx)}
      mode={mode}
      value={toWheel(value)}
      minimumDate={minimum && toWheel(minimum)}
      maximumDate={toWheel(hospitalNow().add(YEARS, 'year').endOf('year'))}
      minuteInterval={mode === 'time' ? 30 : undefined}
      onConfirm={confirm}
      onClose={onClose}
    />
  );
};
