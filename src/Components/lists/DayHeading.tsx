import { type StyleProp, Text, type TextStyle } from 'react-native';
import { useText } from '../../i18n/useText';
import { localTime, toServerDay } from '../../utils/dates';
import { monthAfter } from '../../utils/timeFormats';
import { textStyles } from '../texts/textStyles';

type Props = {
  time: string;
  /** That of the row above, if there is one */
  former?: string;
  style?: StyleProp<TextStyle>;
};

/** The day above its first row. */
export const DayHeading = ({ time, former, style }: Props) => {
  const t = useText();
  if (former && toServerDay(former) === toServerDay(time)) return null;
  return (
    <Text role="heading" style={[textStyles.strong, style]}>
      {localTime(time).format(`DD ${monthAfter(t('calendar.month'))}`)}
    </Text>
  );
};
