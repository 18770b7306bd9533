/*
 * Asks before signing out and warns of what would be lost. The warnings have separate sources:
 * messages counted by the chat store, drafts kept in this session, and forms with changes
 * elsewhere. The dialog signs nobody out itself; it reports the choice through onConfirm or
 * onClose, and its parent controls visible.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStore } from 'zustand';
import { TextButton } from '../../Components/buttons/TextButton';
import { DialogBox } from '../../Components/dialogs/DialogBox';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { useText } from '../../i18n/useText';
import { unsavedForms } from '../../navigation/unsavedForms';
import { openedStore } from '../../platform/chatStore/openedStore';
import { drafts } from '../../session/drafts';
import { unsentText } from '../../session/unsentText';
import { getColor } from '../../utils/colors';

type Props = { visible: boolean; onClose: () => void; onConfirm: () => void };

export const LogoutConfirmModal = ({ visible, onClose, onConfirm }: Props) => {
  const t = useText();
  const [unsent, setUnsent] = useState(0);
  // Joins a count read at each render with one that arrives later through state. If there is no
  // text to show, the warning is left out.
  const loss = unsentText(openedStore.countUnkept(), unsent);
  // Selects a single flag, so other changes in that store don't redraw the dialog.
  const isUnsavedElsewhere = useStore(unsavedForms, ({ areElsewhere }) => areElsewhere);
  // Runs once when the component mounts, even while the dialog is hidden. React takes whatever
  // share returns as the clean-up.
  useEffect(unsavedForms.share, []);
  // Counts anew at each opening. Until the answer comes, the former count stands, which is 0 at
  // first. A failed count is ignored, so it can't keep the dialog from being used.
  useEffect(() => {
    if (visible) openedStore.countUnsent().then(setUnsent, () => {});
  }, [visible]);
  return (
    <DialogBox
      visible={visible}
      onClose={onClose}
      label={t('components.confirm')}
      role="alertdialog"
      style={styles.box}
    >
      <TranslatedText role="heading" tx="components.confirm" style={textStyles.title} />
      <TranslatedText tx="components.confirmLogout" style={textStyles.text} />
      {loss ? <TranslatedText text={loss} style={[textStyles.text, styles.warning]} /> : null}
      {drafts.areThere() ? (
        <TranslatedText tx="components.unsavedHere" style={[textStyles.text, styles.warning]} />
      ) : null}
      {isUnsavedElsewhere ? (
        <TranslatedText
          tx="components.unsavedElsewhere"
          style={[textStyles.text, styles.warning]}
        />
      ) : null}
      <View style={styles.buttons}>
        <TextButton tx="common.cancel" onPress={onClose} />
        <TextButton tx="components.ok" color={getColor('red')} onPress={onConfirm} />
      </View>
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 8 },
  warning: { color: getColor('red') },
  buttons: { flexDirection: 'row', gap: 32, justifyContent: 'flex-end' },
});
