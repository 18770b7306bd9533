import { newUUID } from '../../utils/newUUID';
import type { ChatEvent } from '../chat/records';
import { bringUpToDate } from './bringUpToDate';
import type { Database, Statement, WriteOptions } from './database';
import { QuickSqliteClient } from './QuickSqliteClient';
import * as sqliteFile from './sqliteFile';

const NAME = 'chat-store';

type Method = 'initializeDatabase' | 'executeSqlBatch' | 'deleteDatabase';
type Question = { id: string; method: Method; values: unknown[] };
/** `isHeld`: not sent yet, because the file is still being updated to this version's tables. */
type Asked = { question: Question; take: (answer: Answer) => void; isHeld: boolean };
type Answer = { id: string; value?: unknown; failure?: string };
/** An event that one tab passes on to the others */
type Shown = { userId: string; event: ChatEvent };
/** 'open': another tab now owns the file. */
type Word = Question | Answer | Shown | 'open';

const placeOf = (id: string) => `${NAME} ${id}`;

/**
 * Opening the file can take seconds, and the tab may be reloaded before. So important questions are
 * also kept in `localStorage`.
 */
const keep = (question: Question) => {
  try {
    localStorage.setItem(placeOf(question.id), JSON.stringify(question));
  } catch {
    // The storage is full: this one is then no safer than the others.
  }
};

/** An unreadable one is dropped: it would be in the way at each start. */
const keptQuestion = (place: string): Question[] => {
  try {
    const question: Question = JSON.parse(localStorage.getItem(place) ?? '');
    return question.id ? [question] : [];
  } catch {
    localStorage.removeItem(place);
    return [];
  }
};

/** Sorted by the time at which they were asked */
const keptQuestions = () =>
  Object.keys(localStorage)
    .filter((place) => place.startsWith(placeOf('')))
    .sort()
    .flatMap(keptQuestion);

/**
 * In milliseconds. In a private window, Chromium loses all files that no page has asked for in ten minutes,
 * and what the doctor hasn't sent with them.
 */
const ASK_FOR_FILES = 240_000;

/** All files of `expo-sqlite` lie in one folder. */
const isGone = async () => {
  const root = await navigator.storage.getDirectory();
  return root.getDirectoryHandle('expo-sqlite').then(
    () => false,
    ({ name }) => name === 'NotFoundError',
  );
};

/**
 * Short of space, a browser deletes what sites have stored, keys and unsent messages included, unless it
 * has promised not to. Most decide by themselves; Firefox would put a question before the doctor.
 */
const askToKeepAll = async () => {
  if (!navigator.userAgent.includes('Firefox/')) await navigator.storage.persist();
};

/**
 * Only one tab of a browser can open the SQLite file. It holds a lock until it is closed, and
 * answers the questions of the other tabs. What it hasn't answered, they ask the next owner.
 */
class TabsDatabase implements Database {
  private readonly line = new BroadcastChannel(NAME);
  private readonly asked = new Map<string, Asked>();
  /** The number of `open` calls under way */
  private opening = 0;
  /** Set only in the tab that owns the file */
  private own?: QuickSqliteClient;
  private isInUse = false;
  private reader?: { userId: string; hear: (event: ChatEvent) => void };

  constructor() {
    this.line.addEventListener('message', ({ data }: MessageEvent<Word>) => this.hear(data));
    navigator.locks?.request(NAME, async () => {
      this.own = new QuickSqliteClient({ ...sqliteFile, isGone });
      setInterval(() => void isGone().catch(() => {}), ASK_FOR_FILES);
      this.line.postMessage('open');
      this.askAgain();
      this.askHeld();
      if (this.isInUse) this.askKept();
      await new Promise(() => {});
    });
  }

  initializeDatabase(...values: Parameters<Database['initializeDatabase']>) {
    const isOpen = this.open(values);
    this.isInUse = true;
    this.askKept();
    askToKeepAll().catch(() => {});
    return isOpen;
  }

  executeSqlBatch(...values: Parameters<Database['executeSqlBatch']>) {
    return this.ask('executeSqlBatch', values, values[2]);
  }

  deleteDatabase(...values: Parameters<Database['deleteDatabase']>) {
    return this.ask('deleteDatabase', values);
  }

  tellTabs(userId: string, event: ChatEvent) {
    this.line.postMessage({ userId, event });
  }

  hearTabs(userId: string, hear: (event: ChatEvent) => void) {
    this.reader = { userId, hear };
  }

  /**
   * The owner may still run an older version of the app, so we update the tables ourselves through
   * it.
   */
  private async open(values: Parameters<Database['initializeDatabase']>) {
    this.opening += 1;
    try {
      const hasLost = await this.ask('initializeDatabase', values, { isFirst: true });
      const run = (batch: Statement[]) =>
        this.ask('executeSqlBatch', [values[0], batch], { isFirst: true });
      // If two tabs do this at the same time, the second one fails, which is fine.
      if (!this.own) await bringUpToDate(run).catch(() => {});
      return hasLost;
    } finally {
      this.opening -= 1;
      if (this.opening === 0) this.askHeld();
    }
  }

  private ask<Name extends Method>(
    method: Name,
    values: Parameters<Database[Name]>,
    { lasts, isFirst }: Partial<WriteOptions> & { isFirst?: true } = {},
  ) {
    return new Promise<Awaited<ReturnType<Database[Name]>>>((resolve, reject) => {
      if (!navigator.locks) throw new Error('A page from an unsafe address can store nothing');
      const question = { id: `${Date.now()} ${newUUID()}`, method, values };
      const take = ({ value, failure }: Answer) =>
        failure === undefined ? resolve(value as never) : reject(new Error(failure));
      if (lasts) keep(question);
      this.pose(question, take, isFirst);
    });
  }

  private pose(question: Question, take: Asked['take'], isFirst = false) {
    const isHeld = !isFirst && !this.own && this.opening > 0;
    this.asked.set(question.id, { question, take, isHeld });
    if (!isHeld) this.send(question);
  }

  private askAgain() {
    for (const { question, isHeld } of this.asked.values()) if (!isHeld) this.send(question);
  }

  private askHeld() {
    for (const one of this.asked.values()) {
      if (!one.isHeld) continue;
      one.isHeld = false;
      this.send(one.question);
    }
  }

  /** Asks again what closed tabs have asked and got no answer to. */
  private askKept() {
    for (const question of keptQuestions())
      if (!this.asked.has(question.id)) this.pose(question, () => {});
  }

  private async send(question: Question) {
    if (this.own) this.hear(await this.answer(question, this.own));
    else this.line.postMessage(question);
  }

  private async hear(word: Word) {
    if (word === 'open') this.askAgain();
    else if ('event' in word) {
      if (word.userId === this.reader?.userId) this.reader.hear(word.event);
    } else if (!('method' in word)) {
      this.asked.get(word.id)?.take(word);
      this.asked.delete(word.id);
    } else if (this.own) this.line.postMessage(await this.answer(word, this.own));
  }

  private async answer({ id, method, values }: Question, own: QuickSqliteClient): Promise<Answer> {
    try {
      const run = own[method] as (...values: unknown[]) => Promise<unknown>;
      return { id, value: await run.apply(own, values) };
    } catch (failure) {
      return { id, failure: (failure as Error).message };
    } finally {
      localStorage.removeItem(placeOf(id));
    }
  }
}

export const chatDatabase: Database = new TabsDatabase();
