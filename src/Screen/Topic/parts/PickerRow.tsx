/*
 * Draws one choice with an optional picture, a name of up to two lines and an optional detail. A
 * press doesn't call `onPick` directly but goes through `usePickerAnswer`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PressableRow } from '../../../Components/lists/PressableRow';
import { textStyles } from '../../../Components/texts/textStyles';
import { usePickerAnswer } from '../../../navigation/usePickerAnswer';
import { Colors } from '../../../utils/colors';

type Props = {
  name: string;
  /** Tells him from others of that name. */
  detail?: string;
  /**
   * Stands before the texts; without it they begin at the left edge of the row's content.
   */
  picture?: ReactNode;
  onPick: () => void;
};

/** One of the choices of a picker. */
export const PickerRow = ({ name, detail, picture, onPick }: Props) => {
  // The row calls `pick` without arguments, so the press event never reaches it.
  const pick = usePickerAnswer(onPick);
  return (
    <PressableRow onPress={() => pick()} style={styles.row}>
      {picture}
      <View style={styles.texts}>
        <Text numberOfLines={2} style={textStyles.heading}>
          {name}
        </Text>
        {detail ? <Text style={textStyles.quiet}>{detail}</Text> : null}
      </View>
    </PressableRow>
  );
};

/**
 * `flex` gives the texts the width beside the picture, so a long name wraps there.
 */
const styles = StyleSheet.create({
  row: { borderBottomColor: Colors.gray_100, borderBottomWidth: 1, minHeight: 66 },
  texts: { flex: 1, gap: 2 },
});
