import AsyncStorage from '@react-native-async-storage/async-storage';

const LIMIT = 20;

/** What was searched for on this phone, kept under `key`. Losing it never keeps anybody from searching. */
export const recentSearchesAt = (key: string) => {
  /** The newest first; nothing readable counts as none. */
  const read = async (): Promise<string[]> => {
    try {
      const texts = JSON.parse((await AsyncStorage.getItem(key)) || '[]') as unknown;
      return Array.isArray(texts) ? texts : [];
    } catch {
      return [];
    }
  };
  const write = (texts: string[]) =>
    AsyncStorage.setItem(key, JSON.stringify(texts)).catch(() => {});
  const without = async (text: string) => (await read()).filter((other) => other !== text);

  return {
    read,
    add: async (text: string) => write([text, ...(await without(text))].slice(0, LIMIT)),
    async remove(text: string) {
      const rest = await without(text);
      await write(rest);
      return rest;
    },
  };
};
