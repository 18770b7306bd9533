/*
 * Works out on the phone how a message looks once a user's reaction is added or removed. Both ways
 * build a new list from `latest_reactions` and pass it to one helper, which derives the counts and
 * the user's own reactions from it, so the three fields agree. The given message stays unchanged.
 */
import type { ChatMessage, ChatReaction, OwnUser } from '../chat/records';

const withReactions = (
  message: ChatMessage,
  userId: string,
  latest_reactions: ChatReaction[],
): ChatMessage => {
  const reaction_counts: Record<string, number> = {};
  for (const { type } of latest_reactions) reaction_counts[type] = (reaction_counts[type] ?? 0) + 1;
  const own_reactions = latest_reactions.filter(({ user_id }) => user_id === userId);
  return { ...message, latest_reactions, own_reactions, reaction_counts };
};

/** The message as it will be with one more reaction, which may take the place of his others. */
export const addReactionToLocalState = (
  message: ChatMessage,
  reactionType: string,
  { id, name, image }: OwnUser,
  enforceUniqueReaction = false,
) => {
  const now = new Date().toISOString();
  // If he has "like" and "love", a new "love" replaces the old one and "like" stays; with
  // `enforceUniqueReaction` both go.
  const others = (message.latest_reactions ?? []).filter(
    ({ user_id, type }) => user_id !== id || (!enforceUniqueReaction && type !== reactionType),
  );
  const reaction: ChatReaction = {
    type: reactionType,
    message_id: message.id,
    user_id: id,
    user: { id, name, image },
    created_at: now,
    updated_at: now,
  };
  return withReactions(message, id, [...others, reaction]);
};

export const removeReactionFromLocalState = (
  message: ChatMessage,
  reactionType: string,
  userId: string,
) =>
  withReactions(
    message,
    userId,
    (message.latest_reactions ?? []).filter(
      ({ user_id, type }) => user_id !== userId || type !== reactionType,
    ),
  );
