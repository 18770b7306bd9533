import { useState } from 'react';
import { isExpired } from '../../../api/isExpired';
import { mayHaveArrived } from '../../../api/lostAnswers';
import type { EcomAddress, EcomOrder } from '../../../api/records/market';
import { tellFailure } from '../../../api/tellFailure';
import type { TextKey } from '../../../i18n/textKey';
import { useText } from '../../../i18n/useText';
import { useOwnScreen } from '../../../navigation/useOwnScreen';
import { useUnsavedGuard } from '../../../navigation/useUnsavedGuard';
import { useDoctor } from '../../../session/useDoctor';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import { serverClock } from '../../../utils/serverClock';
import { showAlert } from '../../../utils/showAlert';
import { tell } from '../../../utils/tell';
import { useOneAtATime } from '../../../utils/useOneAtATime';
import { reloadOrders } from '../orders/queries';
import { onOnepayPaygate } from '../payment/onOnepayPaygate';
import { type ChosenMethod, PaymentMethod } from '../payment/records';
import type { CartLine } from '../records';
import { useSupplier } from '../useSupplier';
import { cart } from './cart';
import { tellPlaced, wantsAnother } from './formerOrder';
import { isSameOffer, linesIn, withoutOrdered } from './lines';
import type { useCurrentLines } from './queries';
import { obstacleIn, orderBodyOf } from './records';
import { findLost, inTurn, type LostOrder, sendOrder, settleOrder, wishOf } from './sentOrders';
import type { usePoints } from './usePoints';

type Choice = {
  lines: CartLine[];
  /** Otherwise they are bought at once, past the cart. */
  isFromCart: boolean;
  offers: ReturnType<typeof useCurrentLines>;
  address?: EcomAddress;
  method: ChosenMethod;
  points: ReturnType<typeof usePoints>;
};

/** With neither of them nothing was ordered, and the doctor knows why. */
type Outcome = { lost?: LostOrder; order?: EcomOrder };

/** How what the doctor has chosen becomes an order, once and as he has seen it */
export const usePurchase = ({ lines, isFromCart, offers, address, method, points }: Choice) => {
  const t = useText();
  const screen = useOwnScreen();
  const doctor = useDoctor();
  const currentId = useSupplier()?.id ?? 0;
  // The doctor may have chosen another workspace, with its own shop, since he put them together.
  const supplierId = lines[0]?.product.supplier_id ?? currentId;
  const shown = offers.current;
  const wish = wishOf(shown, supplierId);

  const [isSending, setSending] = useState(false);
  const { leave } = useUnsavedGuard(isSending, { isSaving: isSending });
  const say = (key: TextKey) => tell(t(key), { at: 'bottom' });

  const areLeft = async () => !isFromCart || (await cart.holds(lines));

  /** If the shop can't tell its prices, it still refuses what no longer holds. */
  const unlessRefused = (failure: unknown) => {
    if (isNetworkFailure(failure)) throw failure;
    return shown;
  };

  const findObstacle = async (): Promise<TextKey | undefined> => {
    if (!(await areLeft())) return 'Market.payment.cartChanged';
    return obstacleIn(shown, await offers.check().catch(unlessRefused));
  };

  const mayBeOrdered = async () => {
    const obstacle = await findObstacle();
    if (obstacle) showAlert(obstacle);
    return !obstacle;
  };

  /** Why the shop has refused the order */
  const findReason = async (): Promise<TextKey> => {
    await offers.forget();
    const [now, areGone] = await Promise.all([offers.check().catch(() => shown), points.areGone()]);
    if (!isSameOffer(shown, now)) return 'Market.payment.offerChanged';
    return areGone ? 'Market.payment.pointNotEnough' : 'Market.payment.refused';
  };

  const explain = async (failure: unknown): Promise<undefined> => {
    if (!isExpired(failure))
      showAlert(mayHaveArrived(failure) ? 'Market.payment.notConfirmed' : await findReason());
  };

  /**
   * Opens the placed order. Resolves with whether the doctor was still at the checkout to see it.
   */
  const open = async (order: EcomOrder, ordered = lines, sent = wish) => {
    const { id, order_code } = order;
    void reloadOrders();
    // The order has been placed, so it opens even if the cart can't be changed.
    await cart.change((all) => withoutOrdered(all, ordered)).catch(() => {});
    let isSeen = false;
    leave(() => {
      isSeen = screen.isInFront();
      screen.replace('OderDetail', { orderId: id, orderCode: order_code });
    });
    // Before the payment page opens: while a browser opens a window, it may drop what waits for a lock.
    if (isSeen) await settleOrder(sent).catch(() => {});
    return isSeen;
  };

  const finish = async (order: EcomOrder) => {
    if (!(await open(order))) tellPlaced(order);
    else if (!points.isUsed && method === PaymentMethod.online) await onOnepayPaygate(order);
  };

  const send = () =>
    sendOrder(
      wish,
      orderBodyOf({
        lines: shown,
        doctor,
        supplierId,
        at: new Date(serverClock.now()),
        address: address as EcomAddress,
        method: points.isUsed ? PaymentMethod.points : method,
        points: points.spent,
      }),
    );

  const place = (isAgreed = false) =>
    inTurn(async (): Promise<Outcome> => {
      // In this order: an order that is settled has left the cart before.
      const lost = isAgreed ? undefined : await findLost(shown, supplierId);
      if (lost) return { lost };
      return (await mayBeOrdered()) ? { order: await send().catch(explain) } : {};
    });

  const see = async ({ order, wish }: LostOrder) => {
    if (order) await open(order, linesIn(order, lines), wish);
  };

  /** Asks about each lost order before a new one is placed. */
  const buy = async () => {
    let { lost, order } = await place();
    while (lost) {
      if (!(await wantsAnother(lost.order))) return see(lost);
      // As long as nobody knows whether it has come, it stays lost: the shop may find it next time.
      if (lost.order) await settleOrder(lost.wish);
      ({ lost, order } = await place(!lost.order));
    }
    if (order) await finish(order);
  };

  const purchase = useOneAtATime(async () => {
    if (!address?.id) return say('Market.payment.pleaseSelectDelivery');
    if (!lines.length) return say('Market.cart.chooseProduct');
    setSending(true);
    await buy().catch(tellFailure);
    setSending(false);
  });

  return { isSending, purchase };
};
