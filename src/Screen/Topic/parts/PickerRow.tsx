import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { Colors } from '../../../utils/colors';

type Props = { name: string; picture?: ReactNode; onPick: () => void };

/** One of the choices of a picker. */
export const PickerRow = ({ name, picture, onPick }: Props) => {
  const pick = usePickerAnswer(onPick);
  return (
    <Pressable
      role="button"
      onPress={() => pick()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {picture}
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </Pressable>
  );
};

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    borderBottomColor: Colors.gray_100,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    marginHorizontal: 16,
    minHeight: 66,
    paddingVertical: 12,
  },
  pressed: { opacity: 0.6 },
  name: { ...textStyles.heading, flex: 1 },
});
