import { StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import type { TextKey } from '../../../../i18n/textKey';
import { Colors } from '../../../../utils/colors';

/** Takes the place of the message field: new messages are written in the encrypted chat. */
export const ReadOnlyNotice = ({ tx = 'Channel.CircleNotiChatV2' }: { tx?: TextKey }) => (
  <View style={styles.strip}>
    <TranslatedText selectable tx={tx} style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  strip: { backgroundColor: Colors.orange_65, paddingHorizontal: 20, paddingVertical: 12 },
  text: { ...textStyles.strong, color: Colors.orange_600, textAlign: 'justify' },
});
