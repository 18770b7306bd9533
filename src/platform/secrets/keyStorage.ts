import { largeStorage } from './largeStorage';
import { type KeyValueStorage, sealed } from './sealed';
import { secretStorage } from './secretStorage';

const storage = sealed(largeStorage);

/** For the keys of the chats, of which there may be many. Older apps kept them among the secrets. */
export const keyStorage: KeyValueStorage = {
  async getItem(key) {
    const value = await storage.getItem(key);
    if (value !== null) return value;
    const older = await secretStorage.getItem(key);
    if (older !== null) await keyStorage.setItem(key, older);
    return older;
  },
  async setItem(key, value) {
    await storage.setItem(key, value);
    await secretStorage.removeItem(key);
  },
  async removeItem(key) {
    await storage.removeItem(key);
    await secretStorage.removeItem(key);
  },
  removeAll: storage.removeAll,
};
