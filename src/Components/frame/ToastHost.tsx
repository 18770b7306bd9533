import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast, { type ToastConfig } from 'react-native-toast-message';
import { Colors } from '../../utils/colors';
import type { ToastType } from '../../utils/showToast';
import { whiteTexts } from '../texts/whiteTexts';

/** A failure is read like any other message. */
const message: ToastConfig[string] = ({ text1, text2 }) => (
  <View role="status" style={[styles.box, styles.message]}>
    <Text style={text2 ? styles.title : styles.text}>{text1}</Text>
    {text2 ? <Text style={styles.text}>{text2}</Text> : null}
  </View>
);

const config: Record<ToastType, ToastConfig[string]> = {
  success: message,
  error: message,
  info: message,
  download: ({ text1 }) => (
    <View role="status" style={[styles.box, styles.download]}>
      <Text style={styles.text}>{text1}</Text>
    </View>
  ),
};

/** The header of a screen above; the tabs or the button that ends a page below. */
const HEADER = 60;
const BOTTOM_BAR = 112;
const GAP = 8;

/** Where `showToast` puts its messages: above everything else, but never on what is pressed next. */
export const ToastHost = () => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <Toast
      config={config}
      topOffset={top + HEADER + GAP}
      bottomOffset={bottom + BOTTOM_BAR + GAP}
    />
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: Colors.shade_80,
    gap: 4,
    justifyContent: 'center',
    paddingHorizontal: 16,
    paddingVertical: 12,
    // What lies below can be pressed all the same.
    pointerEvents: 'none',
  },
  message: { borderRadius: 10, width: '80%' },
  download: { borderRadius: 12 },
  title: { ...whiteTexts.heading, maxWidth: '100%', textAlign: 'center' },
  text: { ...whiteTexts.text, maxWidth: '100%', textAlign: 'center' },
});
