import { isTooNested } from '../../utils/isTooNested';
import { isUnsent } from '../chat/isUnsent';
import type {
  ChannelData,
  ChannelQueryResult,
  ChatAppSettings,
  ChatMember,
  ChatMessage,
  ChatReadState,
  ChatUser,
  OwnUser,
} from '../chat/records';
import type { SqlValue, Statement } from './database';
import { type PendingTask, taskKey, type WaitingTask } from './PendingTask';
import { mapDateTimeToStorable, toStorable } from './storable';
import { IN_THESE, IS_RECEIVED, type TableName, tables } from './tables';
import { DELETE_REACTIONS, INSERT_REACTIONS, type Mark, RENEW_QUOTES, upserts } from './upserts';

const names = Object.keys(tables) as TableName[];

/** Condition for a channel in which nothing waits to be sent */
const IS_SENT = `cid NOT IN (SELECT cid FROM messages
  UNION SELECT channelType || ':' || channelId FROM pendingTasks)`;

/** Refused tasks that a newer task on the same message has replaced */
const SUPERSEDED = `refused AND EXISTS (SELECT 1 FROM pendingTasks AS newer
  WHERE newer.messageId = pendingTasks.messageId AND newer.id > pendingTasks.id
    AND (newer.type NOT LIKE '%reaction' OR pendingTasks.type LIKE '%reaction'))`;

const IS_TASK = '(messageId, type, createdAt) = (?, ?, ?)';

const IS_NONE_OF = `cid || ' ' || userId NOT ${IN_THESE}`;

/**
 * Collects the statements of one transaction. All rows of a table become a single statement,
 * however many they are.
 */
export class StoreWrites {
  private readonly batch: Statement[] = [];
  /** Rows as JSON text, so that equal ones (the same person in many messages) are stored once */
  private rows = new Map<TableName, Set<string>>();
  private taken: object[] = [];
  /** Changed messages, for updating the copies inside messages that quote them */
  private changed = new Map<string, object>();
  /** The extra fields of new messages, by id */
  private marks = new Map<string, Mark>();

  /** All statements in their order */
  get statements() {
    this.close();
    return this.batch;
  }

  /**
   * Stores channels as the service has just sent them, and deletes members and messages that are
   * gone. `next` is the id of the message that follows an older page.
   */
  upsertChannels(channels: ChannelQueryResult[], isLatestMessagesSet = false, next?: string) {
    for (const { channel, members = [], read = [], messages = [] } of channels) {
      const { cid } = channel;
      this.upsertChannelData(channel);
      this.upsertMembers(cid, members);
      this.upsertReads(cid, read);
      if (isLatestMessagesSet) this.upsertMessages(messages, next);
    }
    const cids = JSON.stringify(channels.map(({ channel }) => channel.cid));
    const people = JSON.stringify(
      channels.flatMap(({ channel, members = [] }) =>
        members.map(({ user_id }) => `${channel.cid} ${user_id}`),
      ),
    );
    for (const table of ['members', 'reads'])
      this.add(`DELETE FROM ${table} WHERE cid ${IN_THESE} AND ${IS_NONE_OF}`, cids, people);
    this.add(
      `DELETE FROM messages WHERE cid ${IN_THESE} AND ${IS_RECEIVED}
        AND createdAt <= (SELECT truncatedAt FROM channels WHERE cid = messages.cid)`,
      cids,
    );
  }

  upsertChannelData(channel: ChannelData) {
    this.put('channels', channel);
  }

  upsertMembers(cid: string, members: ChatMember[]) {
    for (const member of members) {
      this.upsertUser(member.user);
      this.put('members', { ...member, cid });
    }
  }

  upsertReads(cid: string, reads: ChatReadState[]) {
    for (const read of reads) {
      this.upsertUser(read.user);
      this.put('reads', { ...read, cid, user_id: read.user.id, last_read: read.last_read ?? '' });
    }
  }

  upsertMessages(messages: ChatMessage[], next?: string) {
    const mark: Mark = { isNew: true, next: next && this.marks.has(next) ? undefined : next };
    for (const message of messages) {
      this.marks.set(message.id, mark);
      this.putMessage(message);
    }
  }

  /**
   * Updates a stored message. One that isn't stored isn't added, since messages before it might be
   * missing.
   */
  updateMessage(message: ChatMessage) {
    this.putMessage(message);
    const { quoted_message, latest_reactions, own_reactions, ...whole } = message;
    // Of its files, an answer shows the last. There may be a thousand answers.
    const quoted = { ...whole, attachments: message.attachments?.slice(-1) };
    if (!isTooNested(quoted)) this.changed.set(message.id, quoted);
  }

  /** Unsent messages stay. */
  deleteChannel(cid: string) {
    this.add('DELETE FROM members WHERE cid = ?', cid);
    this.add(`DELETE FROM messages WHERE cid = ? AND ${IS_RECEIVED}`, cid);
    this.add(`DELETE FROM channels WHERE cid = ? AND ${IS_SENT}`, cid);
  }

  deleteMember(cid: string, { user_id }: ChatMember) {
    for (const table of ['members', 'reads'])
      this.add(`DELETE FROM ${table} WHERE cid = ? AND userId = ?`, cid, user_id);
  }

  deleteMessage(id: string) {
    this.add('DELETE FROM messages WHERE id = ?', id);
  }

  deleteMessagesForChannel(cid: string) {
    this.add(`DELETE FROM messages WHERE cid = ? AND ${IS_RECEIVED}`, cid);
    this.add('UPDATE reads SET unreadMessages = 0 WHERE cid = ?', cid);
  }

  /** An empty draft is deleted. */
  putDraft(cid: string, threadId: string, content: string) {
    if (content) this.add('INSERT OR REPLACE INTO drafts VALUES (?, ?, ?)', cid, threadId, content);
    else this.add('DELETE FROM drafts WHERE cid = ? AND threadId = ?', cid, threadId);
  }

  upsertAppSettings(userId: string, appSettings: ChatAppSettings) {
    this.add(
      'UPDATE userSyncStatus SET appSettings = ? WHERE userId = ?',
      JSON.stringify(appSettings),
      userId,
    );
  }

  /** The user's private data, which isn't part of his public record */
  putMe({ id, mutes, channel_mutes, total_unread_count }: OwnUser) {
    const me = JSON.stringify({ mutes, channel_mutes, total_unread_count });
    this.add('UPDATE userSyncStatus SET me = ? WHERE userId = ?', me, id);
  }

  /** Notes that from now on messages may be missing after the newest stored one. */
  loseLine(userId: string) {
    this.add(
      `UPDATE userSyncStatus SET completeUntil = coalesce(completeUntil, (
          SELECT max((SELECT createdAt FROM messages WHERE cid = channels.cid AND ${IS_RECEIVED}
            ORDER BY createdAt DESC LIMIT 1)) FROM channels))
        WHERE userId = ?`,
      userId,
    );
  }

  /** Notes that everything up to this time has been synchronised. */
  upsertUserSyncStatus(userId: string, lastSyncedAt: Date) {
    this.add(
      'UPDATE userSyncStatus SET lastSyncedAt = ?, completeUntil = NULL WHERE userId = ?',
      lastSyncedAt.toString(),
      userId,
    );
  }

  /** Adds a task only once, even if the same batch is written again because its answer was lost. */
  addPendingTask({ channelId, channelType, messageId, payload, type }: PendingTask, now: Date) {
    this.add(
      "INSERT OR IGNORE INTO channels (cid, id, type, extraData) VALUES (?, ?, ?, '{}')",
      `${channelType}:${channelId}`,
      channelId,
      channelType,
    );
    const task = [messageId, type, now.toISOString()];
    this.add(
      `INSERT INTO pendingTasks (channelId, channelType, payload, messageId, type, createdAt)
        SELECT ?, ?, ?, ?, ?, ?
        WHERE (?, ?, ?) NOT IN (SELECT messageId, type, createdAt FROM pendingTasks)`,
      channelId,
      channelType,
      JSON.stringify(payload),
      ...task,
      ...task,
    );
    this.add(`DELETE FROM pendingTasks WHERE ${SUPERSEDED}`);
  }

  /** Keeps a refused task, which isn't tried again, until the doctor has dealt with it. */
  refusePendingTask(task: WaitingTask) {
    this.add(`UPDATE pendingTasks SET refused = TRUE WHERE ${IS_TASK}`, ...taskKey(task));
    this.add(`DELETE FROM pendingTasks WHERE ${SUPERSEDED}`);
  }

  dropRefusedTasks(messageId: string) {
    this.add('DELETE FROM pendingTasks WHERE refused AND messageId = ?', messageId);
  }

  deletePendingTask(task: WaitingTask) {
    this.add(`DELETE FROM pendingTasks WHERE ${IS_TASK}`, ...taskKey(task));
  }

  dropPendingTasks(messageId: string) {
    this.add('DELETE FROM pendingTasks WHERE messageId = ?', messageId);
  }

  /** Deletes everything but unsent messages and drafts. */
  resetDB() {
    for (const table of ['members', 'reads', 'users']) this.add(`DELETE FROM ${table}`);
    this.add(`DELETE FROM messages WHERE ${IS_RECEIVED}`);
    this.add(`DELETE FROM channels WHERE ${IS_SENT}`);
    this.add("UPDATE channels SET extraData = '{}'");
    this.add('UPDATE userSyncStatus SET appSettings = NULL, lastSyncedAt = NULL, me = NULL');
  }

  private upsertUser(user?: ChatUser) {
    if (user) this.put('users', user);
  }

  private putMessage(message: ChatMessage) {
    const { id, cid, user, status, latest_reactions = [] } = message;
    const updatedAt = mapDateTimeToStorable(message.updated_at);
    const fields = {
      ...message,
      user_id: user?.id,
      updated_at: updatedAt,
      status: isUnsent(message) ? status : undefined,
    };
    for (const person of [user, ...latest_reactions.map((reaction) => reaction.user)])
      this.upsertUser(person);
    this.put('messages', fields, this.marks.get(id));
    const reactions = latest_reactions.map((reaction) => toStorable('reactions', reaction));
    this.taken.push({ id, cid, updatedAt, reactions });
  }

  private put(name: TableName, record: object, mark?: Mark) {
    const rows = this.rows.get(name) ?? new Set();
    const row = JSON.stringify({ ...toStorable(name, record), ...mark });
    // Put it at the end again: if two rows have the same key, the last one wins.
    rows.delete(row);
    rows.add(row);
    this.rows.set(name, rows);
  }

  /** Rows collected so far are written before this statement. */
  private add(sql: string, ...values: SqlValue[]) {
    this.close();
    this.batch.push([sql, ...values]);
  }

  private close() {
    for (const name of names) {
      const rows = this.rows.get(name);
      if (rows) this.batch.push([upserts[name], `[${[...rows]}]`]);
    }
    if (this.taken.length > 0) {
      const taken = JSON.stringify(this.taken);
      this.batch.push([DELETE_REACTIONS, taken], [INSERT_REACTIONS, taken]);
    }
    if (this.changed.size > 0)
      this.batch.push([RENEW_QUOTES, JSON.stringify([...this.changed.values()])]);
    this.rows = new Map();
    this.taken = [];
    this.changed = new Map();
    this.marks = new Map();
  }
}
