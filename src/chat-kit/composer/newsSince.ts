import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { findMessage } from '../../platform/chat/findMessage';
import { namedIn } from '../texts/mentions';
import type { ComposerState } from './composerState';

type News = Partial<ComposerState> & Required<Pick<ComposerState, 'failure'>>;

/**
 * The doctor may have corrected the message on another device since: his older text would bring back a
 * dose that he has stopped.
 */
const findCorrection = async (
  channel: ChatChannel,
  { editing }: ComposerState,
): Promise<News | undefined> => {
  if (!editing) return undefined;
  const { id, text } = editing.message;
  const message =
    findMessage(channel.state, id) ??
    (await channel.getMessages([id]).catch(() => undefined))?.messages[0];
  if (message?.type !== 'regular' || message.text === text) return undefined;
  return { editing: { ...editing, message }, failure: 'Channel.correctedElsewhere' };
};

/** Whoever has left wouldn't read what he is asked to do. */
const findGone = (
  { state }: ChatChannel,
  { text, mentionedUsers }: ComposerState,
): News | undefined => {
  const named = namedIn(text, mentionedUsers);
  if (named.length === 0) return undefined;
  const { members, watchers } = state;
  const isThere = ({ id }: { id: string }) => !!members[id] || !!watchers[id];
  const areKnown = Object.keys(members).length > 0;
  if (!areKnown || named.every(isThere)) return undefined;
  return { mentionedUsers: mentionedUsers.filter(isThere), failure: 'Channel.mentionedGone' };
};

/**
 * What has happened since the doctor began to write and he has to know before it goes out. He is told
 * once.
 */
export const newsSince = async (channel: ChatChannel, written: ComposerState) =>
  (await findCorrection(channel, written)) ?? findGone(channel, written);
