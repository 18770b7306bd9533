import { newUUID } from '../../utils/newUUID';
import type { Database } from './database';
import { QuickSqliteClient } from './QuickSqliteClient';
import * as sqliteFile from './sqliteFile';

const NAME = 'chat-store';

type Method = keyof Database;
type Question = { id: string; method: Method; values: unknown[] };
type Answer = { id: string; value?: unknown; failure?: string };
/** Or that another tab has the file now */
type Word = Question | Answer | 'open';

/**
 * A browser gives the file to one tab until that ends. The others ask this one, and whatever it
 * hasn't answered the next one.
 */
class TabsDatabase implements Database {
  private readonly line = new BroadcastChannel(NAME);
  private readonly asked = new Map<
    string,
    { question: Question; take: (answer: Answer) => void }
  >();
  /** In the tab that has the file */
  private own?: QuickSqliteClient;

  constructor() {
    this.line.addEventListener('message', ({ data }: MessageEvent<Word>) => this.hear(data));
    navigator.locks?.request(NAME, async () => {
      this.own = new QuickSqliteClient(sqliteFile);
      this.line.postMessage('open');
      this.askAgain();
      await new Promise(() => {});
    });
  }

  initializeDatabase(...values: Parameters<Database['initializeDatabase']>) {
    return this.ask('initializeDatabase', values);
  }

  executeSqlBatch(...values: Parameters<Database['executeSqlBatch']>) {
    return this.ask('executeSqlBatch', values);
  }

  deleteDatabase(...values: Parameters<Database['deleteDatabase']>) {
    return this.ask('deleteDatabase', values);
  }

  private ask<Name extends Method>(method: Name, values: Parameters<Database[Name]>) {
    return new Promise<Awaited<ReturnType<Database[Name]>>>((resolve, reject) => {
      if (!navigator.locks) throw new Error('A page from an unsafe address can store nothing');
      const question = { id: newUUID(), method, values };
      const take = ({ value, failure }: Answer) =>
        failure === undefined ? resolve(value as never) : reject(new Error(failure));
      this.asked.set(question.id, { question, take });
      this.pose(question);
    });
  }

  private askAgain() {
    for (const { question } of this.asked.values()) this.pose(question);
  }

  private async pose(question: Question) {
    if (this.own) this.hear(await this.answer(question, this.own));
    else this.line.postMessage(question);
  }

  private async hear(word: Word) {
    if (word === 'open') this.askAgain();
    else if (!('method' in word)) {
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
    }
  }
}

export const chatDatabase: Database = new TabsDatabase();
