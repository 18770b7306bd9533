/*
 * Holds a date of its own while the wheel turns and gives it to the caller only on confirmation;
 * cancelling or closing drops it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonPair } from '../buttons/ButtonPair';
import { DateTimeWheel } from '../forms/DateTimeWheel';
import type { DateTimeWheelProps } from '../forms/dateTimeWheelProps';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { DialogBox } from './DialogBox';

type Props = Omit<DateTimeWheelProps, 'label' | 'onChange'> & {
  title: string;
  /**
   * Gets the starting value if the wheel wasn't moved. The dialog doesn't close itself after this,
   * so the caller has to unmount it.
   */
  onConfirm: (date: Date) => void;
  onClose: () => void;
};

/** Asks for a day or a time; nothing changes until it is confirmed. Mounted as long as it is open. */
export const DateTimeDialog = ({ title, value, onConfirm, onClose, ...wheel }: Props) => {
  // The value is read on the first render only. A later change of the prop doesn't move the wheel;
  // that takes a new mount.
  const [chosen, choose] = useState(value);
  return (
    <DialogBox visible onClose={onClose} label={title} style={styles.box}>
      <TranslatedText role="heading" text={title} style={styles.title} />
      <DateTimeWheel {...wheel} label={title} value={chosen} onChange={choose} />
      <ButtonPair
        lesser={{ tx: 'common.cancel', onPress: onClose }}
        main={{ tx: 'common.confirm', onPress: () => onConfirm(chosen) }}
      />
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 8 },
  title: { ...textStyles.title, textAlign: 'center' },
});
