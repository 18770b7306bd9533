import { seal, unseal } from './sealer';

export type KeyValueStorage = {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
  /** Every value whose key begins so, also what another tab has stored */
  removeAll?(beginning: string): Promise<void>;
  /** The values of all keys that begin so */
  getAll?(beginning: string): Promise<string[]>;
  /** Whether the value would end with the app */
  isInMemory?(key: string): boolean;
};

/** Wraps a storage so that its values are encrypted on the phone. */
export const sealed = (storage: KeyValueStorage): KeyValueStorage => {
  /**
   * Where no key can be stored (a page that isn't served over HTTPS), values are only kept in
   * memory.
   */
  const memory = new Map<string, string>();
  /** Encrypted with a key that is gone is the same as nothing stored. */
  const read = (text: string) => unseal(text).catch(() => null);
  return {
    async getItem(key) {
      const text = await storage.getItem(key);
      return text === null ? (memory.get(key) ?? null) : read(text);
    },
    async setItem(key, value) {
      let text: string;
      try {
        text = await seal(value);
      } catch {
        memory.set(key, value);
        return;
      }
      await storage.setItem(key, text);
      memory.delete(key);
    },
    isInMemory: (key) => memory.has(key),
    async removeItem(key) {
      memory.delete(key);
      await storage.removeItem(key);
    },
    async removeAll(beginning) {
      for (const key of memory.keys()) if (key.startsWith(beginning)) memory.delete(key);
      await storage.removeAll?.(beginning);
    },
    async getAll(beginning) {
      const texts = await Promise.all(((await storage.getAll?.(beginning)) ?? []).map(read));
      const held = [...memory].flatMap(([key, value]) => (key.startsWith(beginning) ? value : []));
      return [...texts.filter((text) => text !== null), ...held];
    },
  };
};
