import { alert } from '../../../utils/alert';

/** How a payment went. Its twin for Android is less of an interruption. */
export const tellPayment = (text: string) => {
  alert('Thông báo', text);
};
