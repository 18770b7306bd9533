import { createStore } from 'zustand/vanilla';
import type { ChatClient } from '../chat/ChatClient';
import type { ChatEvent, ChatMessage } from '../chat/records';
import type { Database, WriteOptions } from './database';
import type { KeptFiles } from './KeptFiles';
import type { PendingTask } from './PendingTask';
import { StoreReads } from './StoreReads';
import { StoreWrites } from './StoreWrites';

/**
 * What the parts of the chat store share: the signed-in doctor's client and his access to the
 * database
 */
export class StoreSession {
  readonly client: ChatClient;
  readonly userId: string;
  readonly reads: StoreReads;
  readonly files: KeptFiles;
  /** Whether the doctor has signed out: nothing more is begun in his name. */
  isOver = false;
  /**
   * What he has written that is neither stored nor at the service, by message or place: it would be
   * lost with the page.
   */
  readonly unkept = createStore<{ names: string[] }>(() => ({ names: [] }));
  private readonly database: Database;

  constructor(database: Database, client: ChatClient, userId: string, files: KeptFiles) {
    this.files = files;
    this.database = database;
    this.client = client;
    this.userId = userId;
    this.reads = new StoreReads((batch) => database.executeSqlBatch(userId, batch), userId);
  }

  channelOf({ channelType, channelId }: Pick<PendingTask, 'channelType' | 'channelId'>) {
    return this.client.channel(channelType, channelId);
  }

  /** Collects writes and carries them out as one transaction. */
  async write(gather: (writes: StoreWrites) => void, options?: WriteOptions) {
    const writes = new StoreWrites();
    gather(writes);
    const { statements } = writes;
    if (statements.length > 0)
      await this.database.executeSqlBatch(this.userId, statements, options);
  }

  noteKept(name: string, isKept: boolean) {
    const { names } = this.unkept.getState();
    if (names.includes(name) !== isKept) return;
    const others = names.filter((other) => other !== name);
    this.unkept.setState({ names: isKept ? others : [...others, name] });
  }

  /**
   * Passes events from the doctor's other browser tabs to this tab's client, and calls `onNews` for
   * each.
   */
  followTabs(onNews: (event: ChatEvent) => void) {
    this.database.hearTabs?.(this.userId, (event) => {
      this.client.dispatch({ ...event, isOfOtherTab: true });
      onNews(event);
    });
  }

  /**
   * Raises an event for something that this phone has done itself, as if it came from the service.
   */
  tell(type: string, message: ChatMessage) {
    const { cid, status = 'received' } = message;
    this.show({ type, cid, message: { ...message, status } });
  }

  /** Removes a message from the screen that the service doesn't have. */
  tellGone(cid: string, id: string) {
    this.show({ type: 'message.gone', cid, message_id: id });
  }

  /**
   * Also tells the other tabs, which hear nothing from the service while there is no connection.
   */
  private show(event: ChatEvent) {
    this.client.dispatch(event);
    this.database.tellTabs?.(this.userId, event);
  }
}
