/*
 * Names the numeric payment methods, lists the two that can be chosen and gives the text for any
 * of the three.
 */
import type { EcomPaymentMethod } from '../../../api/records/market';
import { translate } from '../../../i18n/i18n';

export const PaymentMethod = { onDelivery: 1, online: 2, points: 3 } as const;

/** What can be chosen; points have a switch of their own. */
export const paymentMethods = [
  { id: PaymentMethod.onDelivery, name: 'Thanh toán khi nhận hàng', subTitle: '' },
  {
    id: PaymentMethod.online,
    name: 'Thanh toán bằng ONEPAY',
    subTitle: 'Thanh toán trực tuyến',
  },
] as const;

/**
 * Comes out as 1 | 2, because `as const` keeps the ids literal.
 */
export type ChosenMethod = (typeof paymentMethods)[number]['id'];

export const methodName = (method: EcomPaymentMethod) => {
  if (method === PaymentMethod.onDelivery) return translate('Market.payment.paymentDelivery');
  if (method === PaymentMethod.points) return translate('Market.payment.credit');
  // Relies on online payment standing second in the list.
  return paymentMethods[1].name;
};
