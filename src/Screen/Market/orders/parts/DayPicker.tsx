import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { DateTimeDialog } from '../../../../Components/dialogs/DateTimeDialog';
import { textStyles } from '../../../../Components/texts/textStyles';
import { Colors } from '../../../../utils/colors';
import { localTime } from '../../../../utils/dates';

type Props = {
  title: string;
  value: Date;
  onChange: (day: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
};

/** A day that can be changed in a dialog. */
export const DayPicker = ({ title, value, onChange, ...bounds }: Props) => {
  const [isOpen, setOpen] = useState(false);
  const written = localTime(value).format('DD/MM/YYYY');

  const confirm = (day: Date) => {
    onChange(day);
    setOpen(false);
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label={`${title}: ${written}`}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
      >
        <Text style={textStyles.strong}>{written}</Text>
      </Pressable>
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
  pressed: { opacity: 0.7 },
});
