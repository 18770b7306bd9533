/*
 * Stands between the list and the drawn row: it listens to the channel and passes the unread count
 * and the latest message on as plain props, so a row put in by the app need not listen for them.
 */
import { memo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useHeard } from '../base/useHeard';
import { ChannelPreviewMessenger } from './ChannelPreviewMessenger';
import { useChannelListOptions } from './ChannelsContext';
import { useLatestMessagePreview } from './useLatestMessagePreview';

/** Gives the row of a channel what it shows, as it changes. */
export const ChannelPreview = memo(({ channel }: { channel: ChatChannel }) => {
  const { Preview = ChannelPreviewMessenger } = useChannelListOptions();
  const unread = useHeard(channel, () => channel.countUnread());
  const latestMessagePreview = useLatestMessagePreview(channel);
  return <Preview channel={channel} latestMessagePreview={latestMessagePreview} unread={unread} />;
});
