/*
 * Keeps the app's plain values in the phone's `stored` and its secrets in `secrets`, so they live
 * as long as the phone's maps do. The first module answers through callbacks, the second through
 * promises.
 */
import type { Done, NativeHost } from './records.ts';

/** `@react-native-async-storage/async-storage` and `expo-secure-store` */
export const storage = ({ phone: { stored, secrets } }: NativeHost) => {
  // The callback gets null for the error first, and runs only after the method has returned.
  const later = (done: Done, value?: unknown) => void setImmediate(done, null, value);
  return {
    PlatformLocalStorage: {
      multiGet: (keys: string[], done: Done) =>
        later(
          done,
          keys.map((key) => [key, stored.get(key) ?? null]),
        ),
      multiSet(pairs: [string, string][], done: Done) {
        // If a key comes twice, the last value stays.
        for (const [key, value] of pairs) stored.set(key, value);
        later(done);
      },
      multiRemove(keys: string[], done: Done) {
        for (const key of keys) stored.delete(key);
        later(done);
      },
      getAllKeys: (done: Done) => later(done, [...stored.keys()]),
      clear(done: Done) {
        stored.clear();
        later(done);
      },
    },
    ExpoSecureStore: {
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      // The value comes before the key.
      setValueWithKeyAsync: async (value: string, key: string) => void secrets.set(key, value),
      deleteValueWithKeyAsync: async (key: string) => void secrets.delete(key),
    },
  };
};
