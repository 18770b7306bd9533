import { heldByTab } from '../platform/tabs/heldByTab';
import { withContents } from '../utils/files/withContents';
import { newUUID } from '../utils/newUUID';
import { attempt } from './attempt';
import { draftText } from './draftText';
import { leftBehind } from './leftBehind';

/**
 * What belongs to one form: its entries under the form's name, "note on 7", and notes about its last
 * send under longer keys, "note on 7/sent".
 */
export type Draft = {
  form: string;
  parts: Map<string, unknown>;
  author?: number;
  /** Its name in the storage, once it has been there */
  stored?: string;
};

let author: number | undefined;

/**
 * Drafts of open forms, and those that wait until their form is opened again. Where a form has
 * several, the first one is in it.
 */
let all: Draft[] = [];

/** What the storage holds of them */
const storedTexts = new WeakMap<Draft, string>();

/** What is being sent stays stored until there is an answer, also if its form has been left. */
const underWay = new Set<Draft>();

let onChange = () => {};

/** Setters of the open forms, by key */
const setters = new Map<string, (value: unknown) => void>();

const STORED = 'draft ';

const unstore = (draft: Draft) => {
  storedTexts.delete(draft);
  const { author: doctor, stored } = draft;
  if (doctor && stored) void attempt('Draft', () => leftBehind.remove(doctor, stored));
};

/** Those that were stored before the app was started anew. */
const findStored = async (doctor: number) => {
  for (const text of await leftBehind.readAll(doctor, STORED)) {
    const draft = draftText.read(text);
    if (!(await heldByTab.isElsewhere(draft.stored ?? ''))) drafts.putBack(draft);
  }
};

// Else it could be sent from both.
heldByTab.listen((taken) => {
  all = all.filter(({ stored }) => stored !== taken);
});

/**
 * What the doctor was typing in forms. If his session expires, he finds it again after signing in;
 * another doctor doesn't. Only then is it stored, and when a phone may end the app.
 */
export const drafts = {
  belongTo(userID: number) {
    if (userID === author) return;
    drafts.forget();
    author = userID;
    void attempt('Drafts', () => findStored(userID));
  },
  /**
   * Whether another doctor's session has expired here, and nothing of his is lost with the page. Only a
   * full browser keeps it in memory.
   */
  areLeftByAnother: (userID: number) => !!author && author !== userID && drafts.areStored(),
  of(key: string): Draft {
    const [form = key] = key.split('/');
    const known = all.find((draft) => draft.form === form);
    if (known) return known;
    const draft = { form, parts: new Map(), author };
    all.push(draft);
    return draft;
  },
  /** The rest of the first name that begins like this, for example the day of an unsaved entry */
  about: (beginning: string) =>
    all
      .find(({ form, parts }) => parts.size > 0 && form.startsWith(beginning))
      ?.form.slice(beginning.length),
  /** Whether there is anything that the doctor's own sign-out would delete */
  areThere: () => all.some(({ parts }) => parts.size > 0),
  /** Whether one of them has a file of this name */
  mention: (file: string) =>
    all.some(({ parts }) => JSON.stringify([...parts.values()]).includes(file)),
  keep(draft: Draft, key: string, value: unknown) {
    drafts.note(draft, key, value);
    // The same form may have been open twice, and the other one been left.
    if (!all.includes(draft)) all.unshift(draft);
  },
  note(draft: Draft, key: string, value: unknown) {
    draft.parts.set(key, value);
    onChange();
  },
  /** Calls `run` whenever there is something new to store. */
  watch(run: () => void) {
    onChange = run;
  },
  /** Without a part left, it is no longer stored, either: what is saved would come back as unsaved. */
  clear(draft: Draft, key: string) {
    draft.parts.delete(key);
    if (draft.parts.size === 0) unstore(draft);
  },
  /** Its form is open: no other browser tab has it from now on. */
  take({ stored }: Draft) {
    if (stored) heldByTab.take(stored);
  },
  drop(draft: Draft) {
    all = all.filter((other) => other !== draft);
    if (!underWay.has(draft)) unstore(draft);
  },
  /** Whoever sends it drops it then, or puts it back. */
  async whileSending<Answer>(draft: Draft, send: () => Promise<Answer>) {
    underWay.add(draft);
    return send().finally(() => underWay.delete(draft));
  },
  /**
   * The doctor may come back only after the app has ended. With `areOpen`, no other browser tab gets
   * them as long as this page is there.
   */
  async store({ areOpen = false } = {}) {
    const doctor = author;
    if (!doctor) return;
    const store = async (draft: Draft) => {
      draft.stored ??= STORED + newUUID();
      if (areOpen) heldByTab.take(draft.stored);
      else heldByTab.giveBack(draft.stored);
      const text = draftText.write(draft);
      // Its files needn't be read again each time the doctor looks at another tab.
      if (storedTexts.get(draft) === text) return;
      await leftBehind.write(doctor, draft.stored, await withContents(text));
      if (!leftBehind.isInMemory(doctor, draft.stored)) storedTexts.set(draft, text);
      // The answer to its last send may have come meanwhile.
      const isNeeded = all.includes(draft) || underWay.has(draft);
      if (!isNeeded || draft.parts.size === 0) unstore(draft);
    };
    const held = [...new Set([...all, ...underWay])];
    await Promise.all(held.filter(({ parts }) => parts.size > 0).map(store));
  },
  /** Whether the storage holds all that they do now. */
  areStored: () =>
    all.every((draft) => !draft.parts.size || storedTexts.get(draft) === draftText.write(draft)),
  /**
   * Restores a draft that couldn't be sent after the doctor had left the form. He finds it when he
   * opens the form again, or at once if it is open and empty; another doctor doesn't. What else he
   * has entered there comes first.
   */
  putBack(draft: Draft) {
    if (draft.author !== author || all.includes(draft)) return;
    const present = drafts.of(draft.form);
    if (present.parts.size > 0) return void all.push(draft);
    present.stored = draft.stored;
    for (const [key, value] of draft.parts) {
      present.parts.set(key, value);
      const set = setters.get(key);
      if (set) drafts.take(present);
      set?.(value);
    }
  },
  /** Registers an open form: `set` is called with entries that are put back. */
  listen(key: string, set: (value: unknown) => void) {
    setters.set(key, set);
    return () => {
      if (setters.get(key) === set) setters.delete(key);
    };
  },
  forget() {
    all = [];
    underWay.clear();
  },
};
