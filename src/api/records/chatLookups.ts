import type { Id } from './values';

/** How an older conversation was moved to an encrypted channel, or why it wasn't. */
export type ChannelMigrationResult = {
  /** 200032: the channel would have too few members. */
  code?: number;
  migrate_channel_get_streams?: { created_by?: Id; cid?: string; channel_id?: string };
  user_migrated?: { id: Id }[];
  /** Accounts that have been away for too long */
  user_not_migrate?: unknown[];
};
