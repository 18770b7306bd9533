import AsyncStorage from '@react-native-async-storage/async-storage';

/** What a full browser has no room for, until its page is closed */
const unkept = new Map<string, string>();

/** `AsyncStorage` for what the doctor goes on with at once: a full browser doesn't stop him. */
export const steadyStorage = {
  // What is stored has come later, perhaps from another tab.
  getItem: async (key: string) => (await AsyncStorage.getItem(key)) ?? unkept.get(key) ?? null,

  async setItem(key: string, value: string) {
    try {
      await AsyncStorage.setItem(key, value);
      unkept.delete(key);
    } catch {
      unkept.set(key, value);
      await AsyncStorage.removeItem(key).catch(() => {});
    }
  },
};
