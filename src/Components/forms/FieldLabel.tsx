/*
 * Writes a label from a translation key or from text that is ready to show; the key wins if both
 * are given. The star is nested in the same text, so it follows the last word even where the label
 * wraps.
 */
import { StyleSheet, Text } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { Colors, getColor } from '../../utils/colors';
import { FontPicker } from '../../utils/FontPicker';
import { textStyles } from '../texts/textStyles';

/**
 * Only an explicit false for `isActive` turns the label pale; left out, it counts as active.
 */
type Props = { tx?: TextKey; text?: string; isActive?: boolean; isRequired?: boolean };

/** Stands above a field of a form. */
export const FieldLabel = ({ tx, text, isActive = true, isRequired }: Props) => {
  const t = useText();
  return (
    <Text style={[styles.label, !isActive && styles.inactive]}>
      {tx ? t(tx) : text}
      {isRequired ? <Text style={styles.star}> *</Text> : null}
    </Text>
  );
};

const styles = StyleSheet.create({
  label: {
    ...textStyles.text,
    color: Colors.gray_600,
    fontFamily: FontPicker.bold,
    marginBottom: 8,
  },
  inactive: { color: Colors.gray_400 },
  star: { color: getColor('danger') },
});
