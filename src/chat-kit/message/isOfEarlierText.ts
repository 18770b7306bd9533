import { seenUntil, writtenAt } from '../../platform/chat/messageId';
import { millisecondsOf } from '../../platform/chat/messageWindow';
import type { ChatMessage, ChatUser } from '../../platform/chat/records';

/** In milliseconds: an answer that took longer to arrive has waited for a connection. */
const PROMPT = 5000;

/** In milliseconds: nobody has read a correction and answered so soon. He sent his "yes" as it came. */
const TOO_SOON = 1000;

type Corrected = Pick<ChatMessage, 'edited_at' | 'user'>;

const isOwn = (answer: { user?: ChatUser; user_id?: string }, { user }: Corrected) =>
  (answer.user?.id ?? answer.user_id) === user?.id;

/**
 * Whether somebody has answered a message without knowing its last correction: his "done" was said of
 * another dose.
 */
export const isOfEarlierText = (answer: ChatMessage, message: Corrected) => {
  const corrected = millisecondsOf(message.edited_at);
  if (isOwn(answer, message) || corrected <= Number(seenUntil(answer))) return false;
  const arrived = millisecondsOf(answer.created_at);
  const written = Number(writtenAt(answer) ?? arrived);
  return corrected + TOO_SOON > Math.min(written, arrived) || arrived - written > PROMPT;
};

/** Whether anybody has reacted to a message before its last correction. */
export const hasEarlierReactions = (message: Corrected & Pick<ChatMessage, 'latest_reactions'>) =>
  (message.latest_reactions ?? []).some(
    (reaction) =>
      !isOwn(reaction, message) &&
      millisecondsOf(reaction.created_at) < millisecondsOf(message.edited_at) + TOO_SOON,
  );
