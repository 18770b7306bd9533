import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { textStyles } from '../../../Components/texts/textStyles';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { Colors } from '../../../utils/colors';

type Props = { name: string; picture?: ReactNode; onPick: () => void };

/** One of the choices of a picker. */
export const PickerRow = ({ name, picture, onPick }: Props) => {
  const pick = usePickerAnswer(onPick);
  return (
    <PressableRow onPress={() => pick()} style={styles.row}>
      {picture}
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
    </PressableRow>
  );
};

const styles = StyleSheet.create({
  row: { borderBottomColor: Colors.gray_100, borderBottomWidth: 1, minHeight: 66 },
  name: { ...textStyles.heading, flex: 1 },
});
