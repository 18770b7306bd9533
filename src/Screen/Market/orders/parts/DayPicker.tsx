import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../../Components/dialogs/DialogBox';
import { DateTimeWheel } from '../../../../Components/forms/DateTimeWheel';
import { FontPicker } from '../../../../Image/FontPicker';
import { Colors } from '../../../../utils/colors';
import { moment } from '../../../../utils/dates';
import { normalize } from '../../../../utils/normalize';
import { windowWidth } from '../../../../utils/window';
import { LightButton } from '../../parts/LightButton';

type Props = {
  title: string;
  value: Date;
  onChange: (day: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
};

/** A day that can be changed in a dialog. */
export const DayPicker = ({ title, value, onChange, ...bounds }: Props) => {
  const [day, setDay] = useState<Date>();
  const close = () => setDay(undefined);
  const written = moment(value).format('DD/MM/YYYY');

  const confirm = () => {
    if (day) onChange(day);
    close();
  };

  return (
    <>
      <Pressable
        role="button"
        aria-label={`${title}: ${written}`}
        onPress={() => setDay(value)}
        style={({ pressed }) => [styles.field, pressed && styles.pressed]}
      >
        <Text style={styles.day}>{written}</Text>
      </Pressable>
      <DialogBox
        visible={!!day}
        onClose={close}
        role="dialog"
        aria-label={title}
        style={styles.box}
      >
        <Text style={styles.title}>{title}</Text>
        <DateTimeWheel
          {...bounds}
          mode="date"
          label={title}
          value={day ?? value}
          onChange={setDay}
        />
        <View style={styles.buttons}>
          <LightButton tx="common.cancel" onPress={close} customStyle={styles.button} />
          <PrimaryButton tx="common.confirm" onPress={confirm} customStyle={styles.button} />
        </View>
      </DialogBox>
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
  day: { color: Colors.neutral_90, fontFamily: FontPicker.Inter.medium, fontSize: normalize(14) },
  box: { gap: 8, width: windowWidth * 0.9 },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.bold,
    fontSize: normalize(16),
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
