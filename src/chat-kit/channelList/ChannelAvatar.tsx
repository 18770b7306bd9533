import { memo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../base/ChatContext';
import { channelPreview } from '../base/theme';
import { useHeard } from '../base/useHeard';
import { useIsGroup } from '../channel/useIsGroup';
import { Avatar } from '../message/Avatar';
import { isDirect, otherMembersOf } from './channelMembers';
import { GroupAvatar } from './GroupAvatar';

export const ChannelAvatar = memo(({ channel }: { channel: ChatChannel }) => {
  const { client } = useChatContext();
  const { avatarSize } = channelPreview;
  const other = useHeard(channel, () => otherMembersOf(channel, client?.userID)[0]?.user);
  const isGroup = useIsGroup(channel);
  if (isGroup || !isDirect(channel)) return <GroupAvatar size={avatarSize} />;
  return (
    <Avatar size={avatarSize} image={other?.image} name={other?.name} online={other?.online} />
  );
});
