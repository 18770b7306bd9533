import type { ScreenEntry } from '../../navigation/route';
import { inChat } from './inChat';

/**
 * In a file of its own, so that the list of chats can load its code ahead: a chat also has to open
 * without a network.
 */
export const channelEntry: ScreenEntry = { load: inChat(() => import('./ChannelScreen')) };
