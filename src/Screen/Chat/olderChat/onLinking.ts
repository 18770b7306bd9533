import { Linking } from 'react-native';
import { isWebAddress } from '../../../utils/isWebAddress';

/** Opens a link from a message. Some were stored with the end of their paragraph. */
export const onLinking = async (link: string) => {
  const [address = ''] = link.split('</p>');
  const target = address.startsWith('www.') ? `http://${address}` : address;
  if (isWebAddress(target)) await Linking.openURL(target).catch(() => {});
};
