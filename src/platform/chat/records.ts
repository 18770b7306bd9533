/** A date inside `channel.state`, text everywhere else. Rows of the phone's store may hold ''. */
export type Time = Date | string;

export type ChatUser = {
  /** The account's id as text */
  id: string;
  name?: string;
  username?: string;
  image?: string;
  role?: string;
  language?: string;
  online?: boolean;
  last_active?: Time;
  banned?: boolean;
  created_at?: Time;
  updated_at?: Time;
};

/** The signed-in user as the chat service knows him. */
export type OwnUser = ChatUser & {
  total_unread_count?: number;
  mutes?: UserMute[];
  channel_mutes?: ChannelMute[];
  /** Where his pushes go. */
  devices?: { id: string }[];
};

export type UserMute = { user: ChatUser; target: ChatUser };
type ChannelMute = { channel: { id: string; cid: string } };

export type ChatMember = {
  user_id: string;
  user?: ChatUser;
  role?: 'owner' | 'admin' | 'moderator' | 'channel_moderator' | 'member';
  channel_role?: string;
  banned?: boolean;
  created_at?: Time;
  updated_at?: Time;
};

export type ChatReadState = { user: ChatUser; last_read: Time; unread_messages: number };

export type ChatReaction = {
  type: string;
  message_id: string;
  user_id: string;
  user?: ChatUser;
  score?: number;
  created_at: Time;
  updated_at: Time;
};

export type ChannelConfig = {
  read_events: boolean;
  max_message_length: number;
  commands: { name: string; args?: string }[];
};

export type ChannelData = {
  id: string;
  type: string;
  cid: string;
  name?: string;
  image?: string;
  member_count?: number;
  created_by?: ChatUser;
  created_by_id?: string;
  created_at?: Time;
  updated_at?: Time;
  last_message_at?: Time;
  truncated_at?: Time;
  frozen?: boolean;
  hidden?: boolean;
  /** Seconds between two messages of one user */
  cooldown?: number;
  own_capabilities?: string[];
  config?: ChannelConfig;
  /** The older conversation that it has replaced */
  twillioId?: string;
  /** Further fields are kept and given back unchanged. */
  [custom: string]: unknown;
};

export type NewChannelData = { members: string[]; name?: string };

/** One channel as an answer or the phone's store has it; of a stored one only `channel` is sure. */
export type ChannelQueryResult = {
  channel: ChannelData;
  members?: ChatMember[];
  messages?: ChatMessage[];
  read?: ChatReadState[];
  watchers?: ChatUser[];
  watcher_count?: number;
};

export type ChatAttachment = {
  type?: string;
  title?: string;
  text?: string;
  title_link?: string;
  og_scrape_url?: string;
  author_name?: string;
  image_url?: string;
  thumb_url?: string;
  asset_url?: string;
  fallback?: string;
  mime_type?: string;
  file_size?: number | string;
  duration?: number;
  original_width?: number;
  original_height?: number;
  giphy?: Record<string, { url: string; width: string; height: string }>;
  actions?: { name: string; value: string; text: string; style?: string }[];
  /** On this phone only, never sent */
  originalImage?: unknown;
  originalFile?: unknown;
};

export type MessageStatus = 'sending' | 'received' | 'failed';

export type ChatMessage = {
  id: string;
  cid?: string;
  type: 'regular' | 'system' | 'error' | 'ephemeral' | 'deleted';
  /** Encrypted, but for the service's own messages */
  text?: string;
  /** On this phone only */
  status?: MessageStatus;
  /** On this phone only: what the doctor wanted to make of it and the service won't have */
  refused?: 'update-message' | 'delete-message' | 'send-reaction' | 'delete-reaction';
  /** On this phone only: what the doctor has changed in it and the service doesn't know yet */
  changing?: Partial<ChatMessage>;
  /** On this phone only: what a refused change would have made of the text */
  refused_text?: string;
  user?: ChatUser;
  created_at: Time;
  updated_at?: Time;
  deleted_at?: Time;
  attachments?: ChatAttachment[];
  mentioned_users?: ChatUser[];
  i18n?: Record<string, string>;
  command?: string;
  parent_id?: string;
  show_in_channel?: boolean;
  reply_count?: number;
  thread_participants?: ChatUser[];
  quoted_message_id?: string;
  quoted_message?: ChatMessage;
  latest_reactions?: ChatReaction[];
  own_reactions?: ChatReaction[];
  reaction_counts?: Record<string, number>;
  pinned?: boolean;
  pinned_by?: ChatUser;
  /** In search results only */
  channel?: { id: string; name?: string };
};

/** What the service takes of a message; callers may hand over whole records. */
export type MessageToSend = {
  id?: string;
  text?: string;
  attachments?: ChatAttachment[];
  mentioned_users?: (string | ChatUser)[];
  parent_id?: string;
  show_in_channel?: boolean;
  quoted_message_id?: string;
};

type UploadRules = { blocked_file_extensions: string[]; blocked_mime_types: string[] };
export type ChatAppSettings = {
  app: { file_upload_config: UploadRules; image_upload_config: UploadRules };
};

export type MessagePaging = {
  limit?: number;
  id_lt?: string;
  id_gte?: string;
  id_around?: string;
  created_at_around?: Time;
};

export type ChannelListOptions = {
  limit?: number;
  offset?: number;
  watch?: boolean;
  state?: boolean;
  presence?: boolean;
};

export type ChannelFilters =
  | { type?: string; members?: { $in: string[] } }
  /** Exactly these members */
  | { distinct: true; members: string[] }
  | { $and: { members: { $in: string[] } }[] };

export type UserFilter = { id: { $nin: string[] }; role: 'user'; name?: { $autocomplete: string } };

export type ChatEvent = {
  type: string;
  cid?: string;
  channel_id?: string;
  channel_type?: string;
  /** Stamped by the service */
  received_at?: string;
  parent_id?: string;
  channel?: ChannelData;
  message?: ChatMessage;
  /** Of "message.gone": there is nothing left of it, as the service has never had it. */
  message_id?: string;
  reaction?: ChatReaction;
  member?: ChatMember;
  user?: ChatUser;
  me?: Partial<OwnUser>;
  /** On every event that moves it. */
  total_unread_count?: number;
  /** Of "connection.changed" */
  online?: boolean;
  /** The doctor has done it in another tab of his browser. */
  isOfOtherTab?: boolean;
  queriedChannels?: { channels: ChannelQueryResult[] };
  /** Answers in a thread that were loaded */
  queriedReplies?: ChatMessage[];
  isLatestMessageSet?: boolean;
  /** What has happened without a connection, for the phone's own use */
  missed?: ChatEvent[];
};

export type ChatServerEvents = {
  /** The first word of every connection. */
  me(user: OwnUser): void;
  event(event: ChatEvent): void;
};

export type ChatClientEvents = {
  /** Asks whether the line still carries. */
  ping(answer: () => void): void;
};

/** Whom the chat signs in. */
export type ChatDoctor = { userID: number; name: string; avatar: string | null };

/** Without `response` the service wasn't reached or didn't answer. */
export type ChatRequestError = Error & {
  response?: { status: number; data: { code: number; message: string } };
};

/** What is remembered of a sign-in to the chat. */
export type ChatLoginConfig = {
  apiKey: string;
  userId: string;
  userImage?: string;
  userName: string;
  userToken: string;
};
