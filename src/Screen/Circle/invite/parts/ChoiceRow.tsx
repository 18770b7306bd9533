import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, Text } from 'react-native';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { Colors } from '../../../../utils/colors';

type Props = { text: string; isChosen: boolean; onPress: () => void; children?: ReactNode };

/** A row to tick; a picture may stand before its text. */
export const ChoiceRow = ({ text, isChosen, onPress, children }: Props) => (
  <Pressable
    role="checkbox"
    aria-checked={isChosen}
    aria-label={text}
    onPress={onPress}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <Image source={isChosen ? Images.SQUARE_CHECKED : Images.SQUARE_CHECK} style={styles.box} />
    {children}
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 60,
    paddingHorizontal: 16,
  },
  pressed: { backgroundColor: Colors.primary_50 },
  box: { height: 24, width: 24 },
  text: { ...textStyles.strong, flex: 1 },
});
