import { StyleSheet } from 'react-native';
import { DialogBox } from '../../Components/dialogs/DialogBox';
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
}: Props) => (
  <DialogBox visible={visible} onClose={onOut} style={styles.box}>
    <ForgotPasswordForm email={EmailForgot} onChangeEmail={onChangeSearchInput} />
  </DialogBox>
);

const styles = StyleSheet.create({ box: { minHeight: 240 } });
