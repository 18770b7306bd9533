import { appCallScreen } from './appCallScreen';

/** A browser has no call screen of its own. */
export const systemCallScreen = appCallScreen;
