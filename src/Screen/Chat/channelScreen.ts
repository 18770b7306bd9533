import type { ScreenEntry } from '../../navigation/route';
import { inChat } from './inChat';

/** Whoever sees the list of chats opens one next, perhaps without a network: its code comes ahead. */
export const channelScreen: ScreenEntry = { load: inChat(() => import('./ChannelScreen')) };
