import { useState } from 'react';
import { Platform, StyleSheet, Text, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { localTime } from '../../utils/dates';
import { DAY, TIME, TIME_AND_DAY } from '../../utils/timeFormats';
import { textStyles } from '../texts/textStyles';
import type { DateTimeWheelProps } from './dateTimeWheelProps';
import { NOTE, ROUND, ROW, WheelColumn } from './WheelColumn';
import { choicesOf, dateOf, type Part, partsIn, partsOf } from './wheelParts';

const formats = { date: DAY, time: TIME, datetime: TIME_AND_DAY };

const marks: { [Name in Part]?: string } = { month: '/', year: '/', minute: ':' };

/** Wheels for a day, a time or both. */
export const DateTimeWheel = ({ mode, label, value, onChange, ...limits }: DateTimeWheelProps) => {
  const t = useText();
  // What stands on the wheels is kept apart from the date that is taken: on the way from January 31 to
  // March, February must not turn the 31 into a 28, nor today as the earliest day turn back a wheel.
  const start = (date: Date) => ({ given: date.getTime(), parts: partsOf(date) });
  const [{ given, parts }, turn] = useState(() => start(value));
  if (!Object.is(given, value.getTime())) turn(start(value));

  const choose = (part: Part, choice: number) => {
    const chosen = { ...parts, [part]: choice };
    const date = dateOf(chosen, value, limits);
    turn({ given: date.getTime(), parts: chosen });
    onChange(date);
  };

  const textOf = (part: Part, choice: number) => {
    if (part === 'month') {
      // Numbers in the browser, whose select box jumps to what is typed.
      const form = Platform.select({ web: 'MM', default: mode === 'date' ? 'MMMM' : 'MMM' });
      return localTime(new Date(2000, choice)).format(form);
    }
    return part === 'year' ? String(choice) : String(choice).padStart(2, '0');
  };

  const isOther = partsIn[mode].some((part) => parts[part] !== partsOf(value)[part]);

  return (
    <View aria-label={label} style={styles.wheels}>
      <View style={styles.middle} />
      {partsIn[mode].map((part) => (
        <WheelColumn
          key={part}
          label={`${label}: ${t(`calendar.${part}`)}`}
          mark={marks[part]}
          choices={choicesOf(part, parts[part], limits)}
          chosen={parts[part]}
          textOf={(choice) => textOf(part, choice)}
          onTurn={(choice) => choose(part, choice)}
        />
      ))}
      {isOther ? (
        <Text role="status" aria-live="polite" style={styles.taken}>
          {localTime(value).format(formats[mode])}
        </Text>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', paddingBottom: NOTE, paddingHorizontal: 8 },
  middle: {
    ...StyleSheet.absoluteFill,
    backgroundColor: Colors.gray_light,
    borderRadius: 10,
    height: ROW,
    top: ROUND * ROW,
  },
  taken: {
    ...textStyles.strong,
    bottom: 0,
    left: 0,
    position: 'absolute',
    right: 0,
    textAlign: 'center',
  },
});
