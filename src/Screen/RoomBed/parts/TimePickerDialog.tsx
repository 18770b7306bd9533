import type { Dayjs } from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { DateTimeWheel } from '../../../Components/forms/DateTimeWheel';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { FontPicker } from '../../../Image/FontPicker';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { fromWheel, hospitalTime, toWheel } from '../../../utils/hospitalClock';
import { normalize } from '../../../utils/normalize';

type Props = {
  tx: TextKey;
  mode: 'date' | 'time';
  value: Dayjs;
  minimum?: Dayjs;
  onConfirm: (time: Dayjs) => void;
  onClose: () => void;
};

/** The day of one time with the hour of another. */
const joined = (day: Dayjs, hour: Dayjs) =>
  hospitalTime(`${day.format('YYYY-MM-DD')}T${hour.format('HH:mm')}`);

/** The day, or the half hour, of a time; the other one stays. */
export const TimePickerDialog = ({ tx, mode, value, minimum, onConfirm, onClose }: Props) => {
  const t = useText();
  const [chosen, choose] = useState(value);
  return (
    <DialogBox visible onClose={onClose} role="dialog" aria-label={t(tx)} style={styles.box}>
      <TranslatedText role="heading" tx={tx} style={styles.title} />
      <DateTimeWheel
        mode={mode}
        label={t(tx)}
        value={toWheel(chosen)}
        minimumDate={minimum && toWheel(minimum)}
        minuteInterval={mode === 'time' ? 30 : undefined}
        onChange={(date) => {
          const picked = fromWheel(date);
          choose(mode === 'date' ? joined(picked, value) : joined(value, picked));
        }}
      />
      <View style={styles.buttons}>
        <PrimaryButton
          tx="common.cancel"
          onPress={onClose}
          customStyle={[styles.button, styles.cancel]}
          textStyle={styles.cancelText}
        />
        <PrimaryButton
          tx="common.confirm"
          onPress={() => onConfirm(chosen)}
          customStyle={styles.button}
        />
      </View>
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 8 },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.bold,
    fontSize: normalize(17),
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  cancel: { backgroundColor: Colors.primary_50 },
  cancelText: { color: Colors.blue_primary },
});
