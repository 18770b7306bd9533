import { StyleSheet, Text } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { translate } from '../../i18n/i18n';
import { moment } from '../../utils/dates';
import { useTheme } from '../root/theme';

const dayText = (day: Date) =>
  moment(day).isSame(moment(), 'day')
    ? translate('calendar.today')
    : moment(day).format('DD/MM/YYYY');

export const DayLabel = ({ day }: { day: Date }) => {
  const { colors } = useTheme().theme;
  return (
    <Text style={[styles.day, { backgroundColor: colors.grey_whisper, color: colors.grey_dark }]}>
      {dayText(day)}
    </Text>
  );
};

const styles = StyleSheet.create({
  day: {
    alignSelf: 'center',
    borderRadius: 10,
    fontFamily: FontPicker.normal,
    fontSize: 12,
    marginVertical: 12,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 3,
  },
});
