import { backEnd } from '../../../api/backEnd';
import { mayHaveArrived } from '../../../api/lostAnswers';
import type { EcomOrder, EcomOrderBody } from '../../../api/records/market';
import type { Id } from '../../../api/records/values';
import { taskQueue } from '../../../utils/taskQueue';
import type { CartLine } from '../records';
import { changeUnsettled, readUnsettled } from '../unsettled';

/** All but cancelled */
const STATUSES = [1, 2, 3, 4, 5] as const;

/** The phone's clock may be wrong, and the order would fall out of the list. */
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

/** What failed before anything went to the shop. */
export class NotSent extends Error {
  override name = 'NotSent';
}

/** Also from two checkouts: the second looks for its order when the first one's has its answer. */
const inTurn = taskQueue();

/**
 * Places an order, and finds the one that the doctor doesn't know of when he wants the same goods
 * again.
 */
export const usePlaceOrder = (lines: CartLine[], supplierId: Id, bodyOf: () => EcomOrderBody) => {
  const goods = lines.map(({ product, cart: { variant, quantity } }) =>
    goodsOf(product.slug, variant.ecom_unit?.name ?? '', quantity),
  );
  const wish = JSON.stringify([supplierId, ...goods.sort()]);

  const findFormer = async () => {
    const newestBefore = (await readUnsettled()).orders[wish];
    if (newestBefore === undefined) return undefined;
    const later = (await newestOrders(supplierId)).filter(({ id }) => id > newestBefore);
    return later.find(isFor(goods));
  };

  /** For when the doctor has seen what became of it. */
  const forget = () =>
    changeUnsettled(({ orders: { [wish]: _, ...orders }, ...now }) => ({ ...now, orders }));

  const remember = async () => {
    // An order of these goods that is still unknown keeps its place.
    if (wish in (await readUnsettled()).orders) return;
    const newest = Math.max(0, ...(await newestOrders(supplierId)).map(({ id }) => id));
    await changeUnsettled((now) => ({ ...now, orders: { ...now.orders, [wish]: newest } }));
  };

  const place = async () => {
    await remember().catch((cause) => {
      throw new NotSent('The order wasn’t sent', { cause });
    });
    try {
      return await backEnd().createEcomOrder(bodyOf());
    } catch (failure) {
      if (!mayHaveArrived(failure)) await forget();
      throw failure;
    }
  };

  return { findFormer: () => inTurn(findFormer), placeOrder: () => inTurn(place), forget };
};
