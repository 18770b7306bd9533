import { lazy, Suspense, useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomSheet } from '../../Components/dialogs/BottomSheet';
import { useText } from '../../i18n/useText';
import { showAlert } from '../../utils/showAlert';
import { whenIdle } from '../../utils/whenIdle';
import { KitButton } from '../icons/KitButton';
import { colors } from '../root/theme';
import { useMessageInputContext } from './MessageInputContext';

const loadPicker = () => import('../attachmentPicker/AttachmentPicker');
const AttachmentPicker = lazy(loadPicker);

/** Asks what to add to the message. */
export const AttachButton = () => {
  const t = useText();
  const { disabled } = useMessageInputContext();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  // In the browser its code comes over the network, which may be gone when it is wanted.
  useEffect(() => whenIdle(() => void loadPicker().catch(() => {})), []);

  const open = async () => {
    Keyboard.dismiss();
    try {
      await loadPicker();
      setOpen(true);
    } catch {
      showAlert('utils.alertConnection');
    }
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
