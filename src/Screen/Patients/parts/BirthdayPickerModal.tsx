/*
 * Lets the user pick a birthday on a wheel in a dialog. Changes go to the parent through
 * `onChange` while the dialog is open, and the button only closes it.
 */
import { StyleSheet } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { DateTimeWheel } from '../../../Components/forms/DateTimeWheel';
import { useText } from '../../../i18n/useText';
import { hospitalToday } from '../../../utils/hospitalClock';

type Props = {
  visible: boolean;
  /**
   * Takes back nothing: what the wheel has reported stays with the parent.
   */
  onClose: () => void;
  /**
   * Required, so the parent must supply a date to start from even if no birthday is chosen yet.
   */
  value: Date;
  onChange: (birthday: Date) => void;
};

/**
 * The wheel ends at the hospital's today, which near midnight may differ from the phone's.
 */
export const BirthdayPickerModal = ({ visible, onClose, value, onChange }: Props) => {
  const t = useText();
  return (
    <DialogBox visible={visible} onClose={onClose} label={t('common.birthday')} style={styles.box}>
      <DateTimeWheel
        mode="date"
        label={t('common.birthday')}
        value={value}
        onChange={onChange}
        maximumDate={hospitalToday()}
      />
      <PrimaryButton tx="components.done" onPress={onClose} />
    </DialogBox>
  );
};

const styles = StyleSheet.create({ box: { gap: 16 } });
