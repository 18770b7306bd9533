/*
 * Draws the number it is given in a small round badge; counting from 1 is up to the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';

/** The place of a to-do in its list. */
export const NumberBadge = ({ number }: { number: number }) => (
  <View style={styles.badge}>
    <Text style={textStyles.link}>{number}</Text>
  </View>
);

/**
 * The radius is half the height, so a short number sits in a circle, while minWidth lets a longer
 * one widen it.
 */
const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.primary_50,
    borderRadius: 14,
    height: 28,
    justifyContent: 'center',
    minWidth: 28,
  },
});
