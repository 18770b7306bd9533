import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { DialogBox } from '../../Components/dialogs/DialogBox';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import { useText } from '../../i18n/useText';
import { openedStore } from '../../platform/chatStore/openedStore';
import { Colors, getColor } from '../../utils/colors';
import { normalize } from '../../utils/normalize';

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
      <TranslatedText role="heading" tx="components.confirm" style={styles.title} />
      <TranslatedText tx="components.confirmLogout" style={styles.text} />
      {unsent > 0 ? (
        <TranslatedText
          text={t('components.unsentMessages', { count: unsent })}
          style={[styles.text, styles.warning]}
        />
      ) : null}
      <View style={styles.buttons}>
        <Pressable role="button" onPress={onHideModal} style={styles.button}>
          <TranslatedText tx="common.cancel" style={styles.label} />
        </Pressable>
        <Pressable role="button" onPress={onOut} style={styles.button}>
          <TranslatedText tx="components.ok" style={[styles.label, styles.out]} />
        </Pressable>
      </View>
    </DialogBox>
  );
};

const styles = StyleSheet.create({
  box: { gap: 8 },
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
  warning: { color: getColor('red') },
  buttons: { flexDirection: 'row', gap: 8, justifyContent: 'flex-end', paddingTop: 8 },
  button: { borderRadius: 8, paddingHorizontal: 12, paddingVertical: 12 },
  label: { color: getColor('main-color'), fontFamily: FontPicker.bold, fontSize: normalize(15) },
  out: { color: getColor('red') },
});
