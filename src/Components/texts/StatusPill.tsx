/*
 * Shows a short label in a rounded pill whose ground colour the caller chooses; its words are
 * white unless another colour is given.
 */
import { StyleSheet, Text } from 'react-native';
import { Colors } from '../../utils/colors';
import { FontPicker } from '../../utils/FontPicker';
import { textStyles } from './textStyles';

type Props = { label: string; color: string; textColor?: string };

/** What has become of something, on a colour of its own. */
export const StatusPill = ({ label, color, textColor = Colors.white }: Props) => (
  <Text style={[styles.pill, { backgroundColor: color, color: textColor }]}>{label}</Text>
);

/**
 * `alignSelf` keeps the pill as wide as its words where a column would stretch it.
 */
const styles = StyleSheet.create({
  pill: {
    ...textStyles.caption,
    fontFamily: FontPicker.bold,
    alignSelf: 'flex-start',
    borderRadius: 12,
    overflow: 'hidden',
    paddingHorizontal: 10,
    paddingVertical: 4,
  },
});
