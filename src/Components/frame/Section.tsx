/*
 * Draws a heading row with its content below. The icon before the title and the button after it
 * appear only if the caller gives `icon` or `onMore`.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '../../Image/Images';
import type { TextKey } from '../../i18n/textKey';
import { TextButton } from '../buttons/TextButton';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';

type Props = {
  /**
   * A key of `Images`, not a picture, so that a wrong name fails type checking.
   */
  icon?: keyof typeof Images;
  tx: TextKey;
  /** Leads to the rest */
  onMore?: () => void;
  children: ReactNode;
};

/** A part of a page below its title. */
export const Section = ({ icon, tx, onMore, children }: Props) => (
  <View style={styles.section}>
    <View style={styles.header}>
      {icon ? <Image source={Images[icon]} resizeMode="contain" style={styles.icon} /> : null}
      <TranslatedText role="heading" tx={tx} style={styles.title} />
      {onMore ? <TextButton tx="CircleDetail.seeMore" onPress={onMore} /> : null}
    </View>
    {children}
  </View>
);

/**
 * The row is at least 44 high even without a button, and the title's `flex` keeps the button at
 * the far end.
 */
const styles = StyleSheet.create({
  section: { gap: 4 },
  header: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 44 },
  icon: { height: 20, width: 20 },
  title: { ...textStyles.heading, flex: 1 },
});
