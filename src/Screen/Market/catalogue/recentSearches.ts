import AsyncStorage from '@react-native-async-storage/async-storage';
import { Constant } from '../../../utils/Constant';

const LIMIT = 20;

/** The newest first; nothing readable counts as none. */
const read = async (): Promise<string[]> => {
  try {
    const texts = JSON.parse(
      (await AsyncStorage.getItem(Constant.MARKETPLACE_RECENTSEARCH)) || '[]',
    ) as unknown;
    return Array.isArray(texts) ? texts : [];
  } catch {
    return [];
  }
};

const write = (texts: string[]) =>
  AsyncStorage.setItem(Constant.MARKETPLACE_RECENTSEARCH, JSON.stringify(texts)).catch(() => {});

const without = async (text: string) => (await read()).filter((other) => other !== text);

/** What was searched for on this phone. Losing it never keeps anybody from searching. */
export const recentSearches = {
  read,
  add: async (text: string) => write([text, ...(await without(text))].slice(0, LIMIT)),
  async remove(text: string) {
    const rest = await without(text);
    await write(rest);
    return rest;
  },
};
