import { StyleSheet, Text } from 'react-native';
import { chatTexts } from '../root/chatTexts';
import { colors } from '../root/theme';
import { dayText } from '../texts/dayText';

export const DayLabel = ({ day }: { day: Date }) => (
  <Text style={[styles.day, { backgroundColor: colors.grey_whisper, color: colors.grey_dark }]}>
    {dayText(day)}
  </Text>
);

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
