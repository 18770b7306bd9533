/** What the service has never had, or has refused. In these words the index on them is used. */
export const IS_UNSENT = "extraData ->> 'status' IS NOT NULL";
export const IS_RECEIVED = "extraData ->> 'status' IS NULL";

/** One value for any number of them, as JSON */
export const IN_THESE = 'IN (SELECT value FROM json_each(?))';

/** Answers in a thread stand apart. */
export const inChannel = (messages = 'messages') =>
  `(${messages}.extraData ->> 'parent_id' IS NULL
    OR ${messages}.extraData ->> 'show_in_channel')`;

/**
 * The messages of which the service lacks something: themselves, a reaction, or that they are deleted.
 * Of what it has refused, only a text is worth the doctor's while.
 */
export const UNSENT = `SELECT messageId FROM pendingTasks
  WHERE refused IS NULL OR type = 'update-message' UNION SELECT id FROM messages WHERE ${IS_UNSENT}`;

/** Of a task: whether its message waits for files that are on this phone only */
export const HAS_FILES = `EXISTS (SELECT 1 FROM messages, json_each(attachments)
  WHERE messages.id = messageId AND value ->> '$.originalFile.copy' IS NOT NULL) AS hasFiles`;

type Table = {
  primaryKey: string[];
  /** Statements name no others, whatever a record brings along. */
  columns: string[];
  /** Fields that lie in another table, or nowhere. The rest is kept in `extraData`. */
  elsewhere?: string[];
};

const columns = (names: string) => names.trim().split(/\s+/);

/** The tables that hold records. Those that others refer to come first. */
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
