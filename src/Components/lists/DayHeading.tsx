import { StyleSheet, Text } from 'react-native';
import { useText } from '../../i18n/useText';
import { hospitalTime } from '../../utils/hospitalClock';
import { monthAfter } from '../../utils/timeFormats';
import { textStyles } from '../texts/textStyles';

type Props = {
  time: string;
  /** That of the row above, if there is one */
  former?: string;
};

/** The day above its first row, by the clock that the rows go by */
export const DayHeading = ({ time, former }: Props) => {
  const t = useText();
  const day = hospitalTime(time);
  if (former && hospitalTime(former).isSame(day, 'day')) return null;
  return (
    <Text role="heading" style={styles.day}>
      {day.format(`DD ${monthAfter(t('calendar.month'))}`)}
    </Text>
  );
};

const styles = StyleSheet.create({ day: { ...textStyles.strong, paddingVertical: 8 } });
