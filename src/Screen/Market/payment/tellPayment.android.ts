/*
 * A toast has no title, so the order's code goes before the text.
 */
import { ToastAndroid } from 'react-native';
import { translate } from '../../../i18n/i18n';

export const tellPayment = (orderCode: string, text: string) =>
  ToastAndroid.show(`${translate('Market.order.order')} #${orderCode}: ${text}`, ToastAndroid.LONG);
