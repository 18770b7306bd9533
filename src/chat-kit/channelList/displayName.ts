import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMember } from '../../platform/chat/records';
import { useAppWidth } from '../../utils/useAppWidth';
import { chatTexts } from '../base/chatTexts';
import { useHeard } from '../base/useHeard';
import { givenNameOf } from '../channel/channelMembers';
import { userName } from '../texts/userName';

type Naming = {
  channelName?: string;
  characterLimit: number;
  currentUserId?: string;
  members: Record<string, ChatMember>;
};

const shortened = (label: string, length: number) =>
  label.length > length ? `${label.slice(0, Math.max(length - 3, 0))}...` : label;

/** The channel's own name, or the names of the others as far as there is room. */
export const getChannelPreviewDisplayName = ({
  channelName,
  characterLimit,
  currentUserId,
  members,
}: Naming) => {
  if (channelName) return channelName;
  const labels = Object.values(members)
    .filter(({ user }) => user?.id !== currentUserId)
    .sort((a, b) => (a.user?.name ?? '').localeCompare(b.user?.name ?? '', 'vi'))
    .map(({ user }) => userName(user));
  if (labels.length === 1) return shortened(labels[0] ?? '', characterLimit);

  let text = '';
  for (const [index, label] of labels.entries()) {
    const separator = text && ', ';
    if (text.length + label.length + 3 < characterLimit) {
      text += separator + label;
      continue;
    }
    const left = labels.length - index;
    const part = label.slice(0, Math.max(characterLimit - 3 - text.length, 0));
    return `${text}${separator}${part}${left === 1 ? '...' : `,...+${left}`}`;
  }
  return text;
};

/** A letter is about half as wide as high. Beside the name stand the picture and the unread count. */
const useDefaultLimit = () =>
  Math.floor((0.8 * useAppWidth() - 56) / (chatTexts.heading.fontSize / 2));

export const useChannelPreviewDisplayName = (channel: ChatChannel, characterLimit?: number) => {
  const limit = useDefaultLimit();
  return useHeard(channel, () =>
    getChannelPreviewDisplayName({
      channelName: givenNameOf(channel),
      characterLimit: characterLimit ?? limit,
      currentUserId: channel.ownId,
      members: channel.state.members,
    }),
  );
};
