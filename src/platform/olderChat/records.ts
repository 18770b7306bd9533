export type ConnectionState =
  'connecting' | 'connected' | 'disconnecting' | 'disconnected' | 'denied';

export type PushChannel = 'fcm' | 'apn';

/** A message as the service sends it. */
export type MessageRecord = {
  sid: string;
  conversationSid: string;
  /** Counts the messages of a conversation from 0; removed ones leave gaps. */
  index: number;
  /** The user id as text, in old messages with "BS" before it. */
  author: string;
  /** May hold HTML. */
  body: string | null;
  medias?: { sid: string }[];
  createdAt: string;
};

export type ConversationMessage = Omit<MessageRecord, 'createdAt'> & {
  createdAt: Date;
  /** For everybody; the service allows it to the author only. */
  remove(): Promise<unknown>;
};

export type ConversationRecord = {
  sid: string;
  friendlyName: string;
  createdAt: string;
  updatedAt: string;
  lastMessage?: { createdAt: string };
};

/** A message as the room lists it. */
export type TwilioChatMessage = {
  _id: string;
  text: string;
  medias: { sid: string }[];
  /** Milliseconds since 1970 */
  createdAt: number;
  user: { _id: string; name: string; avatar: string };
  received: true;
};

export type UserAttributes = { user_id: number; name: string; avatar: string | null };

/** Whose conversations they are. */
export type ConversationDoctor = {
  jwtToken: string;
  userID: number;
  name: string;
  avatar: string | null;
};

export type ConversationServerEvents = {
  messageAdded(message: MessageRecord): void;
  messageRemoved(message: MessageRecord): void;
  /** Once per token; the connection lasts a little longer. */
  tokenExpired(): void;
};

/** Null refuses: there is no such thing, or it is nothing to this user. */
type Answer<Value> = (value: Value | null) => void;

export type ConversationClientEvents = {
  ping(answer: () => void): void;
  updateToken(token: string): void;
  updateAttributes(attributes: UserAttributes, answer: Answer<true>): void;
  registerPush(channel: PushChannel, deviceToken: string, answer: Answer<true>): void;
  removePush(channel: PushChannel, deviceToken: string, answer: Answer<boolean>): void;
  getUser(identity: string, answer: Answer<{ isOnline: boolean }>): void;
  getConversation(sid: string, answer: Answer<ConversationRecord>): void;
  getConversations(answer: Answer<ConversationRecord[]>): void;
  createConversation(
    names: { friendlyName: string; uniqueName: string },
    answer: Answer<ConversationRecord>,
  ): void;
  joinConversation(sid: string, answer: Answer<true>): void;
  /** The newest ones up to the anchor, oldest first. */
  getMessages(sid: string, pageSize: number, anchor: number, answer: Answer<MessageRecord[]>): void;
  setAllMessagesRead(sid: string, answer: Answer<true>): void;
  removeMessage(sid: string, answer: Answer<true>): void;
};
