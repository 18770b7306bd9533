/*
 * Draws a button for one step of the payment, coloured when the step is marked and grey otherwise.
 * It keeps no state: the caller decides on the mark and on whether it can be pressed.
 */
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors, getColor } from '../../../../utils/colors';

type Props = {
  text: string;
  onPress: () => void;
  /** The step that is due now. */
  isMarked?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

/**
 * Later styles win, so the caller's style can replace the marked background, and the fading while
 * pressed applies on top of both. The mark changes only the looks; disabled alone blocks the
 * press.
 */
export const StateButton = ({ text, onPress, isMarked, disabled, style, textStyle }: Props) => (
  <Pressable
    role="button"
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.button,
      isMarked && styles.marked,
      style,
      pressed && styles.pressed,
    ]}
  >
    <Text style={[styles.text, isMarked && styles.markedText, textStyle]}>{text}</Text>
  </Pressable>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: getColor('supper-blur-gray'),
    borderRadius: 10,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  marked: { backgroundColor: getColor('sub-main-color') },
  pressed: { opacity: 0.8 },
  text: { color: getColor('gray-text'), fontFamily: FontPicker.bold, textAlign: 'center' },
  markedText: { color: Colors.white },
});
