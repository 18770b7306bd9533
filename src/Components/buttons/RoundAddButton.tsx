/*
 * A round button with a plus, pinned to the lower right of its parent. It has no visible words, so
 * the translated key becomes its aria-label, and Touchable handles the press.
 */
import { Image, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { Touchable } from './Touchable';

type Props = {
  /** What it adds, for a screen reader */
  tx: TextKey;
  onPress: () => void;
};

/** Lies over a list or a table of which it hides as little as possible. */
export const RoundAddButton = ({ tx, onPress }: Props) => {
  const t = useText();
  // The inset is added to the distance from the lower edge: with an inset of 34 the button sits 74
  // up, with none it sits 40 up.
  const { bottom } = useSafeAreaInsets();
  return (
    <Touchable
      aria-label={t(tx)}
      hitSlop={8}
      onPress={onPress}
      style={[styles.button, { bottom: 40 + bottom }]}
    >
      <Image source={Images.ADD2} tintColor={Colors.white} style={styles.plus} />
    </Touchable>
  );
};

/**
 * Width, height and radius all derive from this, so the button stays a circle: 44 wide gives a
 * radius of 22.
 */
const SIZE = 44;

const styles = StyleSheet.create({
  button: {
    alignItems: 'center',
    backgroundColor: Colors.blue_primary,
    borderRadius: SIZE / 2,
    boxShadow: '0 4px 12px rgba(16, 24, 40, 0.2)',
    height: SIZE,
    justifyContent: 'center',
    position: 'absolute',
    right: 20,
    width: SIZE,
  },
  plus: { height: 18, width: 18 },
});
