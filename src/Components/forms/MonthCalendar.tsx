/*
 * Lays out the weeks of one month as radio buttons and reports the day that is pressed. The chosen
 * day belongs to the caller, while the month in view is kept here once someone has turned the page
 * or chosen a day. Today comes from a hook, so a new day redraws the marks and limits. Days are
 * compared as timestamps of midnight.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Images } from '../../Image/Images';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { FontPicker } from '../../utils/FontPicker';
import { useHospitalToday } from '../../utils/useHospitalToday';
import { WEEKDAYS, weeksOfMonth } from '../../utils/week';
import { IconButton } from '../buttons/IconButton';
import { textStyles } from '../texts/textStyles';

type Props = {
  /**
   * May carry a time of day, since it is compared by its date alone.
   */
  chosen?: Date;
  onChoose: (day: Date) => void;
  /** Days before today, or after it, can't be chosen; any day can without it. */
  only?: 'coming' | 'past';
};

// The calendar speaks Vietnamese in every language of the app.
const monthName = (day: Date) => `Tháng ${day.getMonth() + 1} ${day.getFullYear()}`;
/**
 * Vietnamese counts weekdays from Monday as 2, one more than `getDay`: Friday, 5, becomes "Thứ 6".
 * Sunday, 0, has a name instead of a number.
 */
const dayName = (day: Date) => {
  const weekday = day.getDay() === 0 ? 'Chủ nhật' : `Thứ ${day.getDay() + 1}`;
  return `${weekday} ${day.getDate()} ${monthName(day)}`;
};

/** One month at a time, to choose a day; today can always be chosen. */
export const MonthCalendar = ({ chosen, onChoose, only }: Props) => {
  const t = useText();
  // `setHours` returns a number, so this is the timestamp of midnight and can be compared with
  // `getTime()` of the days below.
  const today = useHospitalToday().setHours(0, 0, 0, 0);
  // Stays undefined until someone turns the page or chooses a day. Until then the default is
  // worked out at each drawing, so the view follows `chosen`, or else today into a new month.
  // Afterwards a new `chosen` from outside no longer turns the page.
  const [shown = chosen ?? new Date(today), setShown] = useState<Date>();
  // Leaving out the day gives the first of the month; with the 31st kept, one step on from January
  // would skip February. Months beyond the year carry over: December is 11, and 12 becomes January
  // of the next year.
  const move = (months: number) =>
    setShown(new Date(shown.getFullYear(), shown.getMonth() + months));

  // The rows can hold days of the neighbouring months, such as December 31 in the first week of
  // January 2027. Choosing one turns the page to its month.
  const choose = (day: Date) => {
    setShown(day);
    onChoose(day);
  };

  return (
    <View style={styles.frame}>
      <View style={styles.row}>
        <IconButton
          icon={Images.LEFT}
          label={t('calendar.previousMonth')}
          size={20}
          onPress={() => move(-1)}
          style={styles.arrow}
          iconStyle={styles.arrowIcon}
        />
        <Text role="heading" aria-live="polite" style={styles.month}>
          {monthName(shown)}
        </Text>
        <IconButton
          icon={Images.RIGHT}
          label={t('calendar.nextMonth')}
          size={20}
          onPress={() => move(1)}
          style={styles.arrow}
          iconStyle={styles.arrowIcon}
        />
      </View>
      <View aria-hidden style={styles.row}>
        {WEEKDAYS.map((weekday) => (
          <Text key={weekday} style={styles.weekday}>
            {weekday}
          </Text>
        ))}
      </View>
      <View role="radiogroup" aria-label={monthName(shown)}>
        {weeksOfMonth(shown).map((week) => (
          <View key={week[0]?.getTime()} style={styles.row}>
            {week.map((day) => (
              <Day
                key={day.getTime()}
                day={day}
                isChosen={day.toDateString() === chosen?.toDateString()}
                isToday={day.getTime() === today}
                disabled={
                  (only === 'past' && day.getTime() > today) ||
                  (only === 'coming' && day.getTime() < today)
                }
                onPress={() => choose(day)}
              />
            ))}
          </View>
        ))}
      </View>
    </View>
  );
};

type DayProps = {
  day: Date;
  isChosen: boolean;
  isToday: boolean;
  disabled: boolean;
  onPress: () => void;
};

/**
 * Later styles win: the chosen day has a white number even when it is today, but keeps today's
 * bold font. A day can be chosen and disabled at once, if the caller passes one outside `only`.
 */
const Day = ({ day, isChosen, isToday, disabled, onPress }: DayProps) => (
  <Pressable
    role="radio"
    aria-label={isToday ? `Hôm nay ${dayName(day)}` : dayName(day)}
    aria-checked={isChosen}
    disabled={disabled}
    onPress={onPress}
    style={styles.day}
  >
    <View style={[styles.circle, isChosen && styles.chosen]}>
      <Text
        style={[
          textStyles.text,
          disabled && styles.faint,
          isToday && styles.today,
          isChosen && styles.chosenNumber,
        ]}
      >
        {day.getDate()}
      </Text>
    </View>
  </Pressable>
);

const BLUE = Colors.blue_755;

/**
 * Each day takes a seventh of the row and is 44 high, so the area to press is taller than the
 * circle of 36 drawn in it. The circle's radius is half its width.
 */
const styles = StyleSheet.create({
  frame: {
    backgroundColor: Colors.blue_85,
    borderColor: Colors.blue_235,
    borderRadius: 10,
    borderWidth: 1,
    padding: 5,
  },
  row: { alignItems: 'center', flexDirection: 'row' },
  arrow: { height: 44, width: 44 },
  arrowIcon: { tintColor: BLUE },
  month: { ...textStyles.heading, color: BLUE, flex: 1, textAlign: 'center' },
  weekday: { ...textStyles.quiet, flex: 1, paddingVertical: 4, textAlign: 'center' },
  day: { alignItems: 'center', flex: 1, height: 44, justifyContent: 'center' },
  circle: {
    alignItems: 'center',
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
  chosen: { backgroundColor: Colors.blue_1 },
  faint: { color: Colors.neutral_40 },
  today: { color: BLUE, fontFamily: FontPicker.bold },
  chosenNumber: { color: Colors.white },
});
