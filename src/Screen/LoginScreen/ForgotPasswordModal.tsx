/*
 * Shows the form for a forgotten password in a white box over a darkened screen. The modal keeps
 * no state: the parent owns the e-mail text and the visibility, and hears of changes through the
 * two callbacks.
 */
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { useText } from '../../i18n/useText';
import { Colors } from '../../utils/colors';
import { windowWidth } from '../../utils/window';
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
  // The Android back button and a press on the backdrop both end in onOut. The backdrop comes
  // before the box, so the box lies on top of it and a press inside doesn't close the modal.
  return (
    <Modal transparent statusBarTranslucent visible={visible} onRequestClose={onOut}>
      <View style={styles.screen}>
        <Pressable
          role="button"
          aria-label={t('common.close')}
          onPress={onOut}
          style={styles.backdrop}
        />
        {visible ? (
          <View style={styles.box}>
            <ForgotPasswordForm email={EmailForgot} onChangeEmail={onChangeSearchInput} />
          </View>
        ) : null}
      </View>
    </Modal>
  );
};

const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  box: {
    backgroundColor: Colors.white,
    borderRadius: 14,
    minHeight: 240,
    padding: 20,
    width: windowWidth * 0.8,
  },
});
