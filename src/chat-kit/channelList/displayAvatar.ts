import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatClient } from '../../platform/chat/ChatClient';

/** A channel that belongs to its members: between two of them it shows the other one. */
export const isDirect = ({ cid }: ChatChannel) => cid.includes('!members-');

export const otherMembersOf = ({ state }: ChatChannel, ownId?: string) =>
  Object.values(state.members).filter(({ user_id }) => user_id !== ownId);

/** The pictures and names of up to four people, or of the channel or the one other person. */
export const getChannelPreviewDisplayAvatar = (channel: ChatChannel, client?: ChatClient) => {
  const { id, data } = channel;
  if (data.image || !client?.userID) return { id, image: data.image, name: data.name };
  const others = otherMembersOf(channel, client.userID);
  const [other] = others;
  if (other && others.length === 1)
    return { id, image: other.user?.image, name: data.name || other.user?.name };
  const shown = others.slice(0, 4);
  return {
    ids: shown.map(({ user_id }) => user_id),
    images: shown.map(({ user }) => user?.image ?? ''),
    names: shown.map(({ user }) => user?.name ?? ''),
  };
};
