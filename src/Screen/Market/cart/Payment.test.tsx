import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';
import type { EcomAddress, EcomOrder, EcomProduct } from '../../../api/records/market';
import { changeLanguage } from '../../../i18n/i18n';
import { withLock } from '../../../platform/tabs/withLock';
import { setEcomSupplier } from '../../../store/actions';
import { store } from '../../../store/store';
import { openScreen, refusal } from '../../../testing/openScreen';
import { press } from '../../../testing/press';
import { queryClient } from '../../../utils/queryClient';
import { cart } from './cart';
import { lineOf } from './lines';
import Payment from './Payment';

const alert = jest.spyOn(Alert, 'alert').mockImplementation(() => {});

const box = {
  id: 5,
  price: 90_000,
  ecom_unit: { name: 'Hộp' },
  ecom_warehouse_variants: { balance: 9 },
};
const vitamin = { id: 1, slug: 'vitamin', name: 'Vitamin', variants: [box] } as EcomProduct;
const home = { id: 3, name: 'Minh Anh', default: 2 } as EcomAddress;

const answer = (data: unknown) => ({ status: 200, data });
const listOf = (data: unknown[]) => answer({ data, page: { page_num: 1, total_page: 1 } });

const shop = {
  getProductDetail: async () => answer(vitamin),
  getListEcomOrder: async () => listOf([]),
  getListEcomAddress: async () => listOf([home]),
  getZevaCredit: async () => answer({ available_balance: 0, exchange_rate: 1000 }),
};
const order = { buyNowItem: [lineOf(vitamin, box as never, 2)] };

beforeEach(async () => {
  await AsyncStorage.clear();
  await changeLanguage('en');
});

afterAll(() => queryClient.clear());

it('places one order for a doctor who loses patience and opens the checkout again', async () => {
  let tellOffer = () => {};
  const offer = new Promise((resolve) => {
    tellOffer = () => resolve(answer(vitamin));
  });
  const orders: Partial<EcomOrder>[] = [];
  const createEcomOrder = jest.fn(async () => {
    const order = {
      id: 6001 + orders.length,
      order_code: 'DH1',
      created_at: new Date().toISOString(),
      order_items: [{ product: vitamin, variants: box, qty: 2, price: box.price }],
    } as Partial<EcomOrder>;
    orders.push(order);
    return answer(order);
  });
  const { openAnew } = await openScreen(
    Payment,
    {
      ...shop,
      createEcomOrder,
      getProductDetail: () => offer,
      getListEcomOrder: async ({ status }: { status: number }) =>
        listOf(status === 1 ? orders : []),
    },
    order,
  );
  await press('button', 'Purchase');
  await openAnew();
  await press('button', 'Purchase');
  await act(async () => tellOffer());
  await act(async () => {});
  expect(createEcomOrder).toHaveBeenCalledTimes(1);
  expect(alert.mock.lastCall?.[1]).toMatch('DH1');
});

it('orders from the shop that has the goods, whichever workspace the doctor is in by then', async () => {
  store.dispatch(setEcomSupplier({ id: 72 } as never));
  const createEcomOrder = jest.fn(async () => answer({ id: 6001, order_code: 'DH1' }));
  const getListEcomOrder = jest.fn(shop.getListEcomOrder);
  const buyNowItem = [lineOf({ ...vitamin, supplier_id: 71 }, box as never, 2)];
  await openScreen(Payment, { ...shop, createEcomOrder, getListEcomOrder }, { buyNowItem });
  await press('button', 'Purchase');
  await act(async () => {});
  expect(createEcomOrder).toHaveBeenCalledWith(expect.objectContaining({ supplier_id: 71 }));
  expect(getListEcomOrder).not.toHaveBeenCalled();
  store.dispatch(setEcomSupplier(null));
});

it('asks before it orders again while nobody can tell whether the last order has come', async () => {
  const createEcomOrder = jest.fn().mockRejectedValueOnce({ message: 'Network Error' });
  createEcomOrder.mockResolvedValue(answer({ id: 6001, order_code: 'DH1' }));
  const getListEcomOrder = () => Promise.reject(refusal(503));
  await openScreen(Payment, { ...shop, createEcomOrder, getListEcomOrder }, order);
  for (const _ of 'ab') {
    await press('button', 'Purchase');
    await act(async () => {});
  }
  const [, question, choices] = alert.mock.lastCall ?? [];
  expect(question).toMatch('whether your earlier order was placed');
  expect(createEcomOrder).toHaveBeenCalledTimes(1);
  await act(async () => choices?.[0]?.onPress?.());
  expect(createEcomOrder).toHaveBeenCalledTimes(2);
});

it.each([
  ['the line is dead', { message: 'Network Error' }, { message: 'Network Error' }],
  ['the shop can’t tell', refusal(503), refusal(503)],
  ['the shop can’t tell and refuses another one', refusal(503), refusal(400)],
])('finds an order whose answer was lost also after a try while %s', async (_, trouble, no) => {
  const clock = jest.spyOn(Date, 'now');
  const orders: Partial<EcomOrder>[] = [];
  let state: 'answer lost' | 'in trouble' | 'well' = 'answer lost';
  const createEcomOrder = async () => {
    if (state === 'in trouble') throw no;
    orders.push({
      id: 6001 + orders.length,
      order_code: 'DH1',
      created_at: new Date(Date.now()).toISOString(),
      order_items: [{ product: vitamin, variants: box, qty: 2, price: box.price }],
    });
    if (state === 'answer lost') throw { message: 'Network Error' };
    return answer(orders.at(-1));
  };
  const getListEcomOrder = async ({ status }: { status: number }) => {
    if (state === 'in trouble') throw trouble;
    return listOf(status === 1 ? orders : []);
  };
  await openScreen(Payment, { ...shop, createEcomOrder, getListEcomOrder }, order);
  const purchase = async () => {
    await press('button', 'Purchase');
    await act(async () => {});
  };
  await purchase();
  state = 'in trouble';
  clock.mockReturnValue(Date.now() + 30_000);
  await purchase();
  // He orders again if he is asked.
  await act(async () => alert.mock.lastCall?.[2]?.[0]?.onPress?.());
  state = 'well';
  await purchase();
  clock.mockRestore();
  expect(alert.mock.lastCall?.[1]).toMatch(/^You ordered 2 Hộp Vitamin at .* order #DH1/);
  expect(orders).toHaveLength(1);
});

it('orders what the doctor has seen when the shop can’t tell its prices anew', async () => {
  jest.useFakeTimers();
  const createEcomOrder = jest.fn(async () => answer({ id: 6001, order_code: 'DH1' }));
  const getProductDetail = jest.fn(shop.getProductDetail);
  await openScreen(Payment, { ...shop, createEcomOrder, getProductDetail }, order);
  getProductDetail.mockRejectedValue(refusal(503));
  await act(() => jest.advanceTimersByTimeAsync(70_000));
  await press('button', 'Purchase');
  await act(async () => {});
  expect(createEcomOrder).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

it('neither orders again nor speaks of success when the shop’s answer holds no order', async () => {
  const createEcomOrder = jest.fn(async () => answer(null));
  await openScreen(Payment, { ...shop, createEcomOrder }, order);
  await press('button', 'Purchase');
  await act(async () => {});
  expect(createEcomOrder).toHaveBeenCalledTimes(1);
  expect(alert.mock.lastCall?.[1]).toMatch('not clear whether the order was placed');
});

it('asks for an order without an answer also when one more box is bought now', async () => {
  const orders: Partial<EcomOrder>[] = [];
  const createEcomOrder = jest.fn(async () => {
    orders.push({
      id: 6001,
      order_code: 'DH1',
      created_at: new Date().toISOString(),
      order_items: [{ product: vitamin, variants: box, qty: 2, price: box.price }],
    });
    throw { message: 'Network Error' };
  });
  const getListEcomOrder = async ({ status }: { status: number }) =>
    listOf(status === 1 ? orders : []);
  const methods = { ...shop, createEcomOrder, getListEcomOrder };
  await openScreen(Payment, methods, order);
  await press('button', 'Purchase');
  await act(async () => {});
  expect(alert.mock.lastCall?.[1]).toMatch('not clear whether the order was placed');

  screen.unmount();
  await openScreen(Payment, methods, { buyNowItem: [lineOf(vitamin, box as never, 3)] });
  await press('button', 'Purchase');
  await act(async () => {});
  expect(alert.mock.lastCall?.[1]).toMatch(/^You ordered 2 Hộp Vitamin at .* order #DH1/);
  expect(createEcomOrder).toHaveBeenCalledTimes(1);
});

it('doesn’t order a cart again that another tab has ordered meanwhile', async () => {
  const createEcomOrder = jest.fn(async () => answer({ id: 6001, order_code: 'DH1' }));
  await cart.change(() => order.buyNowItem);
  await openScreen(Payment, { ...shop, createEcomOrder });
  // What another tab does shows in the storage only.
  await AsyncStorage.clear();
  await press('button', 'Purchase');
  await act(async () => {});
  expect(alert.mock.lastCall?.[1]).toMatch('may have been ordered already');
  expect(createEcomOrder).not.toHaveBeenCalled();

  await act(() => cart.change(() => order.buyNowItem));
  const otherTab = Promise.withResolvers<void>();
  void withLock('order', () => otherTab.promise);
  await press('button', 'Purchase');
  await act(async () => {});
  await AsyncStorage.clear();
  await act(async () => otherTab.resolve());
  expect(alert).toHaveBeenCalledTimes(2);
  expect(createEcomOrder).not.toHaveBeenCalled();

  await act(() => cart.change(() => order.buyNowItem));
  await press('button', 'Purchase');
  await act(async () => {});
  expect(createEcomOrder).toHaveBeenCalledTimes(1);
});
