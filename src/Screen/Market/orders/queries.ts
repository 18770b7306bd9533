/*
 * Reads the orders of a supplier, page by page or singly, and cancels them. The queries share key
 * prefixes, which reloadOrders uses to refresh them together with the points. A payment kept for
 * an order changes how often that order is read.
 */
import { useQueryClient } from '@tanstack/react-query';
import { backEnd } from '../../../api/backEnd';
import { mayHaveArrived } from '../../../api/lostAnswers';
import { usePages } from '../../../api/pages';
import type { EcomOrder, EcomOrderStatus } from '../../../api/records/market';
import type { RequestFailure } from '../../../api/records/reply';
import { reload } from '../../../api/reload';
import { useScreenQuery } from '../../../api/useScreenQuery';
import { REFRESH } from '../../../utils/queryClient';
import { useOrderPayment } from '../payment/payments';
import { POINT_MOVEMENTS, POINTS } from '../points/queries';
import { useSupplier } from '../useSupplier';
import { type DayRange, isCancelled, isPaid } from './records';

/**
 * Lists append their filters to this key and details their id to the next, while reloadOrders
 * passes both bare.
 */
const ORDERS = ['get_List_Ecom_Order'];
const ORDER = ['get_Ecom_Order_Detail'];

/** After an order, its payment or its end: points were spent or have come back. */
export const reloadOrders = () => reload(ORDERS, ORDER, POINTS, POINT_MOVEMENTS);

type OrderFilter = DayRange & { keyword: string; status: EcomOrderStatus };

export const useShopOrders = ({ keyword, status, start, end }: OrderFilter) => {
  // Until the supplier is known 0 stands in for its id; as the id is part of the key, the list
  // loads anew once it arrives.
  const supplier_id = useSupplier()?.id ?? 0;
  // A copy is made because setHours changes its object. The result is a number that is the same
  // for any time of that day, so the query key doesn't change from render to render.
  const from_date = new Date(start).setHours(0, 0, 0, 0);
  const to_date = new Date(end).setHours(23, 59, 59, 59);
  return usePages({
    queryKey: [...ORDERS, supplier_id, keyword, status, from_date, to_date],
    load: (page_num) =>
      backEnd().getListEcomOrder({
        page_num,
        page_size: 10,
        supplier_id,
        keyword,
        order_date: '',
        status,
        payment_status: '',
        from_date,
        to_date,
      }),
  });
};

export const orderQuery = (id: EcomOrder['id']) => ({
  queryKey: [...ORDER, id],
  queryFn: () => backEnd().getEcomOrderDetail(id),
});

/** In milliseconds */
const POLL = 3000;

/** Polled faster while a payment waits to be confirmed. */
export const useShopOrder = (id: EcomOrder['id']) => {
  const isAwaited = useOrderPayment(id) === 'waiting';
  return useScreenQuery({
    ...orderQuery(id),
    // The newest data is looked at each time, so the fast polling ends as soon as the order reads
    // as paid, even if the payment is still kept as 'waiting'. An order not loaded yet counts as
    // unpaid.
    refetchInterval: ({ state: { data } }) =>
      isAwaited && !(data && isPaid(data)) ? POLL : REFRESH,
  });
};

/**
 * Tells whether the order is cancelled now, also when only the answer got lost. Rejects while nobody
 * knows.
 */
export const useCancelOrder = (id: EcomOrder['id']) => {
  const cache = useQueryClient();
  return async () => {
    // The failure is kept instead of thrown, because the order itself may tell more.
    let refusal: RequestFailure | undefined;
    // An empty answer means that it still stands.
    const cancelled = await backEnd()
      .deleteEcomOrder(id)
      .catch((failure: RequestFailure) => {
        refusal = failure;
      });
    // A failed read becomes undefined, so that it can't hide the result of the cancellation.
    const order = await cache
      .fetchQuery({ ...orderQuery(id), retry: false })
      .catch(() => undefined);
    await reloadOrders();
    // Thrown only if the request may have arrived and the order couldn't be read. If it surely
    // didn't arrive, the result is false.
    if (refusal && !order && mayHaveArrived(refusal)) throw refusal;
    // If the answer was lost but the order reads status 100, this is true.
    return !!cancelled || (!!order && isCancelled(order));
  };
};
