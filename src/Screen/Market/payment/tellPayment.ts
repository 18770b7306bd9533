import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';

/**
 * Says how a payment went. The doctor may be looking at another order by then. On Android, a toast
 * does.
 */
export const tellPayment = (orderCode: string, text: string) => {
  alert(`${translate('Market.order.order')} #${orderCode}`, text);
};
