/*
 * Asks for camera and microphone access in a dialog with two ways out: closing it, or going to the
 * settings. It keeps no state of its own. The caller owns the visibility, and only onClose reports
 * back, so opening the settings leaves the dialog's state as the caller has it.
 */
import { StyleSheet, View } from 'react-native';
import { DialogBox } from '../../../../Components/DialogBox';
import { PrimaryButton } from '../../../../Components/PrimaryButton';
import { TranslatedText } from '../../../../Components/TranslatedText';
import { videoAccess } from '../../../../platform/permissions/videoAccess';
import { Colors, getColor } from '../../../../utils/colors';
import { textStyles } from './textStyles';

/** Leads to the phone's settings, where the camera and the microphone can still be allowed. */
export const PermissionPanel = ({
  visible,
  onClose,
}: {
  visible: boolean;
  onClose: () => void;
}) => (
  <DialogBox visible={visible} onClose={onClose} style={styles.box}>
    <TranslatedText tx="utils.alertCamera" style={[textStyles.strong, styles.request]} />
    <TranslatedText tx="TopicDetail.requestPermisson" style={textStyles.text} />
    <View style={styles.buttons}>
      <PrimaryButton
        tx="common.close"
        onPress={onClose}
        customStyle={styles.close}
        textStyle={styles.request}
      />
      <PrimaryButton
        tx="utils.openSetting"
        onPress={videoAccess.openSettings}
        customStyle={styles.button}
      />
    </View>
  </DialogBox>
);

/**
 * A plain object outside StyleSheet.create, because the close style spreads it too. Both buttons
 * thus keep the same alignment, and a change here reaches both.
 */
const button = { alignSelf: 'center' } as const;

const styles = StyleSheet.create({
  box: { gap: 12 },
  request: { color: getColor('main-color') },
  buttons: { flexDirection: 'row', gap: 12, justifyContent: 'flex-end', marginTop: 8 },
  button,
  close: {
    ...button,
    backgroundColor: Colors.white,
    borderColor: getColor('main-color'),
    borderWidth: 1,
  },
});
