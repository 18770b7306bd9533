/*
 * Writes a translated label and its value as one text, so that a long value wraps under the label.
 */
import { StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';

type Props = {
  tx: TextKey;
  value?: string | number;
  /**
   * Leaves out the heavier font of the value; the label never has it.
   */
  isPlain?: boolean;
  isSmall?: boolean;
  /**
   * Colours the value alone; the label keeps its gray. A value of 0 is shown like any other.
   */
  color?: string;
};

/** "Giờ vào: 08:30 …"; the label stands alone while there is no value. */
export const Fact = ({ tx, value, isPlain, isSmall, color = Colors.neutral_90 }: Props) => {
  const t = useText();
  return (
    <Text style={[isSmall ? textStyles.quiet : textStyles.text, styles.line]}>
      {`${t(tx)}: `}
      <Text style={[!isPlain && styles.value, { color }]}>{value}</Text>
    </Text>
  );
};

const styles = StyleSheet.create({
  line: { color: Colors.neutral_60 },
  value: { fontFamily: FontPicker.Inter.semiBold },
});
