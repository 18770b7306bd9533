/*
 * Shows a name and a day centred on the coloured background, for the full slide and, with
 * `isSmall`, for the card. Small means caption texts and a name cut after two lines; on the full
 * slide the name may take as many lines as it needs.
 */
import { StyleSheet, Text, View } from 'react-native';
import { whiteTexts } from '../../../../Components/texts/whiteTexts';
import { localTime } from '../../../../utils/dates';
import { DAY } from '../../../../utils/timeFormats';
import { slideBackground } from './slideBackground';

type Props = { name: string; day: Date; isSmall?: boolean };

/** What the meeting is called, and its day */
export const TitleSlide = ({ name, day, isSmall }: Props) => (
  <View style={[slideBackground, styles.slide]}>
    <Text
      role="heading"
      numberOfLines={isSmall ? 2 : undefined}
      style={[isSmall ? whiteTexts.caption : whiteTexts.huge, styles.name]}
    >
      {name}
    </Text>
    <Text numberOfLines={1} style={isSmall ? whiteTexts.caption : whiteTexts.title}>
      {localTime(day).format(DAY)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  slide: { alignItems: 'center', gap: 8, justifyContent: 'center', padding: 8 },
  name: { textAlign: 'center' },
});
