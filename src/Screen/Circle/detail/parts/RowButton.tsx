/*
 * Renders a compact coloured button whose colours are chosen by name from a small table. The words
 * are passed on to TranslatedText.
 */
import { StyleSheet, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

const looks = {
  remove: { backgroundColor: Colors.red_75, color: Colors.error },
  accept: { backgroundColor: Colors.primary_50, color: Colors.blue_primary },
  refuse: { backgroundColor: Colors.gray_100, color: Colors.gray_600 },
};

/**
 * The undefined counterparts make the compiler refuse a button with both `tx` and `text`, or with
 * neither.
 */
type Props = {
  look: keyof typeof looks;
  onPress: () => void;
} & ({ tx: TextKey; text?: undefined } | { tx?: undefined; text: string });

/** Small enough for a member's row, and still easy to hit. */
export const RowButton = ({ look, onPress, ...words }: Props) => {
  const { backgroundColor, color } = looks[look];
  return (
    <Touchable onPress={onPress} style={styles.reach}>
      <View style={[styles.button, { backgroundColor }]}>
        <TranslatedText {...words} style={[textStyles.link, { color }]} />
      </View>
    </Touchable>
  );
};

/**
 * The touchable is at least 44 high even where the coloured part is lower, so a press slightly
 * above or below the visible button counts too.
 */
const styles = StyleSheet.create({
  reach: { justifyContent: 'center', minHeight: 44 },
  button: { borderRadius: 8, paddingHorizontal: 10, paddingVertical: 7 },
});
