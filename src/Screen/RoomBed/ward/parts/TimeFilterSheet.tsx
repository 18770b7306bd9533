/*
 * Offers the spans in a bottom sheet as a row of radio chips. A press moves a local draft, and the
 * main button hands that draft to `onApply`. The sheet is visible for as long as it is mounted, so
 * the caller opens and closes it by rendering it or not.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ButtonPair } from '../../../../Components/buttons/ButtonPair';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { everyday, type SpanName, spans } from '../filter';

type Props = { chosen: SpanName; onApply: (span: SpanName) => void; onClose: () => void };

/**
 * The order of keys in `spans` is the order of the chips; the cast is needed because `Object.keys`
 * returns plain strings.
 */
const names = Object.keys(spans) as SpanName[];

/** Of which days the ward is shown. */
export const TimeFilterSheet = ({ chosen, onApply, onClose }: Props) => {
  // Starts from the applied span at mounting. If 'week' is applied and 'month' pressed, the caller
  // still has 'week' until the main button is used.
  const [pending, setPending] = useState(chosen);
  return (
    <BottomSheet visible hasTitle onClose={onClose} label="Bộ lọc tìm kiếm" style={styles.sheet}>
      <Text style={textStyles.quiet}>Lọc theo thời gian</Text>
      <View role="radiogroup" style={styles.row}>
        {names.map((name) => {
          // One draft value is compared with each name, so exactly one chip is checked at a time;
          // the flag also sets its colours.
          const isChosen = name === pending;
          return (
            <Pressable
              key={name}
              role="radio"
              aria-checked={isChosen}
              onPress={() => setPending(name)}
              style={[styles.chip, isChosen && styles.chosen]}
            >
              <TranslatedText
                tx={spans[name]}
                style={[styles.chipText, isChosen && styles.chosenText]}
              />
            </Pressable>
          );
        })}
      </View>
      <ButtonPair
        lesser={{ text: 'Thiết lập lại', onPress: () => setPending(everyday.span) }}
        main={{ text: 'Áp dụng', onPress: () => onApply(pending) }}
      />
    </BottomSheet>
  );
};

const styles = StyleSheet.create({
  sheet: { gap: 16, paddingHorizontal: 16 },
  row: { flexDirection: 'row', gap: 8 },
  chip: {
    alignItems: 'center',
    borderColor: Colors.blue_5,
    borderRadius: 22,
    borderWidth: 1,
    flex: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 8,
  },
  chosen: { backgroundColor: Colors.blue_5 },
  chipText: { ...textStyles.link, textAlign: 'center' },
  chosenText: { color: Colors.white },
});
