/*
 * Draws the quality of the connection to the server as four bars of rising height. The measuring
 * runs beside the rendering and reports a number from 0 to 4, which decides how many bars are
 * bright.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '../../../i18n/useText';
import { useAppSelector } from '../../../store/store';
import { roomColors } from '../room/roomColors';
import { measureLine } from './measureLine';

const BARS = [1, 2, 3, 4];

/** How well the rooms can be reached */
export const NetworkBadge = () => {
  const t = useText();
  const server = useAppSelector((state) => state.APIReducer.echoURL);
  // Starts with all bars bright, until the first measurement arrives.
  const [quality, setQuality] = useState(BARS.length);
  // The function that measureLine returns is the cleanup: a new server address or leaving the
  // screen closes the old connection.
  useEffect(() => measureLine(server, setQuality), [server]);
  // Bars are 8, 12, 16 and 20 high. A quality of 2 dims the third and fourth.
  return (
    <View role="img" aria-label={t('Meeting.line', { quality })} style={styles.badge}>
      {BARS.map((bar) => (
        <View
          key={bar}
          style={[styles.bar, { height: 4 + bar * 4 }, bar > quality && styles.off]}
        />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {
    alignItems: 'flex-end',
    backgroundColor: roomColors.raised,
    borderRadius: 10,
    flexDirection: 'row',
    gap: 3,
    padding: 10,
  },
  bar: { backgroundColor: roomColors.text, borderRadius: 1, width: 4 },
  off: { opacity: 0.25 },
});
