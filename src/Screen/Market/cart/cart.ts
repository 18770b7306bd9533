import AsyncStorage from '@react-native-async-storage/async-storage';
import { getToken } from '../../../session/currentSession';
import { isLeaving } from '../../../session/signOut';
import { Constant } from '../../../utils/Constant';
import { taskQueue } from '../../../utils/taskQueue';
import type { CartLine } from '../records';
import { parseLines } from './lines';

type Edit = (lines: CartLine[]) => CartLine[];
/** A screen's `setState`: nothing stands there until the cart has been read. */
type Follower = (next: (lines?: CartLine[]) => CartLine[] | undefined) => void;

const followers = new Set<Follower>();
let waiting = 0;

/** Each change begins with what the one before has written. */
const inTurn = taskQueue();

const read = async () => parseLines(await AsyncStorage.getItem(Constant.MARKETPLACE_CART));

const write = (lines: CartLine[]) =>
  AsyncStorage.setItem(Constant.MARKETPLACE_CART, JSON.stringify(lines));

/** What is on the screen may be ahead by the changes that still wait. */
const tellStored = async () => {
  const lines = await read();
  if (waiting === 0) for (const follower of followers) follower(() => lines);
};

/** The cart lies on this device only and is emptied at the sign-out. */
export const cart = {
  /** Hears the cart as it is now, and again with each change. */
  follow(follower: Follower) {
    followers.add(follower);
    void cart.refresh();
    return () => void followers.delete(follower);
  },

  refresh: () => inTurn(tellStored),

  /** Shown at once, done when it is written. */
  async change(edit: Edit) {
    const owner = getToken();
    waiting += 1;
    for (const follower of followers) follower((lines) => lines && edit(lines));
    try {
      await inTurn(async () => {
        const lines = edit(await read());
        // A late tap mustn't bring the cart back that the sign-out has just emptied.
        if (getToken() === owner && !isLeaving()) await write(lines);
      });
    } finally {
      waiting -= 1;
      void cart.refresh();
    }
  },
};
