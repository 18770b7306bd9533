/*
 * Explains why the video visit needs the camera and the microphone, and leads to the settings. The
 * box requests no permission itself and keeps no state: the caller controls `visible`, and the
 * first button calls onClose. The second button only runs openSettings; it doesn't call onClose,
 * so closing the box stays with the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { DialogBox } from '../../../Components/DialogBox';
import { PrimaryButton } from '../../../Components/PrimaryButton';
import { FontPicker } from '../../../Image/FontPicker';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { getColor } from '../../../utils/colors';
import { normalize } from '../../../utils/normalize';

/** Asks for the camera and the microphone, in Vietnamese whatever the app's language. */
export const PermissionBox = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <DialogBox visible={visible} onClose={onClose} style={styles.box}>
    <Text style={styles.request}>
      ZEVA cần quyền truy cập Máy ảnh và Micro để thực hiện khám bệnh trực tuyến.
    </Text>
    <Text style={styles.text}>Vui lòng cho phép truy cập quyền trong trang "Cài đặt"</Text>
    <View style={styles.buttons}>
      <PrimaryButton
        text="Đóng"
        onPress={onClose}
        customStyle={[styles.button, styles.close]}
        textStyle={styles.closeText}
      />
      <PrimaryButton
        text="Mở cài đặt"
        onPress={videoAccess.openSettings}
        customStyle={styles.button}
      />
    </View>
  </DialogBox>
);

/**
 * Shared by both paragraphs. `as const` keeps 'center' a literal type; widened to string, it would
 * not fit the `textAlign` of a text style.
 */
const text = {
  fontFamily: FontPicker.normal,
  fontSize: normalize(14),
  lineHeight: normalize(20),
  textAlign: 'center',
} as const;

/**
 * In `request` the bold font must follow the spread, or the normal one from `text` would replace
 * it.
 */
const styles = StyleSheet.create({
  box: { gap: 12 },
  request: { ...text, color: getColor('main-color'), fontFamily: FontPicker.bold },
  text: { ...text, color: getColor('black-text') },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: { flex: 1 },
  close: { backgroundColor: getColor('supper-blur-gray') },
  closeText: { color: getColor('gray-text') },
});
