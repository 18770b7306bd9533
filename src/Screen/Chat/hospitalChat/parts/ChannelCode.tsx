/*
 * Draws a text as a QR code on a card over the dimmed screen. It keeps no state: the parent shows
 * it by rendering it, and both the button and the system's request to close merely call onClose.
 */
import { StyleSheet, View } from 'react-native';
import QRCode from 'react-qr-code';
import { PrimaryButton } from '../../../../Components/buttons/PrimaryButton';
import { Modal } from '../../../../Components/dialogs/Modal';
import { Colors } from '../../../../utils/colors';

type Props = { value: string; onClose: () => void };

/** The code by which a patient comes into a conversation */
export const ChannelCode = ({ value, onClose }: Props) => (
  <Modal
    transparent
    statusBarTranslucent
    animationType="slide"
    label="Mã QR"
    onRequestClose={onClose}
  >
    <View style={styles.screen}>
      <View role="img" aria-label="QR" style={styles.card}>
        <QRCode value={value} size={180} />
      </View>
      <PrimaryButton text="Đóng" onPress={onClose} customStyle={styles.button} />
    </View>
  </Modal>
);

/**
 * The padding leaves 24 points of white on each side of the 180 point code, a card 228 wide, since
 * scanners need a light margin.
 */
const styles = StyleSheet.create({
  screen: {
    alignItems: 'center',
    backgroundColor: Colors.backdrop,
    flex: 1,
    gap: 24,
    justifyContent: 'center',
  },
  card: { backgroundColor: Colors.white, borderRadius: 16, padding: 24 },
  button: { alignSelf: 'center', minWidth: 120 },
});
