/*
 * Dims the whole of its parent with a half-transparent layer and centres a white box on it with a
 * line of text and a spinner. It holds no state, so whoever renders it decides how long it stays.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/TranslatedText';
import { Colors } from '../../../../utils/colors';
import { textStyles } from './textStyles';

export const JoiningBox = () => (
  <View role="progressbar" aria-busy style={styles.cover}>
    <View style={styles.box}>
      <TranslatedText tx="TopicDetail.isJoiningCall" style={textStyles.strong} />
      <ActivityIndicator color="#20419B" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
    justifyContent: 'center',
  },
  box: { backgroundColor: Colors.white, borderRadius: 14, gap: 16, padding: 24 },
});
