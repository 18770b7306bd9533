import { lazy, Suspense, useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomSheet } from '../../Components/dialogs/BottomSheet';
import { useText } from '../../i18n/useText';
import { useTheme } from '../root/theme';
import { KitButton } from './KitButton';
import { useMessageInputContext } from './MessageInputContext';

const AttachmentPicker = lazy(() => import('../attachmentPicker/AttachmentPicker'));

/** Asks what to add to the message. */
export const AttachButton = () => {
  const t = useText();
  const { colors } = useTheme().theme;
  const { disabled } = useMessageInputContext();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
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
        <Suspense fallback={null}>
          <AttachmentPicker onClose={close} />
        </Suspense>
      </BottomSheet>
    </>
  );
};
