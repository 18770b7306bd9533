import type { phoneStorage as elsewhere } from './phoneStorage';

const memory = new Map<string, string>();

/** Goes with the page. */
export const phoneStorage: typeof elsewhere = {
  getItem: async (key) => memory.get(key) ?? null,
  async setItem(key, value) {
    memory.set(key, value);
  },
  async removeItem(key) {
    memory.delete(key);
  },
};
