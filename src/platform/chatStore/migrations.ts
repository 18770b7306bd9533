/**
 * What each version has added, by its number. A file of an older app than these is begun anew; a step
 * that has been shipped is never changed. An older app may go on in another tab with the new tables.
 */
export const migrations: Record<number, string> = {
  9: `
    CREATE TABLE channels (
      cid TEXT PRIMARY KEY, id TEXT, type TEXT, extraData TEXT,
      autoTranslationEnabled BOOLEAN, autoTranslationLanguage TEXT, config TEXT, cooldown BOOLEAN,
      createdAt TEXT, createdById TEXT, deletedAt TEXT, disabled BOOLEAN DEFAULT FALSE,
      frozen BOOLEAN, hidden BOOLEAN, invites TEXT, lastMessageAt TEXT, memberCount INTEGER,
      muted BOOLEAN DEFAULT FALSE, ownCapabilities TEXT, team TEXT, truncatedAt TEXT,
      truncatedBy TEXT, truncatedById TEXT, updatedAt TEXT
    );

    CREATE TABLE members (
      cid TEXT NOT NULL REFERENCES channels (cid) ON DELETE CASCADE, userId TEXT,
      banned BOOLEAN DEFAULT FALSE, channelRole TEXT, createdAt TEXT, inviteAcceptedAt TEXT,
      invited BOOLEAN, inviteRejectedAt TEXT, isModerator BOOLEAN, role TEXT,
      shadowBanned BOOLEAN DEFAULT FALSE, updatedAt TEXT,
      PRIMARY KEY (cid, userId)
    );

    CREATE TABLE messages (
      id TEXT PRIMARY KEY, cid TEXT NOT NULL REFERENCES channels (cid) ON DELETE CASCADE,
      userId TEXT, type TEXT, text TEXT DEFAULT '', attachments TEXT, reactionCounts TEXT,
      createdAt TEXT, updatedAt TEXT, deletedAt TEXT, extraData TEXT
    );
    CREATE INDEX index_messages ON messages (cid, createdAt);
    CREATE INDEX index_unsent ON messages (cid, createdAt)
      WHERE extraData ->> 'status' IS NOT NULL;
    CREATE INDEX index_replies ON messages (extraData ->> 'parent_id', createdAt)
      WHERE extraData ->> 'parent_id' IS NOT NULL;
    CREATE INDEX index_quotes ON messages (extraData ->> 'quoted_message_id')
      WHERE extraData ->> 'quoted_message_id' IS NOT NULL;

    CREATE TABLE drafts (cid TEXT, threadId TEXT, content TEXT, PRIMARY KEY (cid, threadId));

    CREATE TABLE pendingTasks (
      id INTEGER PRIMARY KEY AUTOINCREMENT, channelId TEXT, channelType TEXT, createdAt TEXT,
      messageId TEXT, payload TEXT, type TEXT, refused BOOLEAN
    );

    CREATE TABLE reactions (
      messageId TEXT REFERENCES messages (id) ON DELETE CASCADE, userId TEXT, type TEXT,
      createdAt TEXT, updatedAt TEXT, score INTEGER DEFAULT 0, extraData TEXT,
      PRIMARY KEY (messageId, userId, type)
    );

    CREATE TABLE reads (
      userId TEXT, cid TEXT NOT NULL, lastRead TEXT NOT NULL, unreadMessages INTEGER DEFAULT 0,
      PRIMARY KEY (userId, cid)
    );
    CREATE INDEX index_reads_cid ON reads (cid, userId);

    CREATE TABLE users (
      id TEXT PRIMARY KEY, banned BOOLEAN DEFAULT FALSE, createdAt TEXT, extraData TEXT,
      lastActive TEXT, online INTEGER, role TEXT, updatedAt TEXT
    );

    CREATE TABLE userSyncStatus (
      userId TEXT PRIMARY KEY, appSettings TEXT, lastSyncedAt TEXT, me TEXT, completeUntil TEXT
    )`,
};
