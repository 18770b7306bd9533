import { StyleSheet } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { DateTimeWheel } from '../../../Components/forms/DateTimeWheel';
import { useText } from '../../../i18n/useText';
import { hospitalToday } from '../../../utils/hospitalClock';

type Props = {
  modalStatus: boolean;
  onHideModal: () => void;
  /** What the wheel shows */
  DatePick: Date;
  setDate: (birthday: Date) => void;
};

export const BirthdayPickerModal = ({ modalStatus, onHideModal, DatePick, setDate }: Props) => {
  const t = useText();
  return (
    <DialogBox
      visible={modalStatus}
      onClose={onHideModal}
      label={t('common.birthday')}
      style={styles.box}
    >
      <DateTimeWheel
        mode="date"
        label={t('common.birthday')}
        value={DatePick}
        onChange={setDate}
        maximumDate={hospitalToday()}
      />
      <PrimaryButton tx="components.done" onPress={onHideModal} />
    </DialogBox>
  );
};

const styles = StyleSheet.create({ box: { gap: 16 } });
