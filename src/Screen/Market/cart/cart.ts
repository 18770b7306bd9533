import { otherTabs } from '../../../platform/tabs/otherTabs';
import { withLock } from '../../../platform/tabs/withLock';
import { currentSession, getToken } from '../../../session/currentSession';
import { leftBehind } from '../../../session/leftBehind';
import { isLeaving } from '../../../session/signOut';
import { Constant } from '../../../utils/Constant';
import { steadyStorage } from '../../../utils/steadyStorage';
import type { CartLine } from '../records';
import { idOf, parseLines } from './lines';

type Edit = (lines: CartLine[]) => CartLine[];
/** A screen's `setState`; its value is undefined until the cart has been read. */
type Follower = (next: (lines?: CartLine[]) => CartLine[] | undefined) => void;

const followers = new Set<Follower>();
let waiting = 0;

/** One change after the other, so that each starts from what the last one has written */
const inTurn = <Value>(task: () => Promise<Value>) => withLock('cart', task);

/** What an expired session has left is the cart until that is changed. */
const read = async () => {
  const key = Constant.MARKETPLACE_CART;
  const doctor = currentSession()?.userID;
  const stored = await steadyStorage.getItem(key);
  return parseLines(stored || (doctor ? await leftBehind.read(doctor, key) : null));
};

const write = (lines: CartLine[]) =>
  steadyStorage.setItem(Constant.MARKETPLACE_CART, JSON.stringify(lines));

/**
 * Shows the stored cart, unless changes are still waiting: then the screen is ahead of the storage.
 */
const tellStored = async () => {
  const lines = await read();
  if (waiting === 0) for (const follower of followers) follower(() => lines);
};

/** The shopping cart. It is stored only on this device, and emptied when the doctor signs out. */
export const cart = {
  /**
   * Calls `follower` with the present cart and after each change. Returns a function that ends
   * this.
   */
  follow(follower: Follower) {
    followers.add(follower);
    void cart.refresh();
    // He may order or change it in another browser tab.
    const stop = otherTabs.listen(() => void cart.refresh());
    return () => {
      stop();
      followers.delete(follower);
    };
  },

  refresh: () => inTurn(tellStored),

  /** Whether as many units are still in it: another browser tab may have ordered them. */
  holds: (lines: CartLine[]) =>
    inTurn(async () => {
      const stored = await read();
      return lines.every((line) =>
        stored.some((one) => idOf(one) === idOf(line) && one.cart.quantity >= line.cart.quantity),
      );
    }),

  /** Changes the cart. The screen shows it at once; the promise resolves when it is stored. */
  async change(edit: Edit) {
    const owner = getToken();
    waiting += 1;
    for (const follower of followers) follower((lines) => lines && edit(lines));
    try {
      await inTurn(async () => {
        const lines = edit(await read());
        // A late tap must not restore the cart that the sign-out has just emptied.
        if (getToken() !== owner || isLeaving()) return;
        await write(lines);
        void otherTabs.tell({ changed: [['cart']] });
      });
    } finally {
      waiting -= 1;
      void cart.refresh();
    }
  },
};
