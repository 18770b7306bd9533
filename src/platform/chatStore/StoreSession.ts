import type { ChatClient } from '../chat/ChatClient';
import type { ChatMessage } from '../chat/records';
import type { Database, Statement } from './database';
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
    this.reads = new StoreReads((batch) => this.run(batch), userId);
  }

  /** Written together or not at all */
  async write(gather: (writes: StoreWrites) => void) {
    const writes = new StoreWrites();
    gather(writes);
    if (writes.statements.length > 0) await this.run(writes.statements);
  }

  /** Shows what this phone has done or found out by itself, as if the service had told it. */
  tell(type: string, message: ChatMessage) {
    const { cid, status = 'received' } = message;
    this.client.dispatch({ type, cid, message: { ...message, status } });
  }

  /** Lets a message disappear that the service has never had or has no more. */
  tellGone(cid: string, id: string) {
    this.client.activeChannels[cid]?.state.removeMessage({ id });
    this.client.dispatch({ type: 'message.deleted', cid });
  }

  private run(batch: Statement[]) {
    return this.database.executeSqlBatch(this.userId, batch);
  }
}
