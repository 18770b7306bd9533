import { StyleSheet } from 'react-native';
import { DialogBox } from '../../Components/dialogs/DialogBox';
import { useText } from '../../i18n/useText';
import { ForgotPasswordForm } from './parts/ForgotPasswordForm';

type Props = {
  visible: boolean;
  onClose: () => void;
  email: string;
  onChangeEmail: (email: string) => void;
};

/** The form is made anew each time the modal opens, and with it the countdown. */
export const ForgotPasswordModal = ({ visible, onClose, ...form }: Props) => {
  const t = useText();
  return (
    <DialogBox
      visible={visible}
      onClose={onClose}
      label={t('LoginScreen.forgotPassword')}
      style={styles.box}
    >
      <ForgotPasswordForm {...form} />
    </DialogBox>
  );
};

const styles = StyleSheet.create({ box: { minHeight: 240 } });
