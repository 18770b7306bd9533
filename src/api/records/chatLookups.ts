import type { DateTime, Id, StoredPath } from './values';

/** How an older conversation was moved to an encrypted channel, or why it wasn't. */
export type ChannelMigrationResult = {
  /** 200032: the channel would have too few members. */
  code?: number;
  migrate_channel_get_streams?: { created_by?: Id; cid?: string; channel_id?: string };
  user_migrated?: { id: Id }[];
  /** Accounts that have been away for too long */
  user_not_migrate?: MemberLeftBehind[];
};

export type MemberLeftBehind = { id?: Id; name?: string; avatar?: StoredPath | null };

/** A conversation of the older chat. */
export type ConversationSummary = {
  /** Missing while the conversation is being made */
  twilio_conv_id?: string;
  name: string;
  unread_count: number;
  last_message_created_at: DateTime | null;
  /** The other one of a direct conversation; nobody when a doctor writes to himself */
  to?: { id: Id; name: string; avatar: StoredPath | null; email: string };
  /** Of a circle's group */
  circle_id?: Id;
};

export type ChatListSummary = {
  direct?: ConversationSummary[];
  group?: ConversationSummary[];
  total_unread: number;
};

/** Who takes part in a group conversation. */
export type Member = { user_id?: Id; user?: { name?: string; avatar?: StoredPath | null } };

/** Who can be written to. Pages are counted from 0 here. */
export type ChatUserPage = {
  data: { id: number; name: string; avatar?: string | null }[] | null;
  page: { page_num: number; total_page: number };
};
