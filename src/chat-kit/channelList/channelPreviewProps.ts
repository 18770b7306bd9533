/*
 * What a row is given, whether the kit's own or a replacement.
 */
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { LatestMessagePreview } from './latestMessagePreview';

export type ChannelPreviewProps = {
  channel: ChatChannel;
  latestMessagePreview: LatestMessagePreview;
  unread: number;
};
