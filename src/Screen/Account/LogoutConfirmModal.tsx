import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DialogBox } from '../../Components/dialogs/DialogBox';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { textStyles } from '../../Components/texts/textStyles';
import { useText } from '../../i18n/useText';
import { openedStore } from '../../platform/chatStore/openedStore';
import { getColor } from '../../utils/colors';

type Props = { modalStatus: boolean; onHideModal: () => void; onOut: () => void };

export const LogoutConfirmModal = ({ modalStatus, onHideModal, onOut }: Props) => {
  const t = useText();
  const [unsent, setUnsent] = useState(0);
  useEffect(() => {
    if (modalStatus) openedStore.countUnsent().then(setUnsent, () => {});
  }, [modalStatus]);
  return (
    <DialogBox
      visible={modalStatus}
      onClose={onHideModal}
      label={t('components.confirm')}
      role="alertdialog"
      style={styles.box}
    >
      <TranslatedText role="heading" tx="components.confirm" style={textStyles.title} />
      <TranslatedText tx="components.confirmLogout" style={textStyles.text} />
      {unsent > 0 ? (
        <TranslatedText
          text={t('components.unsentMessages', { count: unsent })}
          style={[textStyles.text, styles.warning]}
        />
      ) : null}
      <View style={styles.buttons}>
        <Pressable role="button" onPress={onHideModal} style={styles.button}>
          <TranslatedText tx="common.cancel" style={textStyles.link} />
        </Pressable>
        <Pressable role="button" onPress={onOut} style={styles.button}>
          <TranslatedText tx="components.ok" style={[textStyles.link, styles.out]} />
        </Pressable>
      </View>
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 8 },
  warning: { color: getColor('red') },
  buttons: { flexDirection: 'row', gap: 8, justifyContent: 'flex-end', paddingTop: 8 },
  button: { borderRadius: 8, paddingHorizontal: 12, paddingVertical: 12 },
  out: { color: getColor('red') },
});
