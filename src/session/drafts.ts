let author: number | undefined;
const texts = new Map<string, unknown>();
/** What forms know of their sends, also those that were left before the answer */
const sends = new Map<string, unknown>();

/** The forms that are open, by their drafts */
const forms = new Map<string, (value: unknown) => void>();

/** What belongs to a draft beside its entries is named after it. */
const isBeside = (name: string, key: string) => name.startsWith(`${key} `);

/**
 * What a doctor was writing when his session ended. He finds it again after the next sign-in;
 * nobody else does, and it lies nowhere but in memory.
 */
export const drafts = {
  belongTo(userID: number) {
    if (userID !== author) drafts.forget();
    author = userID;
  },
  read: <Value>(key: string) => texts.get(key) as Value | undefined,
  /** What the key of a kept text says after this beginning */
  about: (beginning: string) =>
    [...texts.keys()].find((key) => key.startsWith(beginning))?.slice(beginning.length),
  keep: (key: string, value: unknown) => void texts.set(key, value),
  drop: (key: string) => void texts.delete(key),
  noteSend: (key: string, value: unknown) => void sends.set(key, value),
  /** What stands beside the entries that are sent now, whom they answer for one */
  noteBeside(key: string) {
    for (const name of sends.keys()) if (isBeside(name, key)) sends.delete(name);
    for (const [name, value] of texts) if (isBeside(name, key)) sends.set(name, value);
  },
  /**
   * Entries that couldn't be sent, with what stood beside them: for when the form is next opened, or
   * for the one that is open again already, as long as nothing else is written there.
   */
  putBack(key: string, value: unknown) {
    if (texts.has(key)) return;
    const back = [...sends].filter(([name, note]) => note !== undefined && isBeside(name, key));
    for (const [name, entries] of [[key, value] as const, ...back]) {
      texts.set(name, entries);
      forms.get(name)?.(entries);
    }
  },
  /** `take` gets what is put back while the form is open. */
  open(key: string, take: (value: unknown) => void) {
    forms.set(key, take);
    return () => {
      if (forms.get(key) === take) forms.delete(key);
    };
  },
  forget() {
    texts.clear();
    sends.clear();
  },
};
