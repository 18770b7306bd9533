import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { getColor } from '../../../utils/colors';
import { fieldStyles } from './fieldStyles';

type Props = TextInputProps & { tx: TextKey; value: string };

/** A text that a new patient can't be without. Its frame turns blue as soon as it is filled in. */
export const PatientTextField = ({ tx, value, ...input }: Props) => {
  const t = useText();
  return (
    <View>
      <FieldLabel isRequired tx={tx} />
      <TextInput
        aria-label={t(tx)}
        placeholderTextColor={getColor('text-muted')}
        value={value}
        {...input}
        style={[fieldStyles.box, !!value && fieldStyles.filled, fieldStyles.text, styles.input]}
      />
    </View>
  );
};

const styles = StyleSheet.create({ input: { paddingVertical: 0 } });
