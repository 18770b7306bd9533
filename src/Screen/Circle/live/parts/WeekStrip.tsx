/*
 * Shows the seven days around the chosen day as radio buttons under a heading with the month. The
 * caller owns the day: a tap on a cell goes to onChoose, a tap on the heading to onMonth, and the
 * strip follows when a new day is passed in. For the dots it asks hasSession once per cell on each
 * rendering, so that function should be quick.
 */
import type { Dayjs } from 'dayjs';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { FontPicker } from '../../../../utils/FontPicker';
import { DAY_OF_YEAR, monthAfter } from '../../../../utils/timeFormats';
import { daysOfWeek, weekdayNames } from '../../../../utils/week';
import { presentTime } from '../records';

type Props = {
  day: Dayjs;
  onChoose: (day: Dayjs) => void;
  /** Opens the calendar */
  onMonth: () => void;
  hasSession: (day: Dayjs) => boolean;
};

/** The week around a day, with a dot where something is planned. */
export const WeekStrip = ({ day, onChoose, onMonth, hasSession }: Props) => {
  const t = useText();
  // Cut to midnight so that today itself never counts as past: at 15:00 on the 10th, a cell for
  // the 10th at 00:00 would otherwise lie before the present time.
  const today = presentTime().startOf('day');
  return (
    <View style={styles.strip}>
      <Touchable onPress={onMonth} style={styles.month}>
        <Text style={textStyles.heading}>{day.format(monthAfter(t('calendar.month')))}</Text>
        <Image source={Images.u_angle_down} resizeMode="contain" style={styles.arrow} />
      </Touchable>
      <View role="radiogroup" style={styles.days}>
        {daysOfWeek(day).map((cell) => {
          // Compared by calendar day, because the time of day in the cell and in the chosen day
          // may differ.
          const isChosen = cell.isSame(day, 'day');
          // The chosen day is left out so that the grey and the blue look never mix. With the 10th
          // as today and the 9th chosen, the 8th is grey but the 9th is blue.
          const isPast = !isChosen && cell.isBefore(today);
          // Dayjs counts weekdays from 0 for Sunday, so the names must be in that order. The name
          // serves as the text key and also as the React key, which is unique within a week.
          const name = weekdayNames[cell.day()] ?? 'Monday';
          return (
            <Pressable
              key={name}
              role="radio"
              aria-checked={isChosen}
              aria-label={cell.format(`dddd ${DAY_OF_YEAR}`)}
              onPress={() => onChoose(cell)}
              style={styles.cell}
            >
              <Text style={textStyles.quiet}>{t(`calendar.dayNamesShort.${name}`)}</Text>
              <View style={[styles.tile, isPast && styles.past, isChosen && styles.chosen]}>
                <Text
                  style={[
                    styles.number,
                    isPast && styles.pastNumber,
                    isChosen && styles.chosenNumber,
                  ]}
                >
                  {cell.format('DD')}
                </Text>
              </View>
              <View style={[styles.dot, hasSession(cell) && styles.planned]} />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
};

/**
 * The dot takes up its 6 by 6 in each cell and merely has no colour on days without a session, so
 * the cells keep the same height.
 */
const styles = StyleSheet.create({
  strip: {
    borderBottomColor: Colors.gray_300,
    borderBottomWidth: StyleSheet.hairlineWidth,
    paddingBottom: 8,
    paddingHorizontal: 12,
  },
  month: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: 4,
  },
  arrow: { height: 20, width: 20 },
  days: { flexDirection: 'row' },
  cell: { alignItems: 'center', flex: 1, gap: 6, paddingVertical: 4 },
  tile: {
    alignItems: 'center',
    borderRadius: 12,
    height: 40,
    justifyContent: 'center',
    width: 40,
  },
  past: { backgroundColor: Colors.gray_100 },
  chosen: { backgroundColor: Colors.blue_primary },
  number: { ...textStyles.strong, color: Colors.gray_500 },
  pastNumber: { color: Colors.gray_400 },
  chosenNumber: { color: Colors.white, fontFamily: FontPicker.Inter.bold },
  dot: { borderRadius: 3, height: 6, width: 6 },
  planned: { backgroundColor: Colors.success_50 },
});
