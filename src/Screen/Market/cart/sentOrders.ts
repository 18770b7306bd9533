import { backEnd } from '../../../api/backEnd';
import { isStoredSince, mayHaveArrived } from '../../../api/lostAnswers';
import type { EcomOrder, EcomOrderBody } from '../../../api/records/market';
import type { Id } from '../../../api/records/values';
import { withLock } from '../../../platform/tabs/withLock';
import { isNetworkFailure } from '../../../utils/isNetworkFailure';
import type { CartLine } from '../records';
import { changeUnsettled, readUnsettled } from '../unsettled';

/** All but cancelled */
const STATUSES = [1, 2, 3, 4, 5] as const;

/** No limits: the phone's clock may be wrong, and the newest order would be missing. */
const ALL_TIMES = { from_date: 0, to_date: Date.UTC(2100) };

const newestOrders = async (supplier_id: Id) => {
  const lists = await Promise.all(
    STATUSES.map((status) =>
      backEnd().getListEcomOrder({
        supplier_id,
        status,
        payment_status: '',
        order_date: '',
        ...ALL_TIMES,
        page_num: 1,
        page_size: 10,
      }),
    ),
  );
  return lists.flatMap(({ data }) => data);
};

const goodsOf = (slug: string, unit: string, quantity: number) => `${slug} ${unit} ${quantity}`;

const isFor =
  (goods: string[]) =>
  ({ order_items: lines }: EcomOrder) =>
    lines?.length === goods.length &&
    lines.every(({ product, variants, qty }) =>
      goods.includes(goodsOf(product?.slug ?? '', variants?.ecom_unit?.name ?? '', qty)),
    );

/** By this an order is known until the shop has given it a number. */
export const wishOf = (lines: CartLine[], supplierId: Id) => {
  const goods = lines.map(({ product, cart: { variant, quantity } }) =>
    goodsOf(product.slug, variant.ecom_unit?.name ?? '', quantity),
  );
  return JSON.stringify([supplierId, ...goods.sort()]);
};

/**
 * One order after the other, also from two checkouts or browser tabs, so that the second can find the
 * first one's order
 */
export const inTurn = <Value>(task: () => Promise<Value>) => withLock('order', task);

const forget = (wish: string) =>
  changeUnsettled(({ orders: { [wish]: _, ...orders }, ...now }) => ({ ...now, orders }));

/**
 * Call this when the doctor has seen the result of the order. In turn: a checkout that was already
 * waiting still finds it.
 */
export const settleOrder = (wish: string) => inTurn(() => forget(wish));

/** An earlier order whose answer was lost; the shop may be unable to tell whether it has come. */
export type LostOrder = { wish: string; order?: EcomOrder };

/** Finds one that shares a product with these lines: he may have put one more into the cart since. */
export const findLost = async (
  lines: CartLine[],
  supplierId: Id,
): Promise<LostOrder | undefined> => {
  const lost = Object.entries((await readUnsettled()).orders).flatMap(([wish, sentAt]) => {
    const [supplier, ...wanted]: [Id, ...string[]] = JSON.parse(wish);
    const isShared = lines.some(({ product: { slug } }) =>
      wanted.some((one) => one.startsWith(`${slug} `)),
    );
    return supplier === supplierId && isShared ? [{ wish, since: new Date(sentAt), wanted }] : [];
  });
  if (!lost[0]) return undefined;
  const placed = await newestOrders(supplierId).catch((failure) => {
    if (isNetworkFailure(failure)) throw failure;
    return undefined;
  });
  if (!placed) return { wish: lost[0].wish };
  for (const { wish, since, wanted } of lost) {
    const order = placed
      .filter(({ created_at }) => isStoredSince(created_at, since))
      .find(isFor(wanted));
    if (order) return { wish, order };
  }
  return undefined;
};

/** Sends an order, which counts as lost until it is settled or refused. */
export const sendOrder = async (wish: string, body: EcomOrderBody) => {
  // An earlier order of the same goods may have come: it stays lost, since its own time, even if this
  // one is refused.
  const isRepeated = wish in (await readUnsettled()).orders;
  if (!isRepeated)
    await changeUnsettled((now) => ({ ...now, orders: { ...now.orders, [wish]: Date.now() } }));
  try {
    const order = await backEnd().createEcomOrder(body);
    if (!order?.id) throw new Error('The shop answered without an order');
    return order;
  } catch (failure) {
    if (!isRepeated && !mayHaveArrived(failure)) await forget(wish);
    throw failure;
  }
};
