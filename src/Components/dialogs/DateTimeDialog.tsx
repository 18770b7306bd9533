import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CancelButton } from '../buttons/CancelButton';
import { PrimaryButton } from '../buttons/PrimaryButton';
import { DateTimeWheel } from '../forms/DateTimeWheel';
import type { DateTimeWheelProps } from '../forms/dateTimeWheelProps';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { DialogBox } from './DialogBox';

type Props = Omit<DateTimeWheelProps, 'label' | 'onChange'> & {
  title: string;
  onConfirm: (date: Date) => void;
  onClose: () => void;
};

/** Asks for a day or a time; nothing changes until it is confirmed. Mounted as long as it is open. */
export const DateTimeDialog = ({ title, value, onConfirm, onClose, ...wheel }: Props) => {
  const [chosen, choose] = useState(value);
  return (
    <DialogBox visible onClose={onClose} label={title} style={styles.box}>
      <TranslatedText role="heading" text={title} style={styles.title} />
      <DateTimeWheel {...wheel} label={title} value={chosen} onChange={choose} />
      <View style={styles.buttons}>
        <CancelButton onPress={onClose} customStyle={styles.button} />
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
  title: { ...textStyles.title, textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});
