import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { getColor } from '../../utils/colors';
import { normalize } from '../../utils/normalize';

type Props = { tx: TextKey; isRequired?: boolean };

/** Stands above a field of a form. */
export const FieldLabel = ({ tx, isRequired }: Props) => {
  const t = useText();
  return (
    <Text style={styles.label}>
      {t(tx)}
      {isRequired ? <Text style={styles.star}> *</Text> : null}
    </Text>
  );
};

const styles = StyleSheet.create({
  label: {
    color: getColor('black-text'),
    fontFamily: FontPicker.bold,
    fontSize: normalize(14),
    marginBottom: 8,
  },
  star: { color: getColor('danger') },
});
