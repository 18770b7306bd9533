/*
 * Draws a bordered block with an optional title row above its content. What isn't title, style or
 * content goes on to `MaybePressable`, and `onPress` among it also shapes the row: with it the
 * title gets an arrow and gives up its heading role.
 */
import type { ComponentProps } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { MaybePressable } from '../buttons/MaybePressable';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

/**
 * A card without `tx` has no arrow either, even if it can be pressed.
 */
type Props = ComponentProps<typeof MaybePressable> & {
  /** Its title */
  tx?: TextKey;
};

/** A white block of a page or a list; with `onPress` it opens something. */
export const Card = ({ tx, style, children, ...press }: Props) => (
  <MaybePressable {...press} style={[styles.card, style]}>
    {tx ? (
      <View style={styles.head}>
        <TranslatedText
          role={press.onPress ? undefined : 'heading'}
          tx={tx}
          style={[textStyles.heading, styles.title]}
        />
        {press.onPress ? <Image source={Images.ARROW_RIGHT} style={styles.arrow} /> : null}
      </View>
    ) : null}
    {children}
  </MaybePressable>
);

/**
 * The caller's `style` comes after `card` and so wins over these values.
 */
const styles = StyleSheet.create({
  card: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_300,
    borderRadius: 16,
    borderWidth: 1,
    gap: 8,
    padding: 16,
  },
  head: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 24 },
  title: { flex: 1 },
  arrow: { height: 20, width: 20 },
});
