import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';

/** Names the order: the doctor may be looking at another one by then. */
export const alertPayment = (orderCode: string, text: string) => {
  alert(`${translate('Market.order.order')} #${orderCode}`, text);
};
