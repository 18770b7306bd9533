import { isUnsent } from '../../platform/chat/isUnsent';
import type { ChatMessage } from '../../platform/chat/records';

export type ActionName =
  | 'retry'
  | 'quotedReply'
  | 'threadReply'
  | 'editMessage'
  | 'copyMessage'
  | 'pinMessage'
  | 'unpinMessage'
  | 'blockUser'
  | 'deleteMessage';

type Situation = {
  message: ChatMessage;
  /** What can be read of it, once it is decrypted; of photos alone that is empty. */
  text?: string;
  isOwn: boolean;
  /** It was opened in a thread, where nothing has a thread of its own. */
  isInThread: boolean;
  /** What the doctor may do in the channel */
  capabilities?: string[];
};

export const isSent = (message: ChatMessage) => message.type === 'regular' && !isUnsent(message);

/** What a doctor can do with a message, in the order in which it is offered */
export const messageActions = ({
  message,
  text,
  isOwn,
  isInThread,
  capabilities = [],
}: Situation) => {
  const may = (capability: string) => capabilities.includes(capability);
  const hasFailed = message.status === 'failed' || message.type === 'error';
  const isThere = isSent(message);
  const offers: Record<ActionName, boolean> = {
    retry: hasFailed && isOwn,
    quotedReply: isThere && may('quote-message'),
    threadReply: isThere && !isInThread && !message.parent_id && may('send-reply'),
    // Others couldn't be sure of a text that somebody else has encrypted for its author.
    editMessage: isThere && isOwn && may('update-own-message'),
    copyMessage: !hasFailed && text !== '',
    pinMessage: isThere && !message.pinned && may('pin-message'),
    unpinMessage: isThere && !!message.pinned && may('pin-message'),
    blockUser: isThere && !isOwn && may('ban-channel-members'),
    deleteMessage: may('delete-any-message') || (isOwn && may('delete-own-message')),
  };
  const isGone = message.type === 'deleted';
  return isGone ? [] : (Object.keys(offers) as ActionName[]).filter((name) => offers[name]);
};
