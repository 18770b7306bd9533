import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors, getColor } from '../../../../utils/colors';
import { normalize } from '../../../../utils/normalize';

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
    backgroundColor: Colors.white,
    borderColor: '#d2dde8',
    borderRadius: 10,
    borderWidth: 1,
    color: Colors.neutral_90,
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    padding: 12,
    textAlignVertical: 'top',
  },
});
