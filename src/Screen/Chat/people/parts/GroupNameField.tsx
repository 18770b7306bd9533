/*
 * Draws a labelled row with a text field for a group's name and room for buttons behind it. It
 * holds no text itself: value and handlers come from the caller and go straight to the TextInput.
 */
import type { ReactNode } from 'react';
import {
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { chatTexts } from '../../../../chat-kit/base/chatTexts';
import { colors } from '../../../../chat-kit/base/theme';
import { useText } from '../../../../i18n/useText';

/**
 * Style and placeholder are left out of the input's props because style here belongs to the row,
 * and the placeholder is the label, which is read aloud as well.
 */
type Props = Omit<TextInputProps, 'style' | 'placeholder'> & {
  label: string;
  /** Buttons behind the name */
  children?: ReactNode;
  style?: ViewStyle;
};

/** Where a group gets its name, at first and later. */
export const GroupNameField = ({ label, children, style, ...field }: Props) => {
  const t = useText();
  return (
    <View style={[styles.row, style]}>
      <Text style={styles.label}>{t('Channel.toName')}</Text>
      <TextInput
        {...field}
        aria-label={label}
        placeholder={label}
        placeholderTextColor={colors.grey}
        style={styles.input}
      />
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', minHeight: 56, paddingLeft: 16 },
  label: { ...chatTexts.caption, marginRight: 12 },
  input: { ...chatTexts.strong, flex: 1, minHeight: 44 },
});
