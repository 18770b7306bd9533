import { StyleSheet } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { DateTimeWheel } from '../../../Components/forms/DateTimeWheel';
import { useText } from '../../../i18n/useText';
import { windowWidth } from '../../../utils/window';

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
      role="dialog"
      aria-label={t('common.birthday')}
      style={styles.box}
    >
      <DateTimeWheel
        mode="date"
        label={t('common.birthday')}
        value={DatePick}
        onChange={setDate}
        maximumDate={new Date()}
      />
      <PrimaryButton tx="components.done" onPress={onHideModal} />
    </DialogBox>
  );
};

const styles = StyleSheet.create({ box: { borderRadius: 15, gap: 16, width: windowWidth * 0.9 } });
