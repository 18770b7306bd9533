/*
 * Draws a multi-line text box of a given height that otherwise takes the props of a TextInput.
 */
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { formStyles } from '../../../../Components/forms/FormField';
import { Colors, getColor } from '../../../../utils/colors';

type Props = TextInputProps & { label: string; height: number };

/**
 * Passed props may replace the defaults above them, but style comes last, so a style from the
 * caller has no effect.
 */
export const NoteField = ({ label, height, ...input }: Props) => (
  <TextInput
    multiline
    aria-label={label}
    placeholderTextColor={getColor('text-muted')}
    {...input}
    style={[styles.note, { height }]}
  />
);

const styles = StyleSheet.create({
  note: {
    ...formStyles.box,
    ...formStyles.text,
    backgroundColor: Colors.white,
    paddingVertical: 12,
    textAlignVertical: 'top',
  },
});
