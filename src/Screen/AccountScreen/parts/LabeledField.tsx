/*
 * Draws a text input in a frame under its label, with room for extra content such as a button at
 * the end. The frame, not the input, shows the focus, so the component follows focus and blur
 * itself and colours the border from that.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { FontPicker } from '../../../Image/FontPicker';
import { Colors, getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

/**
 * Takes the props of a text input, but `onFocus`, `onBlur` and `style` have no effect: the
 * component sets its own after the spread. `aria-label` and `placeholderTextColor` stand before it
 * and can be replaced.
 */
type Props = TextInputProps & {
  label: string;
  /** Stands at the end of the field. */
  children?: ReactNode;
};

export const LabeledField = ({ label, children, ...input }: Props) => {
  const [isFocused, setFocused] = useState(false);
  return (
    <View style={styles.field}>
      <Text style={styles.label}>{label}</Text>
      <View style={[styles.frame, isFocused && styles.focused]}>
        <TextInput
          aria-label={label}
          placeholderTextColor={getColor('blur-gray')}
          {...input}
          onFocus={() => setFocused(true)}
          onBlur={() => setFocused(false)}
          style={styles.input}
        />
        {children}
      </View>
    </View>
  );
};

/**
 * The input's own outline is set to zero width, which leaves the frame's border as the only sign
 * of focus.
 */
const styles = StyleSheet.create({
  field: { gap: 8 },
  label: { color: getColor('black-text'), fontFamily: FontPicker.bold, fontSize: normalize(14) },
  frame: {
    alignItems: 'center',
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 10,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    height: 48,
    paddingHorizontal: 12,
  },
  focused: { borderColor: getColor('main-color') },
  input: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: normalize(16),
    height: '100%',
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
  },
});
