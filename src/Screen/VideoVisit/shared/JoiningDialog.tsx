/*
 * Draws a cover over the whole of its parent, with one translated line and a spinner in a white
 * box. It keeps no state, so it stays for as long as the parent renders it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import type { TextKey } from '../../../i18n/textKey';
import { Colors, getColor } from '../../../utils/colors';

/** Stands before the screen while a call is being opened. */
export const JoiningDialog = ({ tx }: { tx: TextKey }) => (
  <View role="progressbar" aria-busy style={styles.cover}>
    <View style={styles.box}>
      <TranslatedText tx={tx} style={textStyles.strong} />
      <ActivityIndicator color={getColor('main-color')} />
    </View>
  </View>
);

/**
 * `cover` is positioned absolutely, so it lies over its siblings and takes no room from them.
 */
const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Colors.backdrop,
    justifyContent: 'center',
  },
  box: { backgroundColor: Colors.white, borderRadius: 14, gap: 16, padding: 24 },
});
