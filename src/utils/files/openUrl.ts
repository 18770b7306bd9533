import { Linking } from 'react-native';

/** Opens a page in the phone's browser, and hands mails and calls to the phone. */
export const openUrl = (address: string): Promise<void> => Linking.openURL(address);
