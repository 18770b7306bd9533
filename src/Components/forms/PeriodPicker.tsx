/*
 * Shows the two ends of a period as tabs, with one wheel below for the end whose tab is selected.
 * The component itself remembers only which end that is; both dates stay with the parent. A turn
 * of the wheel goes out through `onChange` together with the chosen end, and the tab shows the new
 * date once the parent passes it back in `value`.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Colors } from '../../utils/colors';
import { localTime } from '../../utils/dates';
import { FontPicker } from '../../utils/FontPicker';
import { DAY, TIME } from '../../utils/timeFormats';
import { textStyles } from '../texts/textStyles';
import { DateTimeWheel } from './DateTimeWheel';

/**
 * Gives the order of the tabs, and through `End` also the keys that `labels` and `value` must
 * have.
 */
const ends = ['Start', 'End'] as const;
type End = (typeof ends)[number];

type Props = {
  mode: 'date' | 'time';
  labels: Record<End, string>;
  value: Record<End, Date>;
  /**
   * Gets one end at a time. The two are not compared here, so an end before the start is passed on
   * like other dates.
   */
  onChange: (end: End, date: Date) => void;
};

/** From when until when: the wheels turn the end that is chosen above them. */
export const PeriodPicker = ({ mode, labels, value, onChange }: Props) => {
  // Also serves as the wheel's `key`: choosing the other tab mounts a new wheel, which takes over
  // nothing from the previous end's.
  const [chosen, choose] = useState<End>('Start');
  return (
    <View>
      <View role="tablist" style={styles.tabs}>
        {ends.map((end) => (
          <Pressable
            key={end}
            role="tab"
            aria-selected={end === chosen}
            onPress={() => choose(end)}
            style={[styles.tab, end === chosen && styles.chosen]}
          >
            <Text style={[textStyles.quiet, end === chosen && styles.chosenLabel]}>
              {labels[end]}
            </Text>
            <Text style={textStyles.title}>
              {localTime(value[end]).format(mode === 'time' ? TIME : DAY)}
            </Text>
          </Pressable>
        ))}
      </View>
      <DateTimeWheel
        key={chosen}
        mode={mode}
        label={labels[chosen]}
        value={value[chosen]}
        onChange={(date) => onChange(chosen, date)}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  tabs: {
    backgroundColor: Colors.gray_light,
    borderRadius: 12,
    flexDirection: 'row',
    padding: 4,
  },
  tab: {
    alignItems: 'center',
    borderRadius: 10,
    flex: 1,
    gap: 2,
    justifyContent: 'center',
    minHeight: 56,
  },
  chosen: { backgroundColor: Colors.white },
  chosenLabel: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.semiBold },
});
