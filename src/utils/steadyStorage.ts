import AsyncStorage from '@react-native-async-storage/async-storage';

/** What a full browser has no room for, until its page is closed, and which stored value it replaces */
const unkept = new Map<string, { value: string; instead: string | null }>();

/** `AsyncStorage` for what the doctor goes on with at once: a full browser doesn't stop him. */
export const steadyStorage = {
  async getItem(key: string) {
    const stored = await AsyncStorage.getItem(key);
    const held = unkept.get(key);
    // Another tab may have stored a later one.
    return held && held.instead === stored ? held.value : stored;
  },

  async setItem(key: string, value: string) {
    try {
      await AsyncStorage.setItem(key, value);
      unkept.delete(key);
    } catch {
      unkept.set(key, { value, instead: await AsyncStorage.getItem(key) });
    }
  },

  async removeItem(key: string) {
    unkept.delete(key);
    await AsyncStorage.removeItem(key);
  },
};
