/*
 * Holds at most one overlay in state and hands the setter to everything inside through
 * AppOverlayContext. Setting a value opens the one BottomSheet, and the overlay's name decides
 * which content it gets. Calling the setter without a value, as close does, empties the state and
 * so hides the sheet.
 */
import { type ReactNode, useCallback, useState } from 'react';
import { BottomSheet } from '../../../Components/dialogs/BottomSheet';
import { useText } from '../../../i18n/useText';
import { AppOverlayContext, type Overlay } from '../AppOverlayContext';
import { ChannelInfoOverlay } from './parts/ChannelInfoOverlay';
import { UserInfoOverlay } from './parts/UserInfoOverlay';

/** Shows the sheets about people and conversations that the screens inside ask for. */
export const AppOverlayProvider = ({ children }: { children: ReactNode }) => {
  const t = useText();
  const [overlay, setOverlay] = useState<Overlay>();
  const close = useCallback(() => setOverlay(undefined), []);
  return (
    <AppOverlayContext value={setOverlay}>
      {children}
      <BottomSheet isLoose visible={!!overlay} onClose={close} label={t('Channel.viewInfo')}>
        {overlay?.name === 'channelInfo' ? <ChannelInfoOverlay channel={overlay.channel} /> : null}
        {overlay?.name === 'userInfo' ? <UserInfoOverlay {...overlay} /> : null}
      </BottomSheet>
    </AppOverlayContext>
  );
};
