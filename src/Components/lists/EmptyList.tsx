/*
 * Centres a picture, a text and optional children below them, for use in place of a list's rows.
 * The caller can replace the picture and the text; without them a stock picture and the common
 * text for empty lists appear.
 */
import type { ReactElement, ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

type Props = {
  /**
   * Shown as it is given. An empty string counts as none and gives the common text.
   */
  label?: string;
  imageComponent?: ReactElement;
  /** A button that leads to the first entry */
  children?: ReactNode;
};

/** What a list shows that has no entries. */
export const EmptyList = ({ label, imageComponent, children }: Props) => (
  <View style={styles.panel}>
    {imageComponent ?? (
      <Image source={Images.BASE_DOCUMENT} resizeMode="contain" style={styles.picture} />
    )}
    <TranslatedText tx={label ? undefined : 'common.emptyList'} text={label} style={styles.label} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 24 },
  picture: { height: 150, width: 300 },
  label: { ...textStyles.reading, color: Colors.gray_500, textAlign: 'center' },
});
