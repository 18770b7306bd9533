import { backEnd } from '../../../api/backEnd';
import { isStoredSince, mayHaveArrived } from '../../../api/lostAnswers';
import type { EcomOrder, EcomOrderBody } from '../../../api/records/market';
import type { Id } from '../../../api/records/values';
import { withLock } from '../../../platform/tabs/withLock';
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

/** An earlier order without an answer; the shop may be unable to tell whether it has come. */
export type Former = { order?: EcomOrder; forget: () => Promise<void> };

/**
 * One order after the other, also from two checkouts or browser tabs, so that the second can find the
 * first one's order
 */
const inTurn = <Value>(task: () => Promise<Value>) => withLock('order', task);

type Order = {
  lines: CartLine[];
  supplierId: Id;
  /** Whether another checkout hasn't ordered the goods meanwhile */
  areLeft: () => Promise<boolean>;
  bodyOf: () => EcomOrderBody;
};

/** Call this when the doctor has seen the result of the order. */
const forget = (wish: string) =>
  changeUnsettled(({ orders: { [wish]: _, ...orders }, ...now }) => ({ ...now, orders }));

/**
 * Places an order. If the answer to an earlier one was lost, `findFormer` finds it when the doctor
 * orders any of its products again: he may have put one more into the cart since.
 */
export const usePlaceOrder = ({ lines, supplierId, areLeft, bodyOf }: Order) => {
  const goods = lines.map(({ product, cart: { variant, quantity } }) =>
    goodsOf(product.slug, variant.ecom_unit?.name ?? '', quantity),
  );
  const wish = JSON.stringify([supplierId, ...goods.sort()]);

  /** The orders without an answer that share a product with this one */
  const unsettled = async () =>
    Object.entries((await readUnsettled()).orders).flatMap(([key, sentAt]) => {
      const [supplier, ...wanted]: [Id, ...string[]] = JSON.parse(key);
      const isShared = lines.some(({ product: { slug } }) =>
        wanted.some((one) => one.startsWith(`${slug} `)),
      );
      return supplier === supplierId && isShared ? [{ key, since: new Date(sentAt), wanted }] : [];
    });

  const findFormer = async (): Promise<Former | undefined> => {
    const wishes = await unsettled();
    if (wishes.length === 0) return undefined;
    const placed = await newestOrders(supplierId).catch(() => undefined);
    if (!placed)
      return {
        forget: () => inTurn(() => Promise.all(wishes.map(({ key }) => forget(key))).then()),
      };
    for (const { key, since, wanted } of wishes) {
      const order = placed
        .filter(({ created_at }) => isStoredSince(created_at, since))
        .find(isFor(wanted));
      if (order) return { order, forget: () => inTurn(() => forget(key)) };
    }
    return undefined;
  };

  const remember = async () => {
    // An earlier order of the same goods whose result is still unknown keeps its entry.
    if (wish in (await readUnsettled()).orders) return;
    const sentAt = Date.now();
    await changeUnsettled((now) => ({ ...now, orders: { ...now.orders, [wish]: sentAt } }));
  };

  const place = async () => {
    // In this order: an order that is settled has left the cart before.
    const former = await findFormer();
    if (former || !(await areLeft())) return { former };
    await remember();
    try {
      const order = await backEnd().createEcomOrder(bodyOf());
      if (!order?.id) throw new Error('The shop answered without an order');
      return { order };
    } catch (failure) {
      if (!mayHaveArrived(failure)) await forget(wish);
      throw failure;
    }
  };

  return {
    findFormer: () => inTurn(findFormer),
    /**
     * Resolves without an order if another checkout has ordered one of the products since `findFormer`
     * looked, and with that one's order if nobody has seen it yet.
     */
    placeOrder: () => inTurn(place),
    /** In turn, too: a checkout that was already waiting still finds this order. */
    forget: () => inTurn(() => forget(wish)),
  };
};
