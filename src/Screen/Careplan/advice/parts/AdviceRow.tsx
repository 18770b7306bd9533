import { Image, StyleSheet, Text, View } from 'react-native';
import type { CarePlanAdvice } from '../../../../api/records/carePlans';
import { Card } from '../../../../Components/frame/Card';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Images } from '../../../../Image/Images';
import { useText } from '../../../../i18n/useText';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';
import { DAY, monthAfter, TIME } from '../../../../utils/timeFormats';

type Props = {
  item: CarePlanAdvice;
  /** The day stands above its first advice. */
  isFirst: boolean;
  onPress: () => void;
};

export const AdviceRow = ({ item, isFirst, onPress }: Props) => {
  const t = useText();
  const time = localTime(item.updated_at);
  return (
    <View style={styles.row}>
      {isFirst ? (
        <Text role="heading" style={styles.day}>
          {time.format(`DD ${monthAfter(t('calendar.month'))}`)}
        </Text>
      ) : null}
      <Card onPress={onPress}>
        <Text style={styles.content}>{item.content}</Text>
        <View style={styles.time}>
          <Image source={Images.GRAY_CLOCK} style={styles.clock} />
          <Text style={textStyles.quiet}>{time.format(`${TIME} - ${DAY}`)}</Text>
        </View>
      </Card>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { gap: 12, paddingBottom: 12 },
  day: { ...textStyles.strong, color: Colors.gray_500, paddingTop: 4 },
  content: { ...textStyles.strong, lineHeight: normalize(22) },
  time: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  clock: { height: 16, width: 16 },
});
