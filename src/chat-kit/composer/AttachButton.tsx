import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { BottomSheet } from '../../Components/dialogs/BottomSheet';
import { TranslatedText } from '../../Components/texts/TranslatedText';
import { FontPicker } from '../../Image/FontPicker';
import type { TextKey } from '../../i18n/textKey';
import { useText } from '../../i18n/useText';
import { Icon, type IconName } from '../icons/Icon';
import { useChatContext } from '../root/ChatContext';
import { useTheme } from '../root/theme';
import { KitButton } from './KitButton';
import { useMessageInputContext } from './MessageInputContext';
import { pickFile, pickPictures } from './pickUploads';

/** Asks what to add to the message. */
export const AttachButton = () => {
  const t = useText();
  const { colors } = useTheme().theme;
  const { appSettings } = useChatContext();
  const { composer, disabled } = useMessageInputContext();
  const [isOpen, setOpen] = useState(false);

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };
  const close = () => setOpen(false);
  const choose = (pick: typeof pickFile) => () => {
    // The sheet closes after the picker: a phone shows no picker over a sheet that is closing.
    pick(composer, appSettings).finally(close);
  };
  return (
    <>
      <KitButton
        icon="Attach"
        label={t('Channel.attach')}
        color={isOpen ? colors.accent_blue : colors.grey}
        disabled={disabled}
        onPress={open}
      />
      <BottomSheet visible={isOpen} onClose={close} label={t('Channel.attach')}>
        <Choice icon="Picture" tx="Channel.photoAndVideo" onPress={choose(pickPictures)} />
        <Choice icon="Folder" tx="Channel.file" onPress={choose(pickFile)} />
      </BottomSheet>
    </>
  );
};

type ChoiceProps = { icon: IconName; tx: TextKey; onPress: () => void };

const Choice = ({ icon, tx, onPress }: ChoiceProps) => (
  <Pressable
    role="button"
    onPress={onPress}
    style={({ pressed }) => [styles.choice, pressed && styles.pressed]}
  >
    <Icon name={icon} pathFill={useTheme().theme.colors.accent_blue} />
    <TranslatedText tx={tx} style={styles.label} />
  </Pressable>
);

const styles = StyleSheet.create({
  choice: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 20,
  },
  pressed: { opacity: 0.6 },
  label: { fontFamily: FontPicker.bold, fontSize: 16 },
});
