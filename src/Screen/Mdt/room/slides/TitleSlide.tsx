/*
 * Draws the meeting's name above its day, centred on the shared slide background. With `isSmall`
 * the same slide shrinks: the name goes from size 26 to 13 and is cut after two lines, and the day
 * goes from 18 to 11. At full size `numberOfLines` is undefined, so a long name wraps freely.
 */
import { StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { slideBackground } from './slideBackground';

type Props = { name: string; day: Date; isSmall?: boolean };

/** What the meeting is called, and its day */
export const TitleSlide = ({ name, day, isSmall }: Props) => (
  <View style={[slideBackground, styles.slide]}>
    <Text
      role="heading"
      numberOfLines={isSmall ? 2 : undefined}
      style={[styles.name, isSmall && styles.smallName]}
    >
      {name}
    </Text>
    <Text numberOfLines={1} style={[styles.date, isSmall && styles.smallDate]}>
      {localTime(day).format('DD/MM/YYYY')}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  slide: { alignItems: 'center', gap: 8, justifyContent: 'center', padding: 8 },
  name: { color: Colors.white, fontFamily: FontPicker.bold, fontSize: 26, textAlign: 'center' },
  smallName: { fontSize: 13 },
  date: { color: Colors.white, fontFamily: FontPicker.normal, fontSize: 18 },
  smallDate: { fontSize: 11 },
});
