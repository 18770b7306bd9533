/*
 * Shows an icon and a number side by side as one button, for the header of a circle list. The
 * caller owns the number and the press, so nothing is loaded or kept here.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import type { TextKey } from '../../../../i18n/textKey';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { withCount } from '../../../../utils/counts';
import { normalize } from '../../../../utils/normalize';
import { padNumber } from '../../../../utils/padNumber';

type Props = { icon: keyof typeof Images; tx: TextKey; count?: number; onPress: () => void };

/** How many circles wait for an answer, in the header; nothing as long as nobody knows. */
export const CircleCounter = ({ icon, tx, count, onPress }: Props) => {
  // Three cases of count differ below: undefined leaves the text empty, 0 stops at the && and
  // reads "(0)", and 7 goes through padNumber with a width of 2. Only a number other than 0 turns
  // red.
  const t = useText();
  return (
    <Touchable aria-label={withCount(t(tx), count)} onPress={onPress} style={styles.counter}>
      <Image source={Images[icon]} resizeMode="contain" style={styles.icon} />
      <Text style={[styles.count, !!count && styles.waiting]}>
        {count === undefined ? '' : `(${count && padNumber(count, 2)})`}
      </Text>
    </Touchable>
  );
};

/**
 * The minWidth of count holds the place while the text is still empty.
 */
const styles = StyleSheet.create({
  counter: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 4,
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 52,
  },
  icon: { height: 22, width: 22 },
  count: { ...textStyles.strong, minWidth: normalize(34) },
  waiting: { color: Colors.red_535 },
});
