import AsyncStorage from '@react-native-async-storage/async-storage';
import { seal, unseal } from './sealer';

export type KeyValueStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
};

/** Where no key can be kept (a page without a secure address), secrets last as long as the page. */
const memory = new Map<string, string>();

/** Key-value storage for tokens and whatever else must not lie readable on the phone. */
export const secretStorage: KeyValueStorage = {
  async getItem(key) {
    const sealed = await AsyncStorage.getItem(key);
    if (sealed === null) return memory.get(key) ?? null;
    try {
      return await unseal(sealed);
    } catch {
      // Sealed with a key that is gone: as good as nothing stored.
      return null;
    }
  },
  async setItem(key, value) {
    let sealed: string;
    try {
      sealed = await seal(value);
    } catch {
      memory.set(key, value);
      return;
    }
    await AsyncStorage.setItem(key, sealed);
  },
  async removeItem(key) {
    memory.delete(key);
    await AsyncStorage.removeItem(key);
  },
};
