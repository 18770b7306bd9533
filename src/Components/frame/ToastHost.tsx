import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Toast, { type ToastConfig } from 'react-native-toast-message';
import { Colors } from '../../utils/colors';
import { whiteTexts } from '../texts/whiteTexts';

/** `tell` has it read aloud. The package keeps it where it was when its time is over. */
const asSaid = (isVisible: boolean) =>
  ({ role: 'status', 'aria-live': 'off', 'aria-hidden': !isVisible }) as const;

const config: ToastConfig = {
  // The package draws one while there is nothing to say, unseen but within the keyboard's reach.
  success: () => null,
  message: ({ text1, text2, isVisible }) => (
    <View {...asSaid(isVisible)} style={[styles.box, styles.message]}>
      <Text style={text2 ? styles.title : styles.text}>{text1}</Text>
      {text2 ? <Text style={styles.text}>{text2}</Text> : null}
    </View>
  ),
  small: ({ text1, isVisible }) => (
    <View {...asSaid(isVisible)} style={[styles.box, styles.small]}>
      <Text style={styles.text}>{text1}</Text>
    </View>
  ),
};

/** The header of a screen above; the tabs or the button that ends a page below. */
const HEADER = 60;
const BOTTOM_BAR = 112;
const GAP = 8;

/** Where `tell` puts its messages: above everything else, but never on what is pressed next. */
export const ToastHost = () => {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <View style={styles.host}>
      <Toast
        config={config}
        topOffset={top + HEADER + GAP}
        bottomOffset={bottom + BOTTOM_BAR + GAP}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // One that isn't shown waits below the edge: a browser could scroll the whole app up to it.
  host: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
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
  small: { borderRadius: 12 },
  title: { ...whiteTexts.heading, maxWidth: '100%', textAlign: 'center' },
  text: { ...whiteTexts.text, maxWidth: '100%', textAlign: 'center' },
});
