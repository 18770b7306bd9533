/*
 * Turns the trigger found in the text into a list to choose from: people of the channel, its
 * commands, or emoji. The type of the trigger picks the search, and its query narrows the result.
 */
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChannelConfig, ChatUser } from '../../platform/chat/records';
import { isNamed } from '../../utils/isNamed';
import { findEmoji, type SuggestionEmoji } from './emoji';
import type { Trigger } from './findTrigger';

type SuggestionCommand = ChannelConfig['commands'][number];
export type Suggestion = ChatUser | SuggestionCommand | SuggestionEmoji;

export type Suggestions = { trigger: Trigger; items: Suggestion[] };

/** More than anybody reads */
const LIMIT = 20;

/**
 * Whoever both watches and is a member appears once, since the map goes by id; the member's record
 * is set later and wins. The doctor himself is left out, and a user without a name is matched by
 * his id.
 */
export const findPeople = ({ state, ownId }: ChatChannel, query: string) => {
  const members = Object.values(state.members).flatMap(({ user }) => user ?? []);
  const people = new Map(
    [...Object.values(state.watchers), ...members].map((user) => [user.id, user]),
  );
  return [...people.values()].filter(({ id, name }) => id !== ownId && isNamed(name || id, query));
};

/** What fits what is being typed. */
export const findSuggestions = async (
  channel: ChatChannel,
  { type, query }: Trigger,
): Promise<Suggestion[]> => {
  // These are functions so that just the search asked for runs: emoji names aren't loaded for a
  // mention.
  const find = {
    mention: () => findPeople(channel, query),
    command: () => channel.getConfig()?.commands.filter(({ name }) => isNamed(name, query)) ?? [],
    emoji: () => findEmoji(query),
  };
  return (await find[type]()).slice(0, LIMIT);
};
