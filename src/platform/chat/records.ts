export type ChatUser = { id: string; name?: string; image?: string };

/** The signed-in user as the chat service knows him. */
export type OwnUser = ChatUser & {
  total_unread_count?: number;
  /** Where his pushes go. */
  devices?: { id: string }[];
};

export type ChatEvent = {
  type: string;
  /** On every event that moves it. */
  total_unread_count?: number;
  /** Of "connection.changed" */
  online?: boolean;
};

export type ChatServerEvents = {
  /** The first word of every connection. */
  me(user: OwnUser): void;
  event(event: ChatEvent): void;
};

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
