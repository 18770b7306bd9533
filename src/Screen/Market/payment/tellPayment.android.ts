import { ToastAndroid } from 'react-native';

export const tellPayment = (text: string) => ToastAndroid.show(text, ToastAndroid.LONG);
