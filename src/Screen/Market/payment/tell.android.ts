/*
 * Shows the text as a long toast, which has no title.
 */
import { ToastAndroid } from 'react-native';

export const tell = (text: string) => ToastAndroid.show(text, ToastAndroid.LONG);
