import type { ChatClient } from '../chat/ChatClient';
import type { ChatEvent, ChatMessage } from '../chat/records';
import type { Database, WriteOptions } from './database';
import type { KeptFiles } from './KeptFiles';
import { StoreReads } from './StoreReads';
import { StoreWrites } from './StoreWrites';

/** One doctor's part of the phone's store, and his line to the service */
export class StoreSession {
  readonly client: ChatClient;
  readonly userId: string;
  readonly reads: StoreReads;
  readonly files: KeptFiles;
  private readonly database: Database;

  constructor(database: Database, client: ChatClient, userId: string, files: KeptFiles) {
    this.files = files;
    this.database = database;
    this.client = client;
    this.userId = userId;
    this.reads = new StoreReads((batch) => database.executeSqlBatch(userId, batch), userId);
  }

  /** Written together or not at all */
  async write(gather: (writes: StoreWrites) => void, options?: WriteOptions) {
    const writes = new StoreWrites();
    gather(writes);
    const { statements } = writes;
    if (statements.length > 0)
      await this.database.executeSqlBatch(this.userId, statements, options);
  }

  /** Shows what the doctor's other tabs show, and tells of it. */
  followTabs(onNews: () => void) {
    this.database.hearTabs?.(this.userId, (event) => {
      this.client.dispatch({ ...event, isOfOtherTab: true });
      onNews();
    });
  }

  /** Shows what this phone has done or found out by itself, as if the service had told it. */
  tell(type: string, message: ChatMessage) {
    const { cid, status = 'received' } = message;
    this.show({ type, cid, message: { ...message, status } });
  }

  /** Lets a message disappear that the service has never had or has no more. */
  tellGone(cid: string, id: string) {
    this.show({ type: 'message.gone', cid, message_id: id });
  }

  /** In all tabs: without a connection nobody else tells them. */
  private show(event: ChatEvent) {
    this.client.dispatch(event);
    this.database.tellTabs?.(this.userId, event);
  }
}
