/*
 * Shows a dialog whose delete button runs `onConfirm` only when the typed text passes
 * `isConfirmed`. With other text, the same button merely calls `onClose`, as Cancel does. The text
 * is kept in local state and checked anew on each render, so the button's action follows the
 * typing. The dialog sends no request itself; that is left to its parent.
 */
import { useState } from 'react';
import { StyleSheet, TextInput } from 'react-native';
import { ButtonPair } from '../../../Components/buttons/ButtonPair';
import { DialogBox } from '../../../Components/dialogs/DialogBox';
import { formStyles } from '../../../Components/forms/FormField';
import { TranslatedText } from '../../../Components/texts/TranslatedText';
import { textStyles } from '../../../Components/texts/textStyles';
import { langStr } from '../../../i18n/language';
import { useText } from '../../../i18n/useText';
import { Colors } from '../../../utils/colors';
import { FontPicker } from '../../../utils/FontPicker';

type Props = { visible: boolean; onClose: () => void; onConfirm: () => void };

/**
 * A Vietnamese keyboard (Telex) takes the "s" for an accent and writes "yé". The French question asks for the
 * French word.
 */
const isConfirmed = (text: string) => {
  // NFC joins an "e" and a separate accent into the single "é" of the pattern. Without it, a "Yé"
  // that arrives as three characters would not match.
  const words = text.normalize('NFC').toLowerCase();
  // The word may stand anywhere in the text: "Yes!" becomes "yes!" and matches, "không" doesn't.
  // "Oui" counts only while the language is French.
  return /yes|yé/.test(words) || (langStr() === 'fr' && words.includes('oui'));
};

/** Asks the doctor to type "yes" before a circle is deleted. */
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
        autoFocus
        aria-label={t('EditCircle.enterYes')}
        autoCorrect={false}
        value={text}
        onChangeText={setText}
        style={[formStyles.box, formStyles.text, styles.field]}
      />
      <ButtonPair
        lesser={{ tx: 'common.cancel', onPress: onClose }}
        main={{
          tx: 'common.delete',
          onPress: isConfirmed(text) ? onConfirm : onClose,
          customStyle: styles.delete,
        }}
      />
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 12 },
  instruction: { fontFamily: FontPicker.bold },
  field: { height: 48 },
  delete: { backgroundColor: Colors.error },
});
