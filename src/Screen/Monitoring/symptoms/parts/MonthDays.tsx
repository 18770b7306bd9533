/*
 * Draws a calendar of one month in full weeks from Monday to Sunday and reports the day that is
 * pressed. The only state is the first day of the shown month; the grid, the title and each cell's
 * date are worked out from it at every drawing. The arrows move that first day by a month, while
 * the chosen day belongs to the caller and comes in as a prop.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { IconButton } from '../../../../Components/IconButton';
import { FontPicker } from '../../../../Image/FontPicker';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors, getColor } from '../../../../utils/colors';
import { moment } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';

// The calendar speaks Vietnamese in every language of the app.
const weekdays = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'];

type Props = { chosen?: Date; onChoose: (day: Date) => void };

/** One month at a time, to choose a day up to today. */
export const MonthDays = ({ chosen, onChoose }: Props) => {
  const t = useText();
  // Opens on the current month, whatever day is chosen. Later code counts on this being the first
  // of the month at midnight.
  const [month, setMonth] = useState(() => moment().startOf('month'));
  const title = month.format('[Tháng] M YYYY');
  // Counts the cells before the 1st. day() gives 0 for Sunday, and the shift makes Monday 0 and
  // Sunday 6: a month that starts on a Wednesday gives (3 + 6) % 7 = 2.
  const before = (month.day() + 6) % 7;
  // Rounds up to full weeks: 2 cells before and 31 days make 33, so 5 weeks and 35 cells.
  const weeks = Math.ceil((before + month.daysInMonth()) / 7);

  const renderDay = (index: number) => {
    // Index 0 with 2 cells before is two days ahead of the 1st, so the edges show days of the
    // months next to it. The add must leave month itself unchanged, as every cell counts from it.
    const day = month.add(index - before, 'day');
    // isSame takes undefined for now, so without the second check today would look chosen when
    // nothing is.
    const isChosen = day.isSame(chosen, 'day') && chosen !== undefined;
    const isToday = day.isSame(moment(), 'day');
    // Faint covers later days and those of other months, but only later days are disabled below: a
    // faint day of the month before can be chosen. Today's cell stands at midnight and so isn't
    // after now.
    const isOff = day.isAfter(moment()) || !day.isSame(month, 'month');
    return (
      <Pressable
        key={index}
        role="radio"
        aria-label={day.format('DD/MM/YYYY')}
        aria-checked={isChosen}
        disabled={day.isAfter(moment())}
        onPress={() => onChoose(day.toDate())}
        style={styles.day}
      >
        <View style={[styles.circle, isChosen && styles.chosen]}>
          <Text
            style={[
              styles.number,
              isOff && styles.faint,
              isToday && styles.today,
              isChosen && styles.chosenNumber,
            ]}
          >
            {day.date()}
          </Text>
        </View>
      </Pressable>
    );
  };

  return (
    <View style={styles.frame}>
      <View style={styles.row}>
        <IconButton
          icon={Images.LEFT}
          label={t('calendar.previousMonth')}
          size={20}
          onPress={() => setMonth(month.subtract(1, 'month'))}
          style={styles.arrow}
          iconStyle={styles.arrowIcon}
        />
        <Text role="heading" aria-live="polite" style={styles.month}>
          {title}
        </Text>
        <IconButton
          icon={Images.RIGHT}
          label={t('calendar.nextMonth')}
          size={20}
          onPress={() => setMonth(month.add(1, 'month'))}
          style={styles.arrow}
          iconStyle={styles.arrowIcon}
        />
      </View>
      <View aria-hidden style={styles.row}>
        {weekdays.map((weekday) => (
          <Text key={weekday} style={styles.weekday}>
            {weekday}
          </Text>
        ))}
      </View>
      <View role="radiogroup" aria-label={title} style={styles.days}>
        {Array.from({ length: weeks * 7 }, (_, index) => renderDay(index))}
      </View>
    </View>
  );
};

const MAIN = getColor('main-color');

/**
 * Seven cells of 14.28% make 99.96%, so a week fits in one row before the wrap; a width rounded up
 * to 14.29% would push the seventh down. In the cell's list of text styles later ones win, so a
 * chosen day is white even when it is today.
 */
const styles = StyleSheet.create({
  frame: { padding: 8 },
  row: { alignItems: 'center', flexDirection: 'row' },
  days: { flexDirection: 'row', flexWrap: 'wrap' },
  arrow: { height: 44, width: 44 },
  arrowIcon: { tintColor: MAIN },
  month: {
    color: MAIN,
    flex: 1,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(16),
    textAlign: 'center',
  },
  weekday: {
    color: getColor('gray-text'),
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(13),
    paddingVertical: 4,
    textAlign: 'center',
  },
  day: { alignItems: 'center', height: 44, justifyContent: 'center', width: '14.28%' },
  circle: {
    alignItems: 'center',
    borderRadius: 18,
    height: 36,
    justifyContent: 'center',
    width: 36,
  },
  chosen: { backgroundColor: Colors.blue_1 },
  number: { color: Colors.neutral_90, fontFamily: FontPicker.normal, fontSize: normalize(15) },
  faint: { color: Colors.neutral_40 },
  today: { color: MAIN, fontFamily: FontPicker.bold },
  chosenNumber: { color: Colors.white },
});
