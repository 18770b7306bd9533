import { backEnd } from '../../../api/backEnd';
import type { EcomOrder, EcomOrderBody } from '../../../api/records/market';
import type { Id } from '../../../api/records/values';
import { isStoredSince, useSendOnce } from '../../../api/useSendOnce';
import type { CartLine } from '../records';

/** Orders whose answer got lost; the doctor may try again from a new checkout. */
const unanswered = new Map<string, Date>();

/** In milliseconds: some day the same goods are wanted again. */
const SAME_WISH = 60 * 60_000;

const STATUSES = [1, 2, 3, 4, 5] as const;

/** What makes two orders the same. Price, address and payment may be others at the second try. */
type Wish = { buyer: Id; supplier_id: Id; goods: string[] };

const goodsOf = (slug: string, unit: string, quantity: number) => `${slug} ${unit} ${quantity}`;

const isFor =
  ({ goods }: Wish) =>
  ({ order_items }: EcomOrder) =>
    order_items.length === goods.length &&
    order_items.every(({ product, variants, qty }) =>
      goods.includes(goodsOf(product.slug, variants.ecom_unit.name, qty)),
    );

const findOrder = async (wish: Wish, since: Date) => {
  const now = Date.now();
  if (now - since.getTime() > SAME_WISH) return undefined;
  const lists = await Promise.all(
    STATUSES.map((status) =>
      backEnd().getListEcomOrder({
        ...{ supplier_id: wish.supplier_id, status, payment_status: '', order_date: '' },
        ...{ from_date: since.getTime() - SAME_WISH, to_date: now + SAME_WISH },
        ...{ page_num: 1, page_size: 10 },
      }),
    ),
  );
  const orders = lists.flatMap(({ data }) => data);
  return orders.filter((order) => isStoredSince(order.created_at, since)).find(isFor(wish));
};

/**
 * Places an order once: after a lost answer, the same goods bring the order that is there already.
 * `bodyOf` is told the time at which it is sent.
 */
export const usePlaceOrder = (
  lines: CartLine[],
  { buyer, supplier_id }: Omit<Wish, 'goods'>,
  bodyOf: (at: Date) => EcomOrderBody,
) => {
  const goods = lines.map(({ product, cart: { variant, quantity } }) =>
    goodsOf(product.slug, variant.ecom_unit.name, quantity),
  );
  const wish = { buyer, supplier_id, goods };
  const placeOnce = useSendOnce({
    send: () => backEnd().createEcomOrder(bodyOf(new Date())),
    find: findOrder,
    unanswered,
  });
  return {
    placeOrder: () => placeOnce(wish),
    /** It may have arrived, and taken the last units with it. */
    isUnanswered: () => unanswered.has(JSON.stringify(wish)),
  };
};
