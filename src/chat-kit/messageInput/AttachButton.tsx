/*
 * Draws a button that opens a bottom sheet with the attachment picker in it. One local flag
 * decides whether the sheet is visible and which colour the button has. The sheet and the picker
 * get the same `close`, so either can end the choice.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomSheet } from '../../Components/dialogs/BottomSheet';
import { FailedOpening } from '../../Components/frame/FailedOpening';
import { lazyPart } from '../../Components/frame/lazyPart';
import { useText } from '../../i18n/useText';
import { colors } from '../base/theme';
import { KitButton } from '../icons/KitButton';
import { Spinner } from '../icons/Spinner';
import { useMessageInputContext } from './MessageInputContext';

/**
 * The picker's module is imported dynamically, so the button can be drawn without it; a spinner is
 * given for the meantime.
 */
export const AttachmentPicker = lazyPart(
  () => import('../attachmentPicker/AttachmentPicker'),
  FailedOpening,
  <Spinner size={40} />,
);

/** Asks what to add to the message. */
export const AttachButton = () => {
  const t = useText();
  const { disabled } = useMessageInputContext();
  const [isOpen, setOpen] = useState(false);
  const close = () => setOpen(false);

  const open = () => {
    // The keyboard goes first, as it would take up the lower part of the screen, where the sheet
    // appears.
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
      <BottomSheet visible={isOpen} onClose={close} label={t('Channel.attach')} ownScroll>
        <AttachmentPicker onClose={close} />
      </BottomSheet>
    </>
  );
};
