/*
 * Shows a titled day as a field that can be tapped. It keeps no state: the caller owns the day and
 * decides in `onPress` what a tap opens.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { FormField, formStyles } from '../../../Components/forms/FormField';
import { Images } from '../../../Image/Images';
import { localTime } from '../../../utils/dates';
import { DAY } from '../../../utils/timeFormats';

type Props = { title: string; day: Date; onPress: () => void };

/** Shows a day; a tap opens what it is chosen with. */
export const DayField = ({ title, day, onPress }: Props) => {
  // Used for both the visible text and the label, so a screen reader says the title and the day
  // together and can't name another day than the one shown.
  const text = localTime(day).format(DAY);
  return (
    <FormField title={title}>
      <Touchable
        aria-label={`${title} ${text}`}
        onPress={onPress}
        style={[formStyles.box, styles.box]}
      >
        <Text style={formStyles.text}>{text}</Text>
        <Image source={Images.CALENDAR_4} resizeMode="contain" style={styles.icon} />
      </Touchable>
    </FormField>
  );
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    flexDirection: 'row',
    height: 52,
    justifyContent: 'space-between',
  },
  icon: { height: 24, width: 24 },
});
