import type { EcomOrder } from '../../../api/records/market';
import { translate } from '../../../i18n/i18n';
import { alert } from '../../../utils/alert';
import { ask } from '../../../utils/ask';
import { localTime } from '../../../utils/dates';
import { DAY_OF_YEAR, TIME } from '../../../utils/timeFormats';
import { addressText } from '../addresses/records';
import { methodName } from '../payment/records';

/** For a doctor who has left the checkout before the shop confirmed his order */
export const tellPlaced = ({ order_code: code }: EcomOrder) =>
  alert(translate('common.alert'), translate('Market.payment.placed', { code }));

const describe = (order?: EcomOrder) => {
  if (!order) return translate('Market.payment.maybePlaced');
  const { order_code, order_items, created_at, contact_order, payment_method } = order;
  const receiver = contact_order?.[1];
  const goods = order_items.map(({ product, variants, qty }) =>
    [qty, variants?.ecom_unit?.name, product?.name].filter(Boolean).join(' '),
  );
  return translate('Market.payment.alreadyPlaced', {
    goods: goods.join(', '),
    code: order_code,
    time: localTime(created_at).format(`${TIME} ${DAY_OF_YEAR}`),
    place: addressText(receiver?.address2, receiver?.address1),
    method: methodName(payment_method),
  });
};

/**
 * Asks whether to order some of the goods again. The answer to the earlier order was lost; without it,
 * nobody can tell by now whether that has arrived.
 */
export const wantsAnother = (former?: EcomOrder) =>
  ask(translate('common.alert'), describe(former), [
    { text: translate('Market.payment.orderAgain'), value: true },
    { text: translate(former ? 'Market.payment.seePlaced' : 'common.cancel'), value: false },
  ]);
