/*
 * Tells whether the app runs on iOS, asked anew at each call.
 */
import { Platform } from 'react-native';

export const isIOS = () => Platform.OS === 'ios';
