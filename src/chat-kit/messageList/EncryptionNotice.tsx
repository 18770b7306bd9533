import { Image, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { Images } from '../../Image/Images';
import { colors } from '../root/theme';

/** Above the first message of every conversation */
export const EncryptionNotice = () => (
  <View style={styles.place}>
    <View style={[styles.notice, { backgroundColor: colors.targetedMessageBackground }]}>
      <Image source={Images.LOCK} style={styles.lock} />
      <TranslatedText
        tx="Channel.encryptionMessage"
        style={[styles.text, { color: colors.grey }]}
      />
    </View>
  </View>
);

const styles = StyleSheet.create({
  // The list measures it without its margins.
  place: { padding: 16 },
  notice: { borderRadius: 12, flexDirection: 'row', gap: 8, padding: 12 },
  lock: { height: 16, width: 16 },
  text: { flex: 1, fontFamily: FontPicker.normal, fontSize: 12, lineHeight: 17 },
});
