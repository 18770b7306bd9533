import { alert } from '../../../utils/alert';

/** How a payment went. Its twin for Android is less of an interruption. */
export const tell = (text: string) => {
  alert('Thông báo', text);
};
