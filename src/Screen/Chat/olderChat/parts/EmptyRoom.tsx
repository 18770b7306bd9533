/*
 * Fills a room that has no messages with a picture between two centred texts. It holds no state
 * and takes no props.
 */
import { Image, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { normalize } from '../../../../utils/normalize';

export const EmptyRoom = () => (
  <View style={styles.panel}>
    <TranslatedText tx="TwilioChatRoom.hipaa" style={styles.text} />
    <Image source={Images.EMPTY_CONVERSATION} style={styles.picture} />
    <TranslatedText tx="TwilioChatRoom.startChatting" style={styles.text} />
  </View>
);

/**
 * The panel needs flex to centre its content in the free height; the picture's size goes through
 * normalize, while the gaps are fixed.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', flex: 1, gap: 24, justifyContent: 'center', padding: 24 },
  picture: { height: normalize(164), width: normalize(154) },
  text: { ...textStyles.quiet, textAlign: 'center' },
});
