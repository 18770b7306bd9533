import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { PrimaryButton } from '../../../Components/buttons/PrimaryButton';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { formStyles } from '../../../Components/forms/FormField';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { FontPicker } from '../../../Image/FontPicker';
import { langStr } from '../../../i18n/language';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';

type Props = { visible: boolean; onClose: () => void; onConfirm: () => void };

/** The French question asks for the French word. */
const isConfirmed = (text: string) => {
  const words = text.toLowerCase();
  return words.includes('yes') || (langStr() === 'fr' && words.includes('oui'));
};

/** A circle is only deleted by whoever writes that he wants it. */
export const DeleteCircleModal = ({ visible, onClose, onConfirm }: Props) => {
  const t = useText();
  const [text, setText] = useState('');
  return (
    <DialogBox
      visible={visible}
      onClose={onClose}
      label={t('EditCircle.alertDelete')}
      role="alertdialog"
      style={styles.box}
    >
      <TranslatedText tx="EditCircle.alertDelete" style={textStyles.text} />
      <TranslatedText tx="EditCircle.enterYes" style={[textStyles.text, styles.instruction]} />
      <TextInput
        aria-label={t('EditCircle.enterYes')}
        autoCorrect={false}
        value={text}
        onChangeText={setText}
        style={[formStyles.box, formStyles.text, styles.field]}
      />
      <View style={styles.buttons}>
        <PrimaryButton
          tx="common.cancel"
          onPress={onClose}
          customStyle={[styles.button, styles.cancel]}
          textStyle={styles.cancelText}
        />
        <PrimaryButton
          tx="common.delete"
          onPress={isConfirmed(text) ? onConfirm : onClose}
          customStyle={[styles.button, styles.delete]}
        />
      </View>
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 12 },
  instruction: { fontFamily: FontPicker.bold },
  field: { height: 48 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 8 },
  button: { flex: 1 },
  cancel: { backgroundColor: Colors.gray_100 },
  cancelText: { color: Colors.gray_600 },
  delete: { backgroundColor: Colors.error },
});
