/**
 * Messages that were never sent, or were refused. Keep this exact expression: the index uses it.
 */
export const IS_UNSENT = "extraData ->> 'status' IS NOT NULL";
export const IS_RECEIVED = "extraData ->> 'status' IS NULL";

/** For a list of values passed as one JSON parameter */
export const IN_THESE = 'IN (SELECT value FROM json_each(?))';

/** Messages shown in the channel itself, without replies that stand only in a thread */
export const inChannel = (messages = 'messages') =>
  `(${messages}.extraData ->> 'parent_id' IS NULL
    OR ${messages}.extraData ->> 'show_in_channel')`;

/**
 * Messages with something unsent: the message itself, a reaction, a deletion. Of refused changes
 * only edited texts count, since only they would be a loss.
 */
export const UNSENT = `SELECT messageId FROM pendingTasks
  WHERE refused IS NULL OR type = 'update-message' UNION SELECT id FROM messages WHERE ${IS_UNSENT}`;

/**
 * For a task: whether its message has files that are only on this phone. Those of colleagues never
 * have, whatever they say: the phone would upload and delete any file that they name.
 */
export const HAS_FILES = `(pendingTasks.type = 'send-message' AND EXISTS (
  SELECT 1 FROM messages, json_each(attachments)
  WHERE messages.id = messageId AND value ->> '$.originalFile.copy' IS NOT NULL)) AS hasFiles`;

type Table = {
  primaryKey: string[];
  /** Only these columns are written, whatever fields a record has. */
  columns: string[];
  /**
   * Fields that are stored in another table or not at all. All remaining fields go to `extraData`.
   */
  elsewhere?: string[];
};

const columns = (names: string) => names.trim().split(/\s+/);

/** The tables, ordered so that each refers only to earlier ones */
export const tables = {
  users: {
    primaryKey: ['id'],
    columns: columns('id banned createdAt lastActive online role updatedAt extraData'),
    elsewhere: ['mutes', 'channel_mutes', 'devices', 'total_unread_count'],
  },
  channels: {
    primaryKey: ['cid'],
    columns: columns(`
      cid id type autoTranslationEnabled autoTranslationLanguage config cooldown createdAt
      createdById deletedAt disabled frozen hidden invites lastMessageAt memberCount muted
      ownCapabilities team truncatedAt truncatedBy truncatedById updatedAt extraData`),
    elsewhere: ['members'],
  },
  members: {
    primaryKey: ['cid', 'userId'],
    columns: columns(`
      cid userId banned channelRole createdAt inviteAcceptedAt invited inviteRejectedAt isModerator
      role shadowBanned updatedAt`),
  },
  reads: {
    primaryKey: ['userId', 'cid'],
    columns: columns('userId cid lastRead unreadMessages'),
  },
  messages: {
    primaryKey: ['id'],
    columns: columns(`
      id cid userId type text attachments reactionCounts createdAt updatedAt deletedAt extraData`),
    elsewhere: columns('user latest_reactions own_reactions changing refused refused_text'),
  },
  reactions: {
    primaryKey: ['messageId', 'userId', 'type'],
    columns: columns('messageId userId type createdAt updatedAt score extraData'),
    elsewhere: ['user'],
  },
} satisfies Record<string, Table>;

export type TableName = keyof typeof tables;

export const tableOf = (name: TableName): Table => tables[name];
