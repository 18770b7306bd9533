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
  onPress: () => void;
  children: ReactNode;
};

/** Something that waits for the doctor: when it begins, beside what it is. */
export const TimedCard = ({ time, days, onPress, children }: Props) => (
  <Card onPress={onPress} style={styles.card}>
    <View style={styles.when}>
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
    // "Hebdomadaire" is the longest word that has to fit.
    width: normalize(88),
  },
  time: { ...textStyles.title, color: Colors.blue_primary },
  day: { ...textStyles.caption, textAlign: 'center' },
});
