import { Linking } from 'react-native';
import { isWebAddress } from '../isWebAddress';

/** Opens a page in the phone's browser. */
export const openUrl = (address: string) =>
  Linking.openURL(isWebAddress(address) ? address : `http://${address}`);
