/*
 * Shows a labelled question with its options as radio buttons in a row. It keeps no state of its
 * own: a press only calls `onChoose`, and the mark moves once the parent passes the new `chosen`.
 * The props that are not about choosing go on to the label, whose text also names the group for
 * screen readers.
 */
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props<Value> = {
  /** What is asked */
  tx: TextKey;
  isRequired?: boolean;
  /**
   * The values also serve as React keys after conversion to strings, so they must differ as text:
   * 1 and "1" would collide.
   */
  options: { value: Value; tx: TextKey }[];
  chosen: Value;
  /**
   * Also called when the option already chosen is pressed again.
   */
  onChoose: (value: Value) => void;
};

/** Two things to choose from, side by side. */
export const ChoicePair = <Value extends string | number | boolean>({
  options,
  chosen,
  onChoose,
  ...label
}: Props<Value>) => {
  const t = useText();
  return (
    <View>
      <FieldLabel {...label} />
      <View role="radiogroup" aria-label={t(label.tx)} style={styles.pair}>
        {options.map(({ value, tx }) => {
          // The comparison is strict, so a `chosen` that equals none of the values leaves every
          // option unmarked.
          const isChosen = value === chosen;
          return (
            <Pressable
              key={String(value)}
              role="radio"
              aria-checked={isChosen}
              onPress={() => onChoose(value)}
              style={[styles.choice, isChosen && styles.chosen]}
            >
              <Image
                source={isChosen ? Images.CHECKED_CIRCLE : Images.UNCHECKED_CIRCLE}
                style={styles.mark}
              />
              <TranslatedText tx={tx} style={[styles.label, isChosen && styles.chosenLabel]} />
            </Pressable>
          );
        })}
      </View>
    </View>
  );
};

/**
 * Both states have a border of the same width and differ only in colour, so choosing doesn't shift
 * the layout. `flex: 1` gives the options equal widths.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 12 },
  choice: {
    alignItems: 'center',
    borderColor: Colors.gray_300,
    borderRadius: 12,
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 52,
    padding: 12,
  },
  chosen: { backgroundColor: Colors.primary_50, borderColor: Colors.blue_primary },
  mark: { height: 20, width: 20 },
  label: { ...textStyles.strong, color: Colors.gray_500, flex: 1 },
  chosenLabel: { color: Colors.blue_primary },
});
