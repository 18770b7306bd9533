import type { ChannelState } from './ChannelState';
import type { MessageToSend } from './records';

/** Whom a message names */
export const mentionedUsers = (
  { members }: ChannelState,
  { mentioned_users = [] }: Pick<MessageToSend, 'mentioned_users'>,
) =>
  mentioned_users.map((mentioned) =>
    typeof mentioned === 'string' ? (members[mentioned]?.user ?? { id: mentioned }) : mentioned,
  );
