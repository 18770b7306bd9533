/*
 * Tells that no live session is planned, in one of two looks. By default the text stands in a thin
 * frame, fit to sit among other content; with `hasPicture` the frame gives way to a large picture
 * above the text.
 */
import { Image, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { Images } from '../../../Image/Images';
import { Colors } from '../../../utils/colors';

/** No live session; with its picture where it has the screen to itself. */
export const ScheduleEmpty = ({ hasPicture = false }: { hasPicture?: boolean }) => (
  <View style={[styles.panel, !hasPicture && styles.frame]}>
    {hasPicture ? <Image source={Images.schedule_empty} style={styles.picture} /> : null}
    <TranslatedText tx="circle.noLiveSchedule" style={styles.text} />
  </View>
);

/**
 * `panel` applies to both looks, whereas `frame` is added just when there is no picture.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, padding: 20 },
  frame: { borderColor: Colors.gray_300, borderRadius: 16, borderWidth: 1 },
  picture: { height: 250, width: 250 },
  text: { ...textStyles.text, color: Colors.gray_500, textAlign: 'center' },
});
