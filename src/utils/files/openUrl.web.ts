import { Linking } from 'react-native';
import { isWebAddress } from '../isWebAddress';
import { openLentTab } from './lentTabs.web';

/** Opens a page in a tab that closes with the doctor's session. Mails and calls need none. */
export const openUrl = async (address: string) => {
  if (!isWebAddress(address) || !openLentTab(address)) await Linking.openURL(address);
};
