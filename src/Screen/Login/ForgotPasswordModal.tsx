import { StyleSheet } from 'react-native';
import { DialogBox } from '../../Components/dialogs/DialogBox';
import { useText } from '../../i18n/useText';
import { ForgotPasswordForm } from './parts/ForgotPasswordForm';

type Props = {
  EmailForgot: string;
  visible: boolean;
  onOut: () => void;
  onChangeSearchInput: (text: string) => void;
};

/** The form is made anew each time the modal opens, and with it the countdown. */
export const ForgotPasswordModal = ({
  EmailForgot,
  visible,
  onOut,
  onChangeSearchInput,
}: Props) => {
  const t = useText();
  return (
    <DialogBox
      visible={visible}
      onClose={onOut}
      label={t('LoginScreen.forgotPassword')}
      style={styles.box}
    >
      <ForgotPasswordForm email={EmailForgot} onChangeEmail={onChangeSearchInput} />
    </DialogBox>
  );
};

const styles = StyleSheet.create({ box: { minHeight: 240 } });
