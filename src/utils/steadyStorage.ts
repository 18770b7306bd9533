import AsyncStorage from '@react-native-async-storage/async-storage';

/** What a full browser has no room for, until its page is closed */
const unkept = new Map<string, string>();

/** `AsyncStorage` for what the doctor goes on with at once: a full browser doesn't stop him. */
export const steadyStorage = {
  getItem: async (key: string) => unkept.get(key) ?? AsyncStorage.getItem(key),

  async setItem(key: string, value: string) {
    unkept.set(key, value);
    try {
      await AsyncStorage.setItem(key, value);
      if (unkept.get(key) === value) unkept.delete(key);
    } catch {
      // An older value would come back after a reload.
      await AsyncStorage.removeItem(key).catch(() => {});
    }
  },
};
