/*
 * Shows a day as a field and opens a date dialog when it is pressed. The day itself belongs to the
 * parent: a confirmed choice goes out through onChange and shows only once it comes back as value.
 * Only whether the dialog is open is kept here.
 */
import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from '../../../../Components/buttons/Touchable';
import { DateTimeDialog } from '../../../../Components/dialogs/DateTimeDialog';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';
import { DAY } from '../../../../utils/timeFormats';

type Props = {
  title: string;
  value: Date;
  onChange: (day: Date) => void;
  /**
   * Both bounds are optional and reach the dialog untouched through the rest props; the field
   * itself doesn't check value against them.
   */
  minimumDate?: Date;
  maximumDate?: Date;
};

/** A day that can be changed in a dialog. */
export const DayPicker = ({ title, value, onChange, ...bounds }: Props) => {
  const [isOpen, setOpen] = useState(false);
  const written = localTime(value).format(DAY);

  // Closing is done here as well as in onClose, so a confirmed day also takes the dialog off the
  // screen.
  const confirm = (day: Date) => {
    onChange(day);
    setOpen(false);
  };

  return (
    <>
      <Touchable
        aria-label={`${title}: ${written}`}
        onPress={() => setOpen(true)}
        style={styles.field}
      >
        <Text style={textStyles.strong}>{written}</Text>
      </Touchable>
      {isOpen ? (
        <DateTimeDialog
          {...bounds}
          mode="date"
          title={title}
          value={value}
          onConfirm={confirm}
          onClose={() => setOpen(false)}
        />
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  field: {
    backgroundColor: Colors.white,
    borderColor: Colors.gray_350,
    borderRadius: 10,
    borderWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 12,
  },
});
