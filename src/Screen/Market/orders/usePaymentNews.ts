/*
 * Keeps an open order in step with its payment. A socket event only triggers a refetch; the
 * message depends on the order's data going from unpaid to paid, so it also appears when polling
 * brings the change.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import type { EcomOrder } from '../../../api/records/market';
import { translate } from '../../../i18n/i18n';
import { ic_socket } from '../../../platform/sockets/ic_socket';
import { settings } from '../../../utils/settings';
import { payments } from '../payment/payments';
import { tellPayment } from '../payment/tellPayment';
import { useSupplier } from '../useSupplier';
import { reloadOrders } from './queries';
import { isPaid, isPaidInVain } from './records';

type OrderQuery = { data?: EcomOrder; refetch: () => unknown };

/** Reads the order anew when the gateway reports a payment, and says when it has become paid. */
export const usePaymentNews = (
  orderCode: EcomOrder['order_code'],
  { data, refetch }: OrderQuery,
) => {
  const org = useSupplier()?.org_id;
  // As an effect event it calls the latest refetch without being a dependency, so a new function
  // doesn't reopen the socket.
  const reload = useEffectEvent(() => void refetch());

  useEffect(() => {
    if (!org) return;
    // Without this connection, the payment shows when the order is reloaded.
    const channel = ic_socket
      .initEcomPaymentSocketEvent(org, orderCode, reload)
      .catch(() => undefined);
    // The screen may close before the channel is open, so unbinding waits for the promise.
    return () => void channel.then((opened) => opened?.unbind());
  }, [org, orderCode]);

  const orderId = data?.id;
  const isNowPaid = data && isPaid(data);
  const isInVain = data && isPaidInVain(data);
  const wasUnpaid = useRef(false);
  useEffect(() => {
    if (isNowPaid && wasUnpaid.current) {
      tellPayment(
        orderCode,
        isInVain
          ? translate('Market.payment.paidInVain', { phone: settings.hotline })
          : 'Thanh toán thành công',
      );
      void reloadOrders();
    }
    // Undefined while loading isn't false, so an order that is already paid when first read brings
    // no message.
    wasUnpaid.current = isNowPaid === false;
    if (isNowPaid && orderId) void payments.end(orderId);
  }, [isNowPaid, isInVain, orderCode, orderId]);
};
