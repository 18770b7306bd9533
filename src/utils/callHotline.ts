import { Linking } from 'react-native';
import { settings } from './settings';

/** Hands the platform's number to the phone, which asks before it calls. */
export const callHotline = () => Linking.openURL(`tel:${settings.hotline}`);
