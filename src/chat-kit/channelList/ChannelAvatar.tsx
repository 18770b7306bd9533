import { memo } from 'react';
import { Avatar } from '../message/Avatar';
import { useChatContext } from '../root/ChatContext';
import { useTheme } from '../root/theme';
import { useHeard } from '../root/useHeard';
import { isDirect, otherMembersOf } from './displayAvatar';
import { GroupAvatar } from './GroupAvatar';
import type { ChannelProps } from './slots';

export const ChannelAvatar = memo(({ channel }: ChannelProps) => {
  const { client } = useChatContext();
  const { avatarSize } = useTheme().theme.channelPreview;
  const other = useHeard(channel, () => otherMembersOf(channel, client?.userID)[0]?.user);
  if (!isDirect(channel)) return <GroupAvatar size={avatarSize} />;
  return (
    <Avatar
      size={avatarSize}
      image={channel.data.image ?? other?.image}
      name={channel.data.name || other?.name}
      online={other?.online}
    />
  );
});
