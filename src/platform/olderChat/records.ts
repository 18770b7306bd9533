export type ConnectionState =
  'connecting' | 'connected' | 'disconnecting' | 'disconnected' | 'denied';

export type PushChannel = 'fcm' | 'apn';

export type ConversationMessage = {
  sid: string;
  conversationSid: string;
  /** The user id as text, in old messages with "BS" before it. */
  author: string;
  body: string | null;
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
  messageAdded(message: ConversationMessage): void;
  /** Once per token; the connection lasts a little longer. */
  tokenExpired(): void;
};

export type ConversationClientEvents = {
  updateToken(token: string): void;
  updateAttributes(attributes: UserAttributes, answer: (isDone: boolean) => void): void;
  registerPush(channel: PushChannel, deviceToken: string, answer: (isDone: boolean) => void): void;
  removePush(channel: PushChannel, deviceToken: string, answer: (isDone: boolean) => void): void;
};
