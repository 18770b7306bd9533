import { createContext } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMember } from '../../platform/chat/records';

/** A sheet over all screens of the app, and whom it is about */
export type Overlay =
  | { name: 'channelInfo'; channel: ChatChannel }
  | { name: 'userInfo'; channel: ChatChannel; member: ChatMember };

/** Opens a sheet, or closes the one that is open. */
export const AppOverlayContext = createContext((_overlay?: Overlay) => {});
