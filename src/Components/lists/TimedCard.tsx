import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { Card } from '../frame/Card';
import { textStyles } from '../texts/textStyles';

type Props = {
  /** "HH:mm" */
  time?: string;
  /** The day, or how often it comes back; one line each. */
  days: (string | undefined)[];
  /** The longest word among the days of the whole list, so that its cards line up. */
  longestDay?: string;
  onPress: () => void;
  children: ReactNode;
};

/** Room for a time or a date, or for a word such as "Hebdomadaire" */
const widthFor = (day: string) => normalize(Math.max(72, 16 + 7 * day.length));

/** Something that waits for the doctor: when it begins, beside what it is. */
export const TimedCard = ({ time, days, longestDay = '', onPress, children }: Props) => (
  <Card onPress={onPress} style={styles.card}>
    <View style={[styles.when, { width: widthFor(longestDay) }]}>
      <Text style={styles.time}>{time}</Text>
      {days.filter(Boolean).map((day) => (
        <Text key={day} style={styles.day}>
          {day}
        </Text>
      ))}
    </View>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 0,
    minHeight: 76,
    paddingHorizontal: 0,
    paddingVertical: 12,
  },
  when: {
    alignItems: 'center',
    alignSelf: 'stretch',
    borderRightColor: Colors.gray_300,
    borderRightWidth: 1,
    gap: 2,
    justifyContent: 'center',
  },
  time: { ...textStyles.title, color: Colors.blue_primary },
  day: { ...textStyles.caption, textAlign: 'center' },
});
