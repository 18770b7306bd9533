/*
 * Shows a dialog with two centred texts and a pair of buttons, all worded by the caller. It keeps
 * no state: `visible` decides whether it shows, and the lesser button and the dialog itself share
 * `onClose`. The main button opens the settings without calling `onClose`, so hiding the dialog is
 * left to its owner.
 */
import { StyleSheet, Text } from 'react-native';
import { ButtonPair } from '../../../Components/buttons/ButtonPair';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { textStyles } from '../../../Components/texts/textStyles';
import { videoAccess } from '../../../platform/permissions/videoAccess';
import { getColor } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';

type Props = {
  visible: boolean;
  onClose: () => void;
  texts: Record<'request' | 'way' | 'close' | 'open', string>;
};

/** Leads to the phone's settings, where the camera and the microphone can still be allowed. */
export const PermissionBox = ({ visible, onClose, texts }: Props) => (
  <DialogBox visible={visible} onClose={onClose} label={texts.request} style={styles.box}>
    <Text style={styles.request}>{texts.request}</Text>
    <Text style={styles.text}>{texts.way}</Text>
    <ButtonPair
      lesser={{ text: texts.close, onPress: onClose }}
      main={{ text: texts.open, onPress: videoAccess.openSettings }}
    />
  </DialogBox>
);

/**
 * Without `as const`, 'center' would widen to `string`, which `StyleSheet.create` doesn't accept
 * as a `textAlign`.
 */
const text = { ...textStyles.text, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  box: { gap: 12 },
  request: { ...text, color: getColor('main-color'), fontFamily: FontPicker.bold },
  text: { ...text, color: getColor('black-text') },
});
