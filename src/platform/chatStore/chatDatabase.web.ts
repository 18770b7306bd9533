import { newUUID } from '../../utils/newUUID';
import type { ChatEvent } from '../chat/records';
import { bringUpToDate } from './bringUpToDate';
import type { Database, Statement, WriteOptions } from './database';
import { QuickSqliteClient } from './QuickSqliteClient';
import * as sqliteFile from './sqliteFile';

const NAME = 'chat-store';

type Method = 'initializeDatabase' | 'executeSqlBatch' | 'deleteDatabase';
type Question = { id: string; method: Method; values: unknown[] };
/** One that is held waits for the file to have the tables of this app. */
type Asked = { question: Question; take: (answer: Answer) => void; isHeld: boolean };
type Answer = { id: string; value?: unknown; failure?: string };
/** What a tab shows to its doctor */
type Shown = { userId: string; event: ChatEvent };
/** Or that another tab has the file now */
type Word = Question | Answer | Shown | 'open';

const placeOf = (id: string) => `${NAME} ${id}`;

/** The file may take seconds to open, and the tab may be loaded anew before. */
const keep = (question: Question) => {
  try {
    localStorage.setItem(placeOf(question.id), JSON.stringify(question));
  } catch {
    // There is no room: it is as safe as all the others.
  }
};

/** In the order in which they were asked */
const keptQuestions = () =>
  Object.keys(localStorage)
    .filter((place) => place.startsWith(placeOf('')))
    .sort()
    .map((place): Question => JSON.parse(localStorage.getItem(place) ?? ''));

/**
 * A browser gives the file to one tab until that ends. The others ask this one, and whatever it
 * hasn't answered the next one.
 */
class TabsDatabase implements Database {
  private readonly line = new BroadcastChannel(NAME);
  private readonly asked = new Map<string, Asked>();
  /** How many times the file is being made ready */
  private opening = 0;
  /** In the tab that has the file */
  private own?: QuickSqliteClient;
  private isInUse = false;
  private reader?: { userId: string; hear: (event: ChatEvent) => void };

  constructor() {
    this.line.addEventListener('message', ({ data }: MessageEvent<Word>) => this.hear(data));
    navigator.locks?.request(NAME, async () => {
      this.own = new QuickSqliteClient(sqliteFile);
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

  /** The tab that has the file may still run the app as it was before an update. */
  private async open(values: Parameters<Database['initializeDatabase']>) {
    this.opening += 1;
    try {
      await this.ask('initializeDatabase', values, { isFirst: true });
      const run = (batch: Statement[]) =>
        this.ask('executeSqlBatch', [values[0], batch], { isFirst: true });
      // Of two tabs that do so at once, one is late.
      if (!this.own) await bringUpToDate(run).catch(() => {});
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

  /** What tabs that have ended since have asked, in vain */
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
