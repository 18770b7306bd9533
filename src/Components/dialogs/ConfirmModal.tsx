import { StyleSheet, View } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { TextButton } from '../buttons/TextButton';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { Modal } from './Modal';

export type ConfirmModalProps = {
  visible: boolean;
  /** The first button, which changes nothing */
  onClose: () => void;
  onConfirm: () => void;
  /** Not 0 if the phone is held on its side */
  spin?: number;
  confirmText: string;
  closeLabel?: TextKey;
  confirmLabel?: TextKey;
  /** Turns the question with a room that only looks as if it lay on its side. */
  isFakeFullScreen?: boolean;
};

/** A question over a video room. A tap beside it does nothing. */
export const ConfirmModal = ({
  visible,
  onClose,
  onConfirm,
  spin = 0,
  confirmText,
  closeLabel = 'common.cancel',
  confirmLabel = 'common.ok',
  isFakeFullScreen,
}: ConfirmModalProps) => (
  <Modal
    transparent
    animationType="none"
    label={confirmText}
    role="alertdialog"
    visible={visible}
    supportedOrientations={[spin === 0 ? 'portrait' : 'landscape']}
  >
    <View style={styles.backdrop}>
      <View style={[styles.box, isFakeFullScreen && styles.turned]}>
        <TranslatedText text={confirmText} style={textStyles.heading} />
        <View style={styles.buttons}>
          <TextButton tx={closeLabel} color={Colors.blue_570} onPress={onClose} />
          <TextButton tx={confirmLabel} color={Colors.red_540} onPress={onConfirm} />
        </View>
      </View>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  backdrop: {
    alignItems: 'center',
    backgroundColor: Colors.shade_30,
    flex: 1,
    justifyContent: 'center',
    padding: 24,
  },
  box: {
    backgroundColor: Colors.white,
    borderRadius: 14,
    gap: 12,
    maxWidth: 360,
    padding: 20,
    width: '100%',
  },
  turned: { transform: [{ rotate: '90deg' }] },
  buttons: { flexDirection: 'row', gap: 32, justifyContent: 'flex-end' },
});
