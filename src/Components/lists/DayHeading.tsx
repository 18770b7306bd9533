import { StyleSheet, Text } from 'react-native';
import { useText } from '../../i18n/useText';
import { localTime, toServerDay } from '../../utils/dates';
import { monthAfter } from '../../utils/timeFormats';
import { textStyles } from '../texts/textStyles';

type Props = {
  time: string;
  /** That of the row above, if there is one */
  former?: string;
};

/** The day above its first row. */
export const DayHeading = ({ time, former }: Props) => {
  const t = useText();
  if (former && toServerDay(former) === toServerDay(time)) return null;
  return (
    <Text role="heading" style={styles.day}>
      {localTime(time).format(`DD ${monthAfter(t('calendar.month'))}`)}
    </Text>
  );
};

const styles = StyleSheet.create({ day: { ...textStyles.strong, paddingVertical: 8 } });
