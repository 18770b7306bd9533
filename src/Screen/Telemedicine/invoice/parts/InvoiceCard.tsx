/*
 * Provides the building blocks of an invoice card: a white frame with an optional heading, lines
 * with an icon and text, and bold values to stand at the end of a line.
 */
import type { ReactNode } from 'react';
import { Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { type ColorName, Colors, getColor } from '../../../../utils/colors';

export const InvoiceCard = ({ title, children }: { title?: string; children: ReactNode }) => (
  <View style={styles.card}>
    {title ? (
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    ) : null}
    {children}
  </View>
);

type LineProps = {
  icon?: ImageSourcePropType;
  tint?: string;
  text?: string;
  isBold?: boolean;
  /** Stands at the right. */
  children?: ReactNode;
};

/**
 * Without text the whole line vanishes, its icon and children included, so callers can pass a
 * missing value as it is. A button or value in the line therefore needs a text beside it.
 */
export const InfoLine = ({ icon, tint, text, isBold, children }: LineProps) =>
  text ? (
    <View style={styles.line}>
      {icon ? (
        <Image source={icon} resizeMode="contain" tintColor={tint} style={styles.icon} />
      ) : null}
      <Text style={[styles.text, isBold && styles.bold]}>{text}</Text>
      {children}
    </View>
  ) : null;

/**
 * Unlike InfoLine, it still renders an empty Text when there is nothing to show.
 */
export const Value = ({ text, color = 'black-text' }: { text?: string; color?: ColorName }) => (
  <Text style={[styles.value, { color: getColor(color) }]}>{text}</Text>
);

/**
 * The text's flex of 1 takes up the free width, which pushes the children to the right edge.
 */
const styles = StyleSheet.create({
  card: { backgroundColor: Colors.white, borderRadius: 12, gap: 10, padding: 16 },
  title: { color: getColor('black-text'), fontFamily: FontPicker.bold, fontSize: 16 },
  line: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  icon: { height: 20, width: 20 },
  text: {
    color: getColor('black-text'),
    flex: 1,
    fontFamily: FontPicker.normal,
    fontSize: 14,
    lineHeight: 20,
  },
  bold: { fontFamily: FontPicker.bold },
  value: { fontFamily: FontPicker.bold, fontSize: 14 },
});
