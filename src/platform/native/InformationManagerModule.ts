import {
  deleteItemAsync,
  getItemAsync,
  setItemAsync,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store';
import { logFailure } from '../../utils/logFailure';

export type InformationManager = {
  /** Gives what was last shared, as JSON with `name`, `avatar` and `token`. */
  getInformation(done: (json?: string | null) => void): void;
  /** Empty texts take the session back. */
  shareInformation(name: string, avatar: string, token: string): void;
};

const KEY = 'shared-session';

const warn = (failure: Error) => logFailure('Shared session', failure);

/**
 * The session as the phone's native side may read it. It holds the bearer token, so it lies in the
 * secure store only. Absent in the browser.
 */
export const InformationManagerModule: InformationManager | undefined = {
  getInformation(done) {
    getItemAsync(KEY).then(done, (failure) => {
      warn(failure);
      done();
    });
  },
  shareInformation(name, avatar, token) {
    const isDone = token
      ? setItemAsync(KEY, JSON.stringify({ name, avatar, token }), {
          keychainAccessible: WHEN_UNLOCKED_THIS_DEVICE_ONLY,
        })
      : deleteItemAsync(KEY);
    isDone.catch(warn);
  },
};
