let author: number | undefined;
const texts = new Map<string, unknown>();

/**
 * What a doctor was writing when his session ended. He finds it again after the next sign-in;
 * nobody else does, and it lies nowhere but in memory.
 */
export const drafts = {
  belongTo(userID: number) {
    if (userID !== author) texts.clear();
    author = userID;
  },
  read: <Value>(key: string) => texts.get(key) as Value | undefined,
  /** What the key of a kept text says after this beginning */
  about: (beginning: string) =>
    [...texts.keys()].find((key) => key.startsWith(beginning))?.slice(beginning.length),
  keep: (key: string, value: unknown) => void texts.set(key, value),
  drop: (key: string) => void texts.delete(key),
  forget: () => texts.clear(),
};
