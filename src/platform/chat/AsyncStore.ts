/*
 * Values go in as JSON text and come back parsed.
 */
import type { KeyValueStorage } from '../secrets/secretStorage';

/** JSON values in a key-value storage. */
export class AsyncStore {
  constructor(private readonly storage: KeyValueStorage) {}

  async getItem<Value>(key: string, fallback: Value): Promise<Value> {
    const text = await this.storage.getItem(key);
    // Missing or empty text gives the fallback; a stored `false` is the text "false" and comes
    // back as `false`.
    return text ? JSON.parse(text) : fallback;
  }

  setItem(key: string, value: unknown) {
    return this.storage.setItem(key, JSON.stringify(value));
  }

  removeItem(key: string) {
    return this.storage.removeItem(key);
  }
}
