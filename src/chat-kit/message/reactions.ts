import type { TextKey } from '../../i18n/textKey';
import type { ChatReaction } from '../../platform/chat/records';
import type { IconName } from '../icons/Icon';

type SupportedReaction = { type: string; icon: IconName; name: TextKey };

/** In the order in which they are offered and shown */
export const supportedReactions: SupportedReaction[] = [
  { type: 'love', icon: 'LoveReaction', name: 'Channel.reactions.love' },
  { type: 'like', icon: 'ThumbsUpReaction', name: 'Channel.reactions.like' },
  { type: 'sad', icon: 'ThumbsDownReaction', name: 'Channel.reactions.sad' },
  { type: 'haha', icon: 'LOLReaction', name: 'Channel.reactions.haha' },
  { type: 'wow', icon: 'WutReaction', name: 'Channel.reactions.wow' },
];

/** Those that occur on a message, and whether the doctor's own is among them. */
export const reactionsOf = (latest: ChatReaction[] = [], ownId?: string) =>
  supportedReactions.flatMap((supported) => {
    const given = latest.filter(({ type }) => type === supported.type);
    const isOwn = given.some(({ user_id }) => user_id === ownId);
    return given.length > 0 ? { ...supported, isOwn } : [];
  });
