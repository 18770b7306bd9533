/*
 * Lays out one line with an optional icon, a text and whatever the caller puts at the right, for
 * which Value gives the usual look. An undefined or empty text removes the whole line, children
 * included, so callers can pass a field that may be missing without checking it first.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import { type ColorName, getColor } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';

type Props = {
  text?: string;
  icon?: ImageSourcePropType;
  /**
   * Colours the icon only; without an `icon` it has no effect.
   */
  tint?: string;
  isBold?: boolean;
  /** Stands at the right. */
  children?: ReactNode;
};

/** One line of a card; none at all without a text. */
export const InfoLine = ({ text, icon, tint, isBold, children }: Props) =>
  text ? (
    <View style={styles.line}>
      {icon ? (
        <Image source={icon} resizeMode="contain" tintColor={tint} style={styles.icon} />
      ) : null}
      <Text style={[styles.text, isBold && styles.bold]}>{text}</Text>
      {children}
    </View>
  ) : null;

/** What an `InfoLine` tells at its right. */
export const Value = ({ text, color = 'black-text' }: { text?: string; color?: ColorName }) => (
  <Text style={[textStyles.strong, { color: getColor(color) }]}>{text}</Text>
);

/**
 * `flex: 1` lets the text take the free width, which pushes the children to the right edge.
 */
const styles = StyleSheet.create({
  line: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  icon: { height: 20, width: 20 },
  text: { ...textStyles.text, flex: 1 },
  bold: { fontFamily: FontPicker.bold },
});
