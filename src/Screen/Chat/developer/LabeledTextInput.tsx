/*
 * A text input in a rounded box that carries its own label. The parent owns the text and decides
 * about the error; only the focus is kept here, for the colour of the border.
 */
import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { chatTexts } from '../../../chat-kit/base/chatTexts';
import { colors } from '../../../chat-kit/base/theme';

type Props = {
  label?: string;
  value: string;
  onChangeText: (text: string) => void;
  /** It has been left empty. */
  error?: boolean;
};

/**
 * The label has one place at a time. With 'User ID' and no text it is the placeholder; once 'a' is
 * typed it becomes a caption above; with an error the caption reads 'Please enter User ID' and the
 * placeholder is dropped.
 */
export const LabeledTextInput = ({ label = '', value, onChangeText, error = false }: Props) => {
  const [isFocused, setFocused] = useState(false);
  // Without focus the border has the colour of the box, so it can't be seen but still takes its
  // width, and nothing shifts on focus.
  const borderColor = isFocused ? colors.accent_blue : colors.white_smoke;
  return (
    <View style={[styles.box, { backgroundColor: colors.white_smoke, borderColor }]}>
      {error ? (
        <Text style={[chatTexts.caption, { color: colors.accent_red }]}>Please enter {label}</Text>
      ) : value ? (
        <Text style={chatTexts.caption}>{label}</Text>
      ) : null}
      <TextInput
        aria-label={label}
        autoCapitalize="none"
        autoCorrect={false}
        placeholder={error ? undefined : label}
        placeholderTextColor={colors.grey}
        returnKeyType="next"
        value={value}
        onChangeText={onChangeText}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    borderRadius: 8,
    borderWidth: 1,
    height: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  input: { ...chatTexts.field, padding: 0 },
});
