import AsyncStorage from '@react-native-async-storage/async-storage';
import type { EcomProduct } from '../../../api/records/market';
import { otherTabs, type TabNews } from '../../../platform/tabs/otherTabs';
import { drafts } from '../../../session/drafts';
import { leftBehind } from '../../../session/leftBehind';
import { endSession, signOut } from '../../../session/signOut';
import { setAuthStack } from '../../../store/actions';
import type { Session } from '../../../store/records';
import { store } from '../../../store/store';
import { Constant } from '../../../utils/Constant';
import { cart } from './cart';
import { addLine, changeQuantity, lineOf, parseLines } from './lines';

jest.mock('../../../session/services', () => ({ services: [] }));
globalThis.$amp = { logEvent() {} } as never;

const product = { id: 10, slug: 'gloves' } as EcomProduct;
const line = lineOf(product, { id: 1, price: 5, ecom_unit: { name: 'Hộp' } }, 1);
const stored = async () => parseLines(await AsyncStorage.getItem(Constant.MARKETPLACE_CART));
const plus = () => cart.change((lines) => changeQuantity(lines, 1, (now) => now + 1));

beforeEach(async () => {
  store.dispatch(setAuthStack({ jwtToken: 'anh', userID: 1001 } as Session));
  await AsyncStorage.clear();
  await leftBehind.forget(1001);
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

test('a full browser keeps the cart as long as its page is open, and the next doctor finds none', async () => {
  await cart.change((lines) => addLine(lines, line));
  const setItem = jest.mocked(AsyncStorage.setItem);
  const write = setItem.getMockImplementation();
  setItem.mockRejectedValue(new Error('No room'));
  jest.spyOn(leftBehind, 'write').mockRejectedValueOnce(new Error('No room'));
  await plus();
  await plus();
  expect(await cart.holds([{ ...line, cart: { ...line.cart, quantity: 3 } }])).toBe(true);
  await signOut();
  setItem.mockImplementation(write);
  store.dispatch(setAuthStack({ jwtToken: 'ha', userID: 1002 } as Session));
  expect(await cart.holds([line])).toBe(false);
});

test('what was ordered in another browser tab is gone from the cart at once', async () => {
  const tell = jest.spyOn(otherTabs, 'tell');
  const listen = jest.spyOn(otherTabs, 'listen');
  await cart.change((lines) => addLine(lines, line));
  let shown: (typeof line)[] | undefined;
  const leave = cart.follow((next) => {
    shown = next(shown);
  });
  await cart.refresh();
  expect(shown).toHaveLength(1);
  await AsyncStorage.setItem(Constant.MARKETPLACE_CART, '[]');
  listen.mock.lastCall?.[0](tell.mock.lastCall?.[0] as TabNews);
  await cart.refresh();
  leave();
  expect(shown).toEqual([]);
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

test('an expired session leaves the doctor his cart, and nobody else', async () => {
  const shown = async () => {
    let lines: (typeof line)[] | undefined;
    const leave = cart.follow((next) => {
      lines = next(lines);
    });
    await cart.refresh();
    leave();
    return lines?.map(({ cart: { quantity } }) => quantity);
  };
  const signIn = (userID: number) => {
    store.dispatch(setAuthStack({ jwtToken: `${userID}`, userID } as Session));
    drafts.belongTo(userID);
  };
  signIn(1001);
  await cart.change((lines) => addLine(lines, line));
  await endSession();
  expect(await stored()).toEqual([]);
  signIn(1001);
  expect(await shown()).toEqual([1]);
  await plus();
  expect(await shown()).toEqual([2]);

  await endSession();
  signIn(1002);
  expect(await shown()).toEqual([]);

  await cart.change((lines) => addLine(lines, line));
  await signOut();
  signIn(1002);
  expect(await shown()).toEqual([]);
});
