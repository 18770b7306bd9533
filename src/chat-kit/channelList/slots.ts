import type { ComponentType } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ListType } from '../messageList/ListType';
import type { LatestMessagePreview } from './latestMessagePreview';

export type ChannelProps = { channel: ChatChannel };

export type ChannelPreviewProps = ChannelProps & {
  latestMessagePreview: LatestMessagePreview;
  unread: number;
};

/** What the list of channels is made of */
export type ChannelListSlots = {
  /** One row */
  Preview: ComponentType<ChannelPreviewProps>;
  PreviewAvatar: ComponentType<ChannelProps>;
  PreviewTitle: ComponentType<{ displayName: string }>;
  PreviewMutedStatus: ComponentType;
  PreviewUnreadCount: ComponentType<{ unread: number }>;
  PreviewMessage: ComponentType<{ latestMessagePreview: LatestMessagePreview }>;
  PreviewStatus: ComponentType<{ latestMessagePreview: LatestMessagePreview }>;

  List: ComponentType;
  ChannelListLoadingIndicator: ComponentType;
  FooterLoadingIndicator: ComponentType;
  HeaderErrorIndicator: ComponentType<{ onPress?: () => void }>;
  HeaderNetworkDownIndicator: ComponentType;
  Skeleton: ComponentType;

  LoadingErrorIndicator: ComponentType<{ listType?: ListType; retry?: () => void }>;
  EmptyStateIndicator: ComponentType<{ listType?: ListType }>;
};
