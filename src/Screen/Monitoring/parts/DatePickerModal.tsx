/*
 * Lets the user choose a day from a calendar in a dialog, and gives it to the caller only when the
 * choice is confirmed. Until then the day lives in this component's own state, so cancelling calls
 * `onClose` and leaves the caller's value alone.
 */
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Touchable } from '../../../Components/buttons/Touchable';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { MonthCalendar } from '../../../Components/forms/MonthCalendar';
import { textStyles } from '../../../Components/texts/textStyles';
import { Colors } from '../../../utils/colors';

type Props = {
  visible: boolean;
  onClose: () => void;
  setDateValue: (day: Date) => void;
  /** What was handed over before */
  pickedDay?: Date;
};

/** Hands over a day up to today, once it is confirmed. */
export const DatePickerModal = ({ visible, onClose, setDateValue, pickedDay }: Props) => {
  // `pickedDay` gives only the first value; after that, the state follows the taps in the
  // calendar.
  const [day, setDay] = useState(pickedDay);

  // The day is handed over before the dialog closes. Without a day the button is disabled, and the
  // check here also tells the type checker that `setDateValue` gets a date.
  const confirm = () => {
    if (day) setDateValue(day);
    onClose();
  };

  return (
    <DialogBox visible={visible} onClose={onClose} label="Chọn ngày" style={styles.box}>
      <MonthCalendar only="past" chosen={day} onChoose={setDay} />
      <View style={styles.buttons}>
        <Touchable onPress={onClose} style={styles.button}>
          <Text style={styles.text}>Hủy</Text>
        </Touchable>
        <Touchable disabled={!day} onPress={confirm} style={[styles.button, styles.second]}>
          <Text style={[styles.text, day && styles.choose]}>Chọn</Text>
        </Touchable>
      </View>
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { padding: 8 },
  buttons: { borderTopColor: Colors.gray_300, borderTopWidth: 1, flexDirection: 'row' },
  button: { alignItems: 'center', flex: 1, justifyContent: 'center', minHeight: 48 },
  second: { borderLeftColor: Colors.gray_300, borderLeftWidth: 1 },
  text: { ...textStyles.strong, color: Colors.gray_500 },
  choose: { color: Colors.blue_1 },
});
