/*
 * Shows one advice as a card below a day heading, with the time of its last update on the
 * hospital's clock under the text. Both the heading and the clock line use updated_at, so an
 * advice that is changed later moves to its new day.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import type { CarePlanAdvice } from '../../../../api/records/carePlans';
import { Card } from '../../../../Components/frame/Card';
import { DayHeading } from '../../../../Components/lists/DayHeading';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { hospitalTime } from '../../../../utils/hospitalClock';
import { normalize } from '../../../../utils/normalize';
import { DAY, TIME } from '../../../../utils/timeFormats';

type Props = {
  item: CarePlanAdvice;
  /**
   * Only its updated_at is read, for DayHeading to set beside the time of the item; without it the
   * heading gets undefined.
   */
  former?: CarePlanAdvice;
  onPress: () => void;
};

export const AdviceRow = ({ item, former, onPress }: Props) => (
  <View style={styles.row}>
    <DayHeading time={item.updated_at} former={former?.updated_at} />
    <Card onPress={onPress}>
      <Text numberOfLines={12} style={styles.content}>
        {item.content}
      </Text>
      <View style={styles.time}>
        <Image source={Images.GRAY_CLOCK} style={styles.clock} />
        <Text style={textStyles.quiet}>
          {hospitalTime(item.updated_at).format(`${TIME} - ${DAY}`)}
        </Text>
      </View>
    </Card>
  </View>
);

/**
 * The line height stands after the spread, so it wins over one in textStyles.strong.
 */
const styles = StyleSheet.create({
  row: { paddingBottom: 12 },
  content: { ...textStyles.strong, lineHeight: normalize(22) },
  time: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  clock: { height: 16, width: 16 },
});
