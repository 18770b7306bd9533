import type { TextKey } from '../../i18n/textKey';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { findMessage } from '../../platform/chat/findMessage';
import { millisecondsOf } from '../../platform/chat/messageWindow';
import type { ChatMessage } from '../../platform/chat/records';
import { withTimeout } from '../../utils/withTimeout';
import { SEEN_TOGETHER } from '../channel/firstUnread';
import { namedIn } from '../texts/mentions';
import type { Answered, ComposerState } from './composerState';

const texts = [
  'Channel.correctedElsewhere',
  'Channel.answeredChanged',
  'Channel.mentionedGone',
] as const satisfies TextKey[];

type News = Partial<ComposerState> & { failure: (typeof texts)[number] };

/** Nothing has failed: the message goes out as soon as the doctor presses again. */
export const isNewsSince = (failure: TextKey) => texts.some((text) => text === failure);

/** In milliseconds: on a bad line the message goes out all the same. */
const PATIENCE = 2000;

const saysOther = (now: Answered, { text, type }: Answered) =>
  now.text !== text || now.type !== type;

/** As much as tells one text from another: encrypted ones begin in another way each time. */
const startOf = (text = '') => text.slice(0, 64);

/** A script can exchange the photo of a prescription and leave the text as it is. */
const isCorrected = (now: Answered, before: Answered) =>
  startOf(now.text) !== startOf(before.text) ||
  now.type !== before.type ||
  millisecondsOf(now.edited_at) !== millisecondsOf(before.edited_at);

/** Also if it is another message that it asks about: "Do you agree?" below a quoted dose */
const asksOther =
  (channel: ChatChannel) =>
  (now: Answered, before: Answered): boolean => {
    const [quoted, former] = [now.quoted_message, before.quoted_message];
    const isOtherQuote = quoted && former && !channel.isOwn(quoted) && isCorrected(quoted, former);
    return isCorrected(now, before) || !!isOtherQuote;
  };

/** The message as it is now, if it is another than the doctor had before him. */
const changed = async (channel: ChatChannel, before: ChatMessage, isOther = saysOther) => {
  const { id } = before;
  const ask = () => withTimeout(PATIENCE, channel.getMessages([id])).catch(() => undefined);
  const now = findMessage(channel.state, id) ?? (await ask())?.messages[0];
  return now && isOther(now, before) ? now : undefined;
};

/**
 * The doctor may have corrected the message on another device since: his older text would bring back a
 * dose that he has stopped.
 */
const findCorrection = async (
  channel: ChatChannel,
  { editing }: ComposerState,
): Promise<News | undefined> => {
  if (!editing) return undefined;
  const message = await changed(channel, editing.message);
  if (message?.type !== 'regular') return undefined;
  return { editing: { ...editing, message }, failure: 'Channel.correctedElsewhere' };
};

/** What tells whether a message is still the same: a draft keeps it, and messages may be long. */
const briefOf = ({ id, type, text, user, edited_at, quoted_message }: Answered): Answered => ({
  ...{ id, type, edited_at },
  text: startOf(text),
  user: user && { id: user.id },
  quoted_message: quoted_message && briefOf({ ...quoted_message, quoted_message: undefined }),
});

/** What the others said last, as it is now. In a thread, that may be the message above it. */
export const lastSaid = (channel: ChatChannel, parentId?: string) => {
  const { state } = channel;
  const head = parentId ? findMessage(state, parentId) : undefined;
  const around = (parentId ? state.threads.get(parentId) : state.messages) ?? [];
  // What the chat itself says would push the dose out.
  const said = around.filter(({ type }) => type !== 'system');
  const latest = [...(head ? [head] : []), ...said].slice(-SEEN_TOGETHER);
  return latest.filter((message) => !channel.isOwn(message)).map(briefOf);
};

/**
 * His "yes" may be meant for the dose that stood there as he began to answer, whether he quotes it or not.
 * Or he quotes the "Do you agree?" of its author below it.
 */
const findOtherDose = async (
  channel: ChatChannel,
  { editing, quotedMessage, text, answered = [] }: ComposerState,
): Promise<News | undefined> => {
  // A photo alone agrees to nothing.
  if (editing || (!quotedMessage && !text.trim())) return undefined;
  const isOther = asksOther(channel);
  const quote = quotedMessage && (await changed(channel, quotedMessage, isOther));
  const now = (before: Answered) => findMessage(channel.state, before.id) ?? before;
  const place = answered.findIndex(({ id }) => id === quotedMessage?.id);
  const meant = quotedMessage
    ? answered.slice(0, place + 1).filter(({ user }) => user?.id === quotedMessage.user?.id)
    : answered;
  const isNews = meant.some((before) => isOther(now(before), before));
  if (!quote && !isNews) return undefined;
  return {
    quotedMessage: quote ?? quotedMessage,
    answered: answered.map((before) => briefOf(now(before))),
    failure: 'Channel.answeredChanged',
  };
};

/** Whoever has left wouldn't read what he is asked to do. */
const findGone = (
  { data, state }: ChatChannel,
  { text, mentionedUsers }: ComposerState,
): News | undefined => {
  const named = namedIn(text, mentionedUsers);
  if (named.length === 0) return undefined;
  const { members, watchers } = state;
  const isThere = ({ id }: { id: string }) => !!members[id] || !!watchers[id];
  // The phone may know a part of them only.
  const areKnown = Object.keys(members).length >= (data.member_count || 1);
  if (!areKnown || named.every(isThere)) return undefined;
  return { mentionedUsers: mentionedUsers.filter(isThere), failure: 'Channel.mentionedGone' };
};

/**
 * What has happened since the doctor began to write and he has to know before it goes out. He is told
 * once.
 */
export const newsSince = async (channel: ChatChannel, written: ComposerState) =>
  (await findCorrection(channel, written)) ??
  (await findOtherDose(channel, written)) ??
  findGone(channel, written);
