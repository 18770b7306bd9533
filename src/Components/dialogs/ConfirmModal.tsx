import { Pressable, StyleSheet, View } from 'react-native';
import type { TextKey } from '../../i18n/textKey';
import { Colors } from '../../utils/colors';
import { TranslatedText } from '../texts/TranslatedText';
import { textStyles } from '../texts/textStyles';
import { Modal } from './Modal';

export type ConfirmModalProps = {
  visible: boolean;
  /** The first button, which changes nothing */
  onClose: () => void;
  onConfirm: () => void;
  /** 0 while the room is upright, else it lies on its side. */
  spin: number;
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
  spin,
  confirmText,
  closeLabel = 'common.cancel',
  confirmLabel = 'common.ok',
  isFakeFullScreen,
}: ConfirmModalProps) => (
  <Modal
    transparent
    animationType="none"
    label={confirmText}
    visible={visible}
    supportedOrientations={[spin === 0 ? 'portrait' : 'landscape']}
  >
    <View style={styles.backdrop}>
      <View
        role="alertdialog"
        aria-label={confirmText}
        style={[styles.box, isFakeFullScreen && styles.turned]}
      >
        <TranslatedText text={confirmText} style={textStyles.heading} />
        <View style={styles.buttons}>
          <Pressable role="button" onPress={onClose} style={styles.button}>
            <TranslatedText tx={closeLabel} style={[textStyles.link, styles.close]} />
          </Pressable>
          <Pressable role="button" onPress={onConfirm} style={styles.button}>
            <TranslatedText tx={confirmLabel} style={[textStyles.link, styles.confirm]} />
          </Pressable>
        </View>
      </View>
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  backdrop: {
    alignItems: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.3)',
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
  buttons: { flexDirection: 'row', gap: 8, justifyContent: 'flex-end' },
  button: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
  close: { color: '#476DD6' },
  confirm: { color: '#FF0404' },
});
