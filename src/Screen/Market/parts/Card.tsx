/*
 * Frames its children under a translated title. A given onPress makes the whole card pressable,
 * adds an arrow, and takes the heading role from the title; without it the card is plain and its
 * title is a heading.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import { Images } from '../../../Image/Images';
import type { TextKey } from '../../../i18n/textKey';
import { Colors } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';
import { MaybePressable } from './MaybePressable';

type Props = {
  /**
   * A translation key, not the text to show.
   */
  title: TextKey;
  /** Leads to a choice */
  onPress?: () => void;
  /**
   * May be left out, which leaves a card with only its head.
   */
  children?: ReactNode;
};

/** A white part of an order, on grey ground. */
export const Card = ({ title, onPress, children }: Props) => (
  <MaybePressable onPress={onPress} style={styles.card}>
    <View style={styles.head}>
      <TranslatedText role={onPress ? undefined : 'heading'} tx={title} style={styles.title} />
      {onPress ? <Image source={Images.ARROW_RIGHT} style={styles.arrow} /> : null}
    </View>
    {children}
  </MaybePressable>
);

/**
 * The head's minimum height exceeds the arrow's 20, so the arrow doesn't make it taller.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: Colors.white, borderRadius: 12, gap: 4, padding: 16 },
  head: { alignItems: 'center', flexDirection: 'row', gap: 12, minHeight: 24 },
  title: { flex: 1, fontFamily: FontPicker.Inter.semiBold, fontSize: normalize(16) },
  arrow: { height: 20, width: 20 },
});
