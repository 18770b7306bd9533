/*
 * Draws a labelled box with the current choice and an arrow; a tap calls onPress, and opening a
 * dialog is left to the caller.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { FieldLabel } from '../../../../Components/forms/FieldLabel';
import { formStyles } from '../../../../Components/forms/FormField';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';

/**
 * The value may be missing, for instance while rooms are loading; it then counts as empty text, so
 * that the spoken label doesn't end in "undefined".
 */
type Props = { tx: TextKey; value?: string; onPress: () => void };

/** A field whose value is chosen in a dialog. */
export const ChoiceField = ({ tx, value = '', onPress }: Props) => {
  const t = useText();
  return (
    <View>
      <FieldLabel tx={tx} />
      <Touchable aria-label={`${t(tx)}: ${value}`} onPress={onPress} style={styles.box}>
        <Text style={styles.value}>{value}</Text>
        <Image source={Images.ARROW_DOWN} resizeMode="contain" style={styles.arrow} />
      </Touchable>
    </View>
  );
};

/**
 * Order matters: what follows the spread wins over formStyles.box, while alignItems before it
 * gives way.
 */
const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    ...formStyles.box,
    flexDirection: 'row',
    minHeight: 56,
    paddingVertical: 8,
  },
  value: { ...formStyles.text, flex: 1 },
  arrow: { height: 20, width: 20 },
});
