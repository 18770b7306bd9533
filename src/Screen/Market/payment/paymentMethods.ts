import type { EcomPaymentMethod } from '../../../api/records/market';
import { translate } from '../../../i18n/i18n';

/** What can be chosen; points have a switch of their own. */
export const paymentMethods = [
  { id: 1, name: 'Thanh toán khi nhận hàng', subTitle: '' },
  { id: 2, name: 'Thanh toán bằng ONEPAY', subTitle: 'Thanh toán trực tuyến' },
] as const;

export const methodName = (method: EcomPaymentMethod) => {
  if (method === 1) return translate('Market.payment.paymentDelivery');
  if (method === 3) return translate('Market.payment.credit');
  return paymentMethods[1].name;
};
