import type { ConversationSummary } from '../../../api/records/chatLookups';
import type { Id, StoredPath } from '../../../api/records/values';
import type { TextKey } from '../../../i18n/textKey';
import type { ConversationMessage, TwilioChatMessage } from '../../../platform/olderChat/records';
import type { Session } from '../../../store/records';
import { localTime } from '../../../utils/dates';

/** The other doctor of a direct conversation; lists and the session name his account differently. */
export type Peer = {
  userID?: Id;
  id?: Id;
  name?: string;
  email?: string;
  avatar?: StoredPath | null;
};

/**
 * The peer of a doctor who writes to himself is the doctor. Of his session, only these fields are
 * taken, since the token must not become a route parameter.
 */
export const peerOf = (
  { to }: Pick<ConversationSummary, 'to'>,
  { userID, name, avatar }: Partial<Session>,
): Peer => to ?? { userID, name, avatar };

export type TwilioChatRoomParams = {
  channelId?: string;
  channelName?: string;
  to_user?: Peer;
  /** Opened from a notice, which doesn't name the peer: he is found by the conversation. */
  isFromNotice?: boolean;
  isGroup?: boolean;
  isDetail?: boolean;
  /** Why one can only read here, when it isn't the usual reason */
  notice?: TextKey;
};

/** A message, and in `message` the service's object that can delete it */
export type RoomEntry = TwilioChatMessage & { message: ConversationMessage };

const timeOf = ({ last_message_created_at: time }: ConversationSummary) =>
  localTime(time).valueOf() || 0;

/** Unread ones first, the most at the top; else the newest first. */
export const sortConversations = (conversations: ConversationSummary[] = []) =>
  [...conversations].sort((a, b) => b.unread_count - a.unread_count || timeOf(b) - timeOf(a));

/** The list with one more unread message; the same list when the conversation isn't in it. */
export const countMessage = (conversations: ConversationSummary[] | undefined, sid: string) =>
  conversations?.map((conversation) =>
    conversation.twilio_conv_id === sid
      ? { ...conversation, unread_count: conversation.unread_count + 1 }
      : conversation,
  );

/** What the pages hold and what came and went since, the oldest first. */
export const joinEntries = (pages: RoomEntry[], added: RoomEntry[], removed: string[]) => {
  const byId = new Map([...pages, ...added].map((entry) => [entry._id, entry]));
  for (const id of removed) byId.delete(id);
  return [...byId.values()].sort((a, b) => a.message.index - b.message.index);
};
