/*
 * Draws a red strip with a title and a text, and beside them whatever the caller adds, such as a
 * picture. Its role lets screen readers announce it.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { usePushesScreen } from './usePushesScreen';
import { wholeWidth } from './wholeWindow';

type Props = { title: TextKey; text: TextKey; children?: ReactNode };

/** Stands above the screens as long as nothing can be loaded or saved. */
export const AlarmStrip = ({ title, text, children }: Props) => {
  // The strip's colour reaches up behind the status bar while its content begins below: an inset
  // of 47 gives a padding of 56.
  const insets = useSafeAreaInsets();
  usePushesScreen();
  return (
    <View role="alert" style={[styles.strip, { paddingTop: insets.top + 9 }]}>
      <View style={styles.texts}>
        <TranslatedText tx={title} style={styles.title} />
        <TranslatedText tx={text} style={styles.text} />
      </View>
      {children}
    </View>
  );
};

const RED = Colors.red_635;

/**
 * `texts` takes the width that `children` leave, so long texts wrap instead of pushing them out.
 */
const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: Colors.red_220,
    flexDirection: 'row',
    paddingBottom: 9,
    ...wholeWidth(16),
  },
  texts: { flex: 1 },
  title: { ...textStyles.heading, color: RED },
  text: { ...textStyles.text, color: RED },
});
