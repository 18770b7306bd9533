/*
 * Chooses the picture of a row: one fixed picture for a group, otherwise that of the first other
 * member, with his name and whether he is online.
 */
import { memo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { channelPreview } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { otherMembersOf } from '../channel/channelMembers';
import { useIsGroup } from '../channel/useIsGroup';
import { Avatar } from '../message/Avatar';
import { GroupAvatar } from './GroupAvatar';

export const ChannelAvatar = memo(({ channel }: { channel: ChatChannel }) => {
  const { avatarSize } = channelPreview;
  const other = useHeard(channel, () => otherMembersOf(channel)[0]?.user);
  // Stays below `useHeard`, so that the same hooks run whether or not this returns early.
  if (useIsGroup(channel)) return <GroupAvatar size={avatarSize} />;
  return (
    <Avatar size={avatarSize} image={other?.image} name={other?.name} online={other?.online} />
  );
});
