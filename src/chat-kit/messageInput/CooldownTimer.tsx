/*
 * Draws the seconds it is given as a number in a pill; it doesn't count by itself, so the parent
 * has to pass each new value.
 */
import { StyleSheet, Text, View } from 'react-native';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';

/** In slow mode it stands in the place of the button that sends. */
export const CooldownTimer = ({ seconds }: { seconds: number }) => (
  <View style={styles.place}>
    <View role="timer" style={[styles.pill, { backgroundColor: colors.grey_gainsboro }]}>
      <Text style={chatTexts.heading}>{seconds}</Text>
    </View>
  </View>
);

/**
 * The place is 44 high and at least 44 wide, while the pill inside grows from 24 with longer
 * numbers.
 */
const styles = StyleSheet.create({
  place: { alignItems: 'center', height: 44, justifyContent: 'center', minWidth: 44 },
  pill: {
    alignItems: 'center',
    borderRadius: 12,
    height: 24,
    justifyContent: 'center',
    minWidth: 24,
    paddingHorizontal: 6,
  },
});
