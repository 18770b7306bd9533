/*
 * Draws a button that opens a sheet of checkboxes. The choice itself lives with the caller: a
 * press on a row reports its id through `onToggle`, and the new ticks and count arrive with the
 * next `chosen`. The component's own state is just whether the sheet is open, so closing neither
 * confirms nor undoes anything.
 */
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { BottomSheet } from '../../../../Components/dialogs/BottomSheet';
import { PressableRow } from '../../../../Components/lists/PressableRow';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';

type Props = {
  label: string;
  options: { id: number; text: string }[];
  /**
   * Ids from `options`. The button shows the length of this list, so an id without an option still
   * counts there although it has no row.
   */
  chosen: number[];
  /**
   * Gets the id that was pressed, ticked or not; the caller decides whether to add or remove it.
   */
  onToggle: (id: number) => void;
  onOpen?: () => void;
  /** Above the options */
  children?: ReactNode;
};

/** Several can be chosen in one go; each choice counts at once. */
export const FilterMenu = ({ label, options, chosen, onToggle, onOpen, children }: Props) => {
  const [isOpen, setOpen] = useState(false);
  // `onOpen` runs before the sheet is asked to show, at each press of the button.
  const open = () => {
    onOpen?.();
    setOpen(true);
  };
  // Read out with the label, as the button itself shows just a number. The names follow the order
  // of `options`: with 1 'A', 2 'B', 3 'C' and [3, 1] chosen they are 'A, C'.
  const names = options
    .filter(({ id }) => chosen.includes(id))
    .map(({ text }) => text)
    .join(', ');

  return (
    <>
      <Touchable
        aria-label={names ? `${label}: ${names}` : label}
        onPress={open}
        style={styles.button}
      >
        <Text numberOfLines={1} style={styles.label}>
          {label}
        </Text>
        {chosen.length > 0 ? <Text style={styles.count}>{chosen.length}</Text> : null}
        <Image source={Images.triangle_black} resizeMode="contain" style={styles.arrow} />
      </Touchable>
      <BottomSheet hasTitle visible={isOpen} onClose={() => setOpen(false)} label={label}>
        {children}
        {options.map(({ id, text }) => (
          <Option
            key={id}
            text={text}
            isChosen={chosen.includes(id)}
            onPress={() => onToggle(id)}
          />
        ))}
      </BottomSheet>
    </>
  );
};

type OptionProps = { text: string; isChosen: boolean; onPress: () => void };

/**
 * Holds no state: the tick and `aria-checked` both come from `isChosen`, so what is seen and what
 * is announced agree.
 */
const Option = ({ text, isChosen, onPress }: OptionProps) => (
  <PressableRow role="checkbox" aria-checked={isChosen} onPress={onPress}>
    <View style={[styles.box, isChosen && styles.checked]}>
      {isChosen ? <Image source={Images.TICK_WHITE} style={styles.tick} /> : null}
    </View>
    <Text style={textStyles.text}>{text}</Text>
  </PressableRow>
);

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    flex: 1,
    flexDirection: 'row',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
  },
  label: { ...textStyles.quiet, color: Colors.neutral_90, flex: 1 },
  count: { ...textStyles.quiet, color: Colors.blue_primary },
  arrow: { height: 10, width: 10 },
  box: {
    alignItems: 'center',
    borderColor: Colors.blue_primary,
    borderRadius: 4,
    borderWidth: 1,
    height: 22,
    justifyContent: 'center',
    width: 22,
  },
  checked: { backgroundColor: Colors.blue_primary },
  tick: { height: 14, width: 14 },
});
