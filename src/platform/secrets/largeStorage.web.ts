/*
 * Keeps the values in IndexedDB, one `withKeys` transaction per call; the two reads open it
 * read-only, so they don't hold each other up.
 */
import { settled, withKeys } from './keyDatabase.web';
import type { KeyValueStorage } from './sealed';

/**
 * Both ends belong to the range, and keys sort by UTF-16 units: `a` covers `a` and `a1`, but not
 * `b`.
 */
const from = (beginning: string) => IDBKeyRange.bound(beginning, `${beginning}\uffff`);

/** Key-value storage without a limit worth speaking of: `localStorage` takes 5 MB in all. */
export const largeStorage: KeyValueStorage = {
  getItem: (key) => withKeys(async (keys) => (await settled(keys.get(key))) ?? null, 'readonly'),
  setItem: (key, value) => withKeys(async (keys) => void (await settled(keys.put(value, key)))),
  removeItem: (key) => withKeys((keys) => settled(keys.delete(key))),
  removeAll: (beginning) => withKeys((keys) => settled(keys.delete(from(beginning)))),
  getAll: (beginning) => withKeys((keys) => settled(keys.getAll(from(beginning))), 'readonly'),
};
