/*
 * Gives the parts of a page a common look: a row with icon, heading and an optional link, and the
 * content below. `TextLink` is exported too, so that content can use the same kind of link as the
 * header.
 */
import type { ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

type Props = {
  /**
   * A key of `Images` and not a picture, so the compiler rejects a name that doesn't exist there.
   */
  icon: keyof typeof Images;
  tx: TextKey;
  /** Leads to the rest */
  onMore?: () => void;
  children: ReactNode;
};

/** A part of a page below its title. */
export const Section = ({ icon, tx, onMore, children }: Props) => (
  <View style={styles.section}>
    <View style={styles.header}>
      <Image source={Images[icon]} resizeMode="contain" style={styles.icon} />
      <TranslatedText role="heading" tx={tx} style={styles.title} />
      {onMore ? <TextLink tx="CircleDetail.seeMore" onPress={onMore} /> : null}
    </View>
    {children}
  </View>
);

/**
 * It knows nothing of what it opens or switches; the caller gives both the text and the action.
 */
export const TextLink = ({ tx, onPress }: { tx: TextKey; onPress: () => void }) => (
  <Pressable role="button" onPress={onPress} style={styles.link}>
    <TranslatedText tx={tx} style={styles.linkText} />
  </Pressable>
);

/**
 * The header is at least 28 high, but a link brings its own 44 as a target for the finger and
 * makes the row grow. The title's `flex` takes the free width and keeps the link at the right.
 */
const styles = StyleSheet.create({
  section: { gap: 8 },
  header: { alignItems: 'center', flexDirection: 'row', gap: 8, minHeight: 28 },
  icon: { height: 20, width: 20 },
  title: {
    color: Colors.neutral_90,
    flex: 1,
    fontFamily: FontPicker.Inter.bold,
    fontSize: normalize(16),
  },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  linkText: { color: Colors.blue_primary, fontFamily: FontPicker.bold, fontSize: normalize(14) },
});
