let author: number | undefined;
const texts = new Map<string, unknown>();
/**
 * Notes that belong to a form's last send, see `noteSend`. Unlike `texts`, they stay when the form
 * closes.
 */
const sends = new Map<string, unknown>();

/** Setters of the open forms, by draft key */
const forms = new Map<string, (value: unknown) => void>();

/** Notes that belong to a draft have its key and a further word: "comment 7 sent". */
const isBeside = (name: string, key: string) => name.startsWith(`${key} `);

/**
 * What the doctor was typing in forms. If his session expires, he finds it again after signing in;
 * another doctor doesn't. It is only in memory, never stored.
 */
export const drafts = {
  belongTo(userID: number) {
    if (userID !== author) drafts.forget();
    author = userID;
  },
  read: <Value>(key: string) => texts.get(key) as Value | undefined,
  /** The next word of the first key that begins like this, for example the day of an unsaved entry */
  about: (beginning: string) =>
    [...texts.keys()]
      .find((key) => key.startsWith(beginning))
      ?.slice(beginning.length)
      .split(' ')[0],
  keep: (key: string, value: unknown) => void texts.set(key, value),
  drop: (key: string) => void texts.delete(key),
  noteSend: (key: string, value: unknown) => void sends.set(key, value),
  /**
   * Keeps the notes of a draft that is being sent, for example which comment it answers, in case
   * `putBack` needs them.
   */
  noteBeside(key: string) {
    for (const name of sends.keys()) if (isBeside(name, key)) sends.delete(name);
    for (const [name, value] of texts) if (isBeside(name, key)) sends.set(name, value);
  },
  /**
   * Restores entries that couldn't be sent after the doctor had left the form. He finds them when
   * he opens it again, or at once if it is open and he hasn't typed anything else.
   */
  putBack(key: string, value: unknown) {
    if (texts.has(key)) return;
    const back = [...sends].filter(([name, note]) => note !== undefined && isBeside(name, key));
    for (const [name, entries] of [[key, value] as const, ...back]) {
      texts.set(name, entries);
      forms.get(name)?.(entries);
    }
  },
  /** Registers an open form: `take` is called with entries that are put back. */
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
