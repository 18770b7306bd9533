/*
 * Asks for confirmation before logging out, in a box over a dimmed screen. It keeps no state: the
 * parent decides through `modalStatus` whether it is visible and has to react to the two
 * callbacks. Cancel, a press beside the box and the system's request to close all end in
 * `onHideModal`; only the confirming button calls `onOut`.
 */
import { Modal, Pressable, StyleSheet, View } from 'react-native';
import { TranslatedText } from '../../Components/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { useText } from '../../i18n/useText';
import { Colors, getColor } from '../../utils/colors';
import { normalize } from '../../utils/normalize';
import { windowWidth } from '../../utils/window';

/**
 * `onOut` is called alone, without `onHideModal`, so a parent that wants the box gone after
 * confirming has to set `modalStatus` to false itself.
 */
type Props = { modalStatus: boolean; onHideModal: () => void; onOut: () => void };

export const LogoutConfirmModal = ({ modalStatus, onHideModal, onOut }: Props) => {
  // Needed for the dialog's `aria-label`, which takes a plain string; the visible texts translate
  // themselves from their `tx`.
  const t = useText();
  return (
    <Modal transparent statusBarTranslucent visible={modalStatus} onRequestClose={onHideModal}>
      <View style={styles.screen}>
        <Pressable aria-hidden onPress={onHideModal} style={styles.backdrop} />
        <View role="alertdialog" aria-modal aria-label={t('components.confirm')} style={styles.box}>
          <TranslatedText role="heading" tx="components.confirm" style={styles.title} />
          <TranslatedText tx="components.confirmLogout" style={styles.text} />
          <View style={styles.buttons}>
            <Pressable role="button" onPress={onHideModal} style={styles.button}>
              <TranslatedText tx="common.cancel" style={styles.label} />
            </Pressable>
            <Pressable role="button" onPress={onOut} style={styles.button}>
              <TranslatedText tx="components.ok" style={[styles.label, styles.out]} />
            </Pressable>
          </View>
        </View>
      </View>
    </Modal>
  );
};

/**
 * The backdrop fills the screen and is drawn before the box, so the box lies on top and its
 * presses don't reach the backdrop. The box takes four fifths of the window: 320 of a width of
 * 400.
 */
const styles = StyleSheet.create({
  screen: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  box: {
    backgroundColor: Colors.white,
    borderRadius: 14,
    gap: 8,
    padding: 20,
    width: windowWidth * 0.8,
  },
  title: {
    color: Colors.neutral_90,
    fontFamily: FontPicker.Inter.semiBold,
    fontSize: normalize(18),
  },
  text: {
    color: getColor('black-text'),
    fontFamily: FontPicker.normal,
    fontSize: normalize(15),
    lineHeight: normalize(22),
  },
  buttons: { flexDirection: 'row', gap: 8, justifyContent: 'flex-end', paddingTop: 8 },
  button: { borderRadius: 8, paddingHorizontal: 12, paddingVertical: 12 },
  label: { color: getColor('main-color'), fontFamily: FontPicker.bold, fontSize: normalize(15) },
  out: { color: '#DC0026' },
});
