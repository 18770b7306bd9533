import { alert } from '../../../utils/alert';

/** Says how a payment went. On Android, a toast does. */
export const tellPayment = (text: string) => {
  alert('Thông báo', text);
};
