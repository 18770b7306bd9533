import type {
  ChannelData,
  ChannelQueryResult,
  ChatAppSettings,
  ChatMember,
  ChatMessage,
  ChatReaction,
  ChatReadState,
  ChatUser,
  OwnUser,
  Time,
} from '../chat/records';
import type { Row, Statement } from './database';
import { groupBy } from './groupBy';
import type { WaitingTask } from './PendingTask';
import { fromStorable, mapDateTimeToStorable } from './storable';
import {
  HAS_FILES,
  IN_THESE,
  IS_RECEIVED,
  IS_UNSENT,
  inChannel,
  type TableName,
  tables,
  UNSENT,
} from './tables';

type Run = (batch: Statement[]) => Promise<Row[][]>;
/** With `before`, the newest messages before that time; otherwise those from `from` on */
type Paging = { limit: number; before?: Time; from?: Time };

/** Users have a table of their own, so that a changed name shows everywhere. */
const WITH_USER = `(SELECT json_object(${tables.users.columns.map((column) => `'${column}', ${column}`)})
  FROM users WHERE users.id = found.userId) AS user`;

/**
 * For the doctor's own row: how many messages have come from others since he last read, or since
 * the service last counted the unread ones
 */
const ARRIVED = `CASE userId WHEN ? THEN (
    SELECT count(*) FROM messages JOIN channels USING (cid)
    WHERE cid = found.cid AND messages.userId <> found.userId AND messages.type <> 'system'
      AND ${inChannel()}
      AND messages.createdAt > max(found.lastRead, coalesce(channels.lastMessageAt, ''))
  ) ELSE 0 END AS arrived`;

const WAITS = 'refused IS NULL';

const selectTasks = (condition: string, channelId?: string): Statement => [
  `SELECT *, ${HAS_FILES} FROM pendingTasks
    WHERE ${condition} AND channelId = coalesce(?, channelId) ORDER BY createdAt, id`,
  channelId ?? null,
];

const taskOf = (row: Row) =>
  ({ ...row, payload: JSON.parse(row.payload as string) }) as WaitingTask;

/** The stored "online" is out of date. */
const userOf = ({ user, userId }: Row): ChatUser => ({
  id: String(userId),
  ...(user ? fromStorable<ChatUser>('users', JSON.parse(user as string)) : {}),
  online: false,
});

const withUser = <Stored>(name: TableName, row: Row) => ({
  ...fromStorable<Stored>(name, row),
  user: userOf(row),
});

/** Later than any date */
const END = '9999';

const asDate = (time: unknown) => (time ? new Date(time as string) : undefined);

const channelOf = ({ cid }: { cid?: unknown }) => cid;

const readOf = (row: Row) => {
  const read = withUser<ChatReadState>('reads', row);
  return { ...read, unread_messages: read.unread_messages + Number(row.arrived) };
};

/** Reads the stored chats, in the same form as the service's answers */
export class StoreReads {
  private readonly run: Run;
  private readonly userId: string;

  constructor(run: Run, userId: string) {
    this.run = run;
    this.userId = userId;
  }

  /** In the order of the ids, each with its newest messages. */
  async getChannels(channelIds: string[], limit: number): Promise<ChannelQueryResult[]> {
    // Each chat that opens asks for those with unsent messages: mostly there are none.
    if (channelIds.length === 0) return [];
    const cids = JSON.stringify(channelIds);
    const [channels = [], members = [], reads = [], newest = []] = await this.run([
      [`SELECT * FROM channels WHERE cid ${IN_THESE}`, cids],
      [`SELECT *, ${WITH_USER} FROM members AS found WHERE cid ${IN_THESE}`, cids],
      [
        `SELECT *, ${WITH_USER}, ${ARRIVED} FROM reads AS found WHERE cid ${IN_THESE}`,
        this.userId,
        cids,
      ],
      [
        `SELECT found.*, ${WITH_USER} FROM json_each(?) AS channel JOIN messages AS found
          ON found.rowid IN (SELECT rowid FROM messages WHERE cid = channel.value AND ${inChannel()}
              AND ${IS_RECEIVED}
            ORDER BY createdAt DESC LIMIT ?)
          ORDER BY found.createdAt`,
        cids,
        limit,
      ],
    ]);
    const rowsOf = groupBy(channels, channelOf);
    const membersOf = groupBy(members, channelOf);
    const readsOf = groupBy(reads, channelOf);
    const messagesOf = groupBy(await this.withReactions(newest), channelOf);
    return channelIds.flatMap((cid) =>
      rowsOf(cid).map((row) => {
        const channel = fromStorable<ChannelData>('channels', row);
        const messages = messagesOf(cid);
        const last_message_at = messages.at(-1)?.created_at ?? channel.last_message_at;
        const members = membersOf(cid).map((member) => withUser<ChatMember>('members', member));
        const member_count = members.length || channel.member_count;
        return {
          channel: { ...channel, last_message_at, member_count },
          members,
          read: readsOf(cid).map(readOf),
          messages,
        };
      }),
    );
  }

  /** Oldest first */
  getMessages(cid: string, paging: Paging) {
    return this.getPage(`cid = ? AND ${inChannel('found')}`, [cid], paging);
  }

  /** The newest answers to a message, oldest first */
  getReplies(cid: string, parentId: string, limit: number) {
    // The plus keeps SQLite from going through the whole channel.
    const place = "extraData ->> 'parent_id' = ? AND +cid = ?";
    return this.getPage(place, [parentId, cid], { limit });
  }

  async getDraft(cid: string, threadId: string) {
    const sql = 'SELECT content FROM drafts WHERE cid = ? AND threadId = ?';
    const [[row] = []] = await this.run([[sql, cid, threadId]]);
    return row?.content as string | undefined;
  }

  async countUnsent() {
    const [[row] = []] = await this.run([[`SELECT count(*) AS count FROM (${UNSENT})`]]);
    return Number(row?.count ?? 0);
  }

  /** Unsent messages of one channel or all, including threads. Other methods leave them out. */
  async getUnsentMessages(cid?: string) {
    const [rows = []] = await this.run([
      [
        `SELECT *, ${WITH_USER} FROM messages AS found WHERE ${IS_UNSENT} AND cid = coalesce(?, cid)
          ORDER BY createdAt`,
        cid ?? null,
      ],
    ]);
    return this.withReactions(rows);
  }

  async getMessage(id: string): Promise<ChatMessage | undefined> {
    const sql = `SELECT *, ${WITH_USER} FROM messages AS found WHERE id = ?`;
    const [rows = []] = await this.run([[sql, id]]);
    return (await this.withReactions(rows))[0];
  }

  /** Those that the doctor takes part in, the latest first, each with its newest message. */
  async getOwnChannels() {
    const [rows = []] = await this.run([
      [
        `SELECT cid, (SELECT createdAt FROM messages
            WHERE cid = channels.cid AND type <> 'system'
            ORDER BY createdAt DESC LIMIT 1) AS saidAt
          FROM channels JOIN members USING (cid) WHERE userId = ? AND NOT coalesce(hidden, FALSE)
          ORDER BY max(coalesce(saidAt, ''), coalesce(lastMessageAt, ''), coalesce(channels.createdAt, '')) DESC`,
        this.userId,
      ],
    ]);
    return this.getChannels(
      rows.map(({ cid }) => cid as string),
      1,
    );
  }

  async getAllChannelIds() {
    const [rows = []] = await this.run([['SELECT cid FROM channels']]);
    return rows.map(({ cid }) => cid as string);
  }

  async getAppSettings(): Promise<ChatAppSettings | null> {
    const { appSettings } = await this.getSyncStatus();
    return appSettings ? JSON.parse(appSettings as string) : null;
  }

  /** What the service last told the doctor of himself */
  async getMe(): Promise<Partial<OwnUser> | undefined> {
    const { me } = await this.getSyncStatus();
    return me ? JSON.parse(me as string) : undefined;
  }

  async getLastSyncedAt() {
    return asDate((await this.getSyncStatus()).lastSyncedAt);
  }

  /** The time up to which the stored messages are complete; nothing when they all are. */
  async getCompleteUntil() {
    return asDate((await this.getSyncStatus()).completeUntil);
  }

  /** In the order in which the doctor did it */
  getPendingTasks(channelId?: string) {
    return this.getTasks(WAITS, channelId);
  }

  /** The same, and the number of the file: when the browser has emptied it, there is another one. */
  async getQueue(channelId?: string) {
    const [rows = [], [file] = []] = await this.run([
      selectTasks(WAITS, channelId),
      ['PRAGMA application_id'],
    ]);
    return { tasks: rows.map(taskOf), file: Number(file?.application_id) };
  }

  /** Refused tasks that the doctor hasn't dealt with yet */
  getRefusedTasks(channelId?: string) {
    return this.getTasks('refused', channelId);
  }

  private async getTasks(condition: string, channelId?: string) {
    const [rows = []] = await this.run([selectTasks(condition, channelId)]);
    return rows.map(taskOf);
  }

  private async getPage(place: string, ids: string[], { limit, before = END, from }: Paging) {
    const [bound, order] = from ? ['>=', 'ASC'] : ['<', 'DESC'];
    const [rows = []] = await this.run([
      [
        `SELECT *, ${WITH_USER} FROM messages AS found WHERE ${place} AND ${IS_RECEIVED}
          AND createdAt ${bound} ? ORDER BY createdAt ${order} LIMIT ?`,
        ...ids,
        mapDateTimeToStorable(from ?? before),
        limit,
      ],
    ]);
    return this.withReactions(from ? rows : rows.reverse());
  }

  private async getSyncStatus(): Promise<Row> {
    const sql = 'SELECT * FROM userSyncStatus WHERE userId = ?';
    const [[row] = []] = await this.run([[sql, this.userId]]);
    return row ?? {};
  }

  private async withReactions(rows: Row[]) {
    if (rows.length === 0) return [];
    const ids = JSON.stringify(rows.map(({ id }) => id));
    const [found = []] = await this.run([
      [
        `SELECT *, ${WITH_USER} FROM reactions AS found WHERE messageId ${IN_THESE}
          ORDER BY createdAt`,
        ids,
      ],
    ]);
    const reactionsOf = groupBy(
      found.map((row) => withUser<ChatReaction>('reactions', row)),
      ({ message_id }) => message_id,
    );
    return rows.map((row) => {
      // The service's own announcements are by nobody.
      const read = row.userId ? withUser<ChatMessage> : fromStorable<ChatMessage>;
      const message = read('messages', row);
      const latest_reactions = reactionsOf(message.id);
      const own_reactions = latest_reactions.filter(({ user_id }) => user_id === this.userId);
      return { ...message, latest_reactions, own_reactions };
    });
  }
}
