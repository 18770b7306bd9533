import { Image, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { Images } from '../../Image/Images';
import { chatTexts } from '../base/chatTexts';
import { colors } from '../base/theme';

/** Above the first message of every conversation and every thread */
export const EncryptionNotice = () => (
  <View style={styles.place}>
    <View style={[styles.notice, { backgroundColor: colors.targetedMessageBackground }]}>
      <Image source={Images.LOCK} style={styles.lock} />
      <TranslatedText tx="Channel.encryptionMessage" style={styles.text} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // The list measures what stands above its rows without margins.
  place: { padding: 16 },
  notice: { borderRadius: 12, flexDirection: 'row', gap: 8, padding: 12 },
  lock: { height: 16, width: 16 },
  text: { ...chatTexts.caption, flex: 1 },
});
