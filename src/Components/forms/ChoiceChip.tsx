/*
 * Draws a pressable chip that keeps no state of its own: the caller says through `isChosen` how it
 * looks and hears of each press through `onChoose`, even on a chip that is already chosen. One
 * colour does for border, filling and text, with white text once the chip is filled.
 */
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { Colors } from '../../utils/colors';
import { textStyles } from '../texts/textStyles';

type Props = {
  text: string | undefined;
  isChosen: boolean;
  onChoose: () => void;
  color?: string;
  /**
   * Comes last in the list of styles, so it also wins over the chip's own border and filling.
   */
  style?: StyleProp<ViewStyle>;
};

/** One of a few choices side by side; the chosen one is filled. */
export const ChoiceChip = ({ text, isChosen, onChoose, color = Colors.blue_5, style }: Props) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    onPress={onChoose}
    style={[styles.chip, { borderColor: color }, isChosen && { backgroundColor: color }, style]}
  >
    <Text style={[styles.text, { color: isChosen ? Colors.white : color }]}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  chip: {
    alignItems: 'center',
    borderRadius: 10,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 8,
  },
  text: { ...textStyles.link, textAlign: 'center' },
});
