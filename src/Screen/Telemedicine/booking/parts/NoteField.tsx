import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors, getColor } from '../../../../utils/colors';

type Props = Pick<TextInputProps, 'placeholder' | 'value' | 'onChangeText'> & {
  label: string;
  height: number;
};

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
    ...textStyles.text,
    backgroundColor: Colors.white,
    borderColor: '#d2dde8',
    borderRadius: 10,
    borderWidth: 1,
    padding: 12,
    textAlignVertical: 'top',
  },
});
