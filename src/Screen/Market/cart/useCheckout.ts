import { useState } from 'react';
import { showNetworkToast } from '../../../api/BaseRequest';
import type { EcomAddress, EcomOrder } from '../../../api/records/market';
import type { RequestFailure } from '../../../api/records/reply';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { replace } from '../../../navigation/navigationService';
import { useDoctorInfo } from '../../../session/useDoctorInfo';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { showAlert } from '../../../utils/showAlert';
import { showToast } from '../../../utils/showToast';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { useUnsavedGuard } from '../../../utils/useUnsavedGuard';
import { useDefaultAddress } from '../addresses/queries';
import { onOnepayPaygate } from '../payment/onOnepayPaygate';
import { usePointBalance } from '../points/queries';
import { type CartLine, isInStock } from '../records';
import { useSupplier } from '../useSupplier';
import { cart } from './cart';
import { orderBodyOf, pointsFor } from './checkout';
import { idOf, isSameOffer, removeLines, sumOf } from './lines';
import { useCurrentLines } from './queries';
import { useOrderedLines } from './useOrderedLines';
import { usePlaceOrder } from './usePlaceOrder';

const statusOf = (failure: unknown) => (failure as RequestFailure).response?.status;

/** From what the doctor wants to an order that the server has. */
export const useCheckout = (boughtNow?: CartLine[]) => {
  const t = useText();
  const doctor = useDoctorInfo();
  const supplierId = useSupplier()?.id ?? 0;
  const lines = useOrderedLines(boughtNow);
  const offers = useCurrentLines(lines);
  const shown = offers.current;
  const total = sumOf(shown);

  const usual = useDefaultAddress().data ?? undefined;
  const [chosen, setAddress] = useState<EcomAddress>();
  const address = chosen ?? usual;

  const [method, setMethod] = useState<1 | 2>(1);
  const credit = pointsFor(total, usePointBalance().data);
  const [wantsPoints, setWantsPoints] = useState(false);
  const usesPoints = wantsPoints && credit.isEnough;

  const [isSending, setSending] = useState(false);
  const leave = useUnsavedGuard(isSending, isSending);
  const say = (key: TextKey) => showToast(false, 'success', t(key));

  const parties = { buyer: doctor.user_id ?? 0, supplier_id: supplierId };
  const { placeOrder, isUnanswered } = usePlaceOrder(shown, parties, (at) =>
    orderBodyOf({
      ...{ lines: shown, doctor, supplierId, at },
      address: address as EcomAddress,
      method: usesPoints ? 3 : method,
      points: usesPoints ? credit.points : 0,
    }),
  );

  /** Nobody pays what he hasn't seen. */
  const mayBeOrdered = async () => {
    const now = await offers.check();
    const isSeen = isSameOffer(shown, now);
    if (!isSeen) showAlert('Market.payment.offerChanged');
    else if (!now.every(({ cart: { variant } }) => isInStock(variant)))
      showAlert('Market.payment.soldOut');
    else return true;
  };

  const explain = async (failure: unknown) => {
    const status = statusOf(failure) ?? 500;
    // The end of the session is told elsewhere.
    if (status === 401) return;
    if (status >= 500) return showAlert('Market.payment.notConfirmed');
    await offers.forget();
    const isSeen = await offers.check().then(
      (now) => isSameOffer(shown, now),
      () => true,
    );
    showAlert(isSeen ? 'Market.payment.refused' : 'Market.payment.offerChanged');
  };

  const finish = async (order: EcomOrder) => {
    // The order stands, whatever becomes of the cart.
    if (!boughtNow) await cart.change((all) => removeLines(all, lines.map(idOf))).catch(() => {});
    const open = () =>
      leave(() => replace('OderDetail', { orderId: order.id, orderCode: order.order_code }));
    // An order that has been there already is paid as it was placed.
    const { payment_method = usesPoints ? 3 : method } = order;
    if (payment_method === 2) await onOnepayPaygate(order, open);
    else open();
  };

  const send = async () => {
    try {
      if (!isUnanswered() && !(await mayBeOrdered())) return;
    } catch (failure) {
      if (isNetworkFailure(failure)) showNetworkToast();
      else if (statusOf(failure) !== 401) showAlert('common.unknownErrorMessage');
      return;
    }
    await placeOrder().then(finish, explain);
  };

  const purchase = useOneAtATime(async () => {
    if (!address?.id) return say('Market.payment.pleaseSelectDelivery');
    if (!lines.length) return say('Market.cart.chooseProduct');
    setSending(true);
    await send();
    setSending(false);
  });

  const switchPoints = (isOn: boolean) => {
    if (credit.isEnough) setWantsPoints(isOn);
    else say('Market.payment.pointNotEnough');
  };

  return {
    ...{ lines, shown, total, offers: offers.query, isSending, purchase },
    ...{ address, setAddress, method, setMethod, credit, usesPoints, switchPoints },
  };
};
