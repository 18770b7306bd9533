import { ownChoices } from './ownChoices';

const LIMIT = 20;

/** What the doctor has searched for on this phone, kept under `key`. */
export const recentSearchesAt = (key: string) => {
  /** The newest first; nothing readable counts as none. */
  const read = async (): Promise<string[]> => {
    try {
      const texts = JSON.parse((await ownChoices.read(key)) || '[]') as unknown;
      return Array.isArray(texts) ? texts : [];
    } catch {
      return [];
    }
  };
  const write = (texts: string[]) => ownChoices.write(key, JSON.stringify(texts));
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
