/*
 * Draws a strip with one selectable text, made to stand at the lower edge of the screen.
 */
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TranslatedText } from '../../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../../Image/FontPicker';

/** Stands where one would write: that is done in the encrypted chat now. */
export const RoomNotice = () => {
  // The inset is added to the usual padding, so the colour reaches the edge while the text stays
  // clear of it: an inset of 34 gives 46.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.strip, { paddingBottom: 12 + bottom }]}>
      <TranslatedText selectable tx="Channel.CircleNotiChatV2" style={styles.text} />
    </View>
  );
};

const styles = StyleSheet.create({
  strip: { backgroundColor: '#FDF6EC', paddingHorizontal: 20, paddingTop: 12 },
  text: {
    color: '#E6A23C',
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: 14,
    textAlign: 'justify',
  },
});
