import { createContext, useContext } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMember } from '../../platform/chat/records';

/** A sheet over all screens of the app, and whom it is about */
export type Overlay =
  | { name: 'channelInfo'; channel: ChatChannel }
  | { name: 'userInfo'; channel: ChatChannel; member: ChatMember };

type AppOverlay = { overlay?: Overlay; setOverlay(overlay?: Overlay): void };

/** Empty where nobody shows such sheets. */
export const AppOverlayContext = createContext<Partial<AppOverlay>>({});

export const useAppOverlayContext = () => useContext(AppOverlayContext);
