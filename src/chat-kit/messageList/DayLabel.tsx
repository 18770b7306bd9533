/*
 * Draws a date as a small rounded label in the middle of its row, in the words that dayText finds
 * for it.
 */
import { StyleSheet, Text } from 'react-native';
import { useText } from '../../i18n/useText';
import { useTimePassing } from '../../utils/useTimePassing';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';
import { dayText } from '../texts/dayText';

export const DayLabel = ({ day }: { day: Date }) => {
  useText();
  // Neither this result nor that of useText is used: dayText gets nothing but the date, so a
  // redraw is what renews its words.
  useTimePassing('day');
  return (
    <Text style={[styles.day, { backgroundColor: colors.grey_whisper, color: colors.grey_dark }]}>
      {dayText(day)}
    </Text>
  );
};

const styles = StyleSheet.create({
  day: {
    ...chatTexts.caption,
    alignSelf: 'center',
    borderRadius: 10,
    marginVertical: 12,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 3,
  },
});
