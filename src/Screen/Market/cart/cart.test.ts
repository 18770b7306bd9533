import AsyncStorage from '@react-native-async-storage/async-storage';
import type { EcomProduct } from '../../../api/records/market';
import { setAuthStack } from '../../../store/actions';
import type { Session } from '../../../store/records';
import { store } from '../../../store/store';
import { Constant } from '../../../utils/Constant';
import { cart } from './cart';
import { addLine, changeQuantity, lineOf, parseLines } from './lines';

const product = { id: 10, slug: 'gloves' } as EcomProduct;
const line = lineOf(product, { id: 1, price: 5, ecom_unit: { name: 'Hộp' } }, 1);
const stored = async () => parseLines(await AsyncStorage.getItem(Constant.MARKETPLACE_CART));
const plus = () => cart.change((lines) => changeQuantity(lines, 1, (now) => now + 1));

beforeEach(async () => {
  store.dispatch(setAuthStack({ jwtToken: 'anh', userID: 1001 } as Session));
  await AsyncStorage.clear();
});

test('quick taps are all kept, and a screen never sees an older number again', async () => {
  await cart.change((lines) => addLine(lines, line));
  const seen: (number | undefined)[] = [];
  let shown: (typeof line)[] | undefined;
  const leave = cart.follow((next) => {
    shown = next(shown);
    seen.push(shown?.[0]?.cart.quantity);
  });
  await cart.refresh();
  await Promise.all([plus(), plus(), plus()]);
  await cart.refresh();
  leave();
  expect((await stored())[0]?.cart.quantity).toBe(4);
  expect(seen).toEqual([...seen].sort());
  expect(seen.at(-1)).toBe(4);
});

test('a change that is under way as the session ends doesn’t bring the cart back', async () => {
  await cart.change((lines) => addLine(lines, line));
  const before = await AsyncStorage.getItem(Constant.MARKETPLACE_CART);
  jest.mocked(AsyncStorage.getItem).mockImplementationOnce(async () => {
    await AsyncStorage.setItem(Constant.MARKETPLACE_CART, '');
    store.dispatch(setAuthStack(null));
    return before;
  });
  await plus();
  expect(await stored()).toEqual([]);
});
