/*
 * Shows the name of a weekday with its date below, and marks today with a filled box. The date is
 * found by counting from today, so the column number alone is enough to place it in the present
 * week.
 */
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { hospitalNow } from '../../../../utils/hospitalClock';
import { columnOf, WEEKDAYS } from '../../../../utils/week';

type Props = { /** 1 is Monday */ column: number; width: number };

/** A day of this week above its column. */
export const WeekdayText = ({ column, width }: Props) => {
  // Read once for both uses, so that the mark and the date can't fall on two sides of midnight. On
  // Wednesday the 23rd, column 1 is 1 - 3 = -2 days away, which is the 21st.
  const now = hospitalNow();
  const today = columnOf(now);
  const isToday = column === today;
  return (
    <View style={[styles.cell, { width }]}>
      <Text style={textStyles.quiet}>{WEEKDAYS[column - 1]}</Text>
      <View style={[styles.box, isToday && styles.today]}>
        <Text style={[styles.date, isToday && styles.todayDate]}>
          {now.add(column - today, 'day').date()}
        </Text>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  cell: { alignItems: 'center', gap: 4, height: 60, justifyContent: 'center' },
  box: { borderRadius: 6, minWidth: 26, paddingHorizontal: 4, paddingVertical: 2 },
  today: { backgroundColor: Colors.blue_5 },
  date: { ...textStyles.strong, textAlign: 'center' },
  todayDate: { color: Colors.white },
});
