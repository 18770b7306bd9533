import type { ChatChannel } from '../../platform/chat/ChatChannel';

/** Whether the channel belongs to its members: there is never another one of the same people. */
export const isDirect = ({ cid }: ChatChannel) => /^\w+:!members-/.test(cid);

/**
 * Whether it has to be said who writes: a group of two, too, may be called like a colleague. So may look a
 * conversation of three that its maker has left: his words would stand there under the other one's name.
 */
export const isGroup = (channel: ChatChannel) => {
  const { created_by } = channel.data;
  const { members } = channel.state;
  const count = Object.keys(members).length;
  return (
    !isDirect(channel) || count > 2 || (count === 2 && !!created_by && !members[created_by.id])
  );
};

export const isOneOnOne = (channel: ChatChannel) =>
  isDirect(channel) && Object.keys(channel.state.members).length === 2;

export const otherMembersOf = ({ state, ownId }: ChatChannel) =>
  Object.values(state.members).filter(({ user_id }) => user_id !== ownId);

/**
 * The name that members have given the channel. A conversation of two is called like the other one,
 * who could otherwise pass for somebody else.
 */
export const givenNameOf = (channel: ChatChannel) =>
  isGroup(channel) ? channel.data.name : undefined;
