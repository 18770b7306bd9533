/*
 * Shows the birthday in a box that looks like the form's other fields but can only be pressed. It
 * keeps no state: the date comes from the parent, which also decides what `onPress` opens.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { FieldLabel } from '../../../Components/forms/FieldLabel';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { localTime } from '../../../utils/dates';
import { fieldStyles } from './fieldStyles';

type Props = { value?: Date; onPress: () => void };

export const BirthdayField = ({ value, onPress }: Props) => {
  const t = useText();
  // 5 March 1968 becomes "05", "03", "1968" and is shown as "05 - 03 - 1968". Without a date, the
  // words for day, month and year fill the same places.
  const cells = value
    ? localTime(value).format('DD MM YYYY').split(' ')
    : [t('calendar.day'), t('calendar.month'), t('calendar.year')];
  // Also part of the label below, since a label is read out instead of the text inside.
  const text = cells.join(' - ');
  return (
    <View>
      <FieldLabel tx="common.birthday" />
      <Touchable
        aria-label={`${t('common.birthday')}: ${text}`}
        onPress={onPress}
        style={[fieldStyles.box, !!value && fieldStyles.filled, styles.box]}
      >
        <Text style={[fieldStyles.text, !value && styles.empty]}>{text}</Text>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { justifyContent: 'center' },
  empty: { color: Colors.gray_370 },
});
