import { Linking } from 'react-native';
import { isWebAddress } from '../isWebAddress';

/** With its scheme: without one, any words could pass for an address. */
export const pageAddress = (address: string) =>
  isWebAddress(address) ? address : `http://${address}`;

/** Opens a page in the phone's browser. */
export const openUrl = (address: string) => Linking.openURL(pageAddress(address));
