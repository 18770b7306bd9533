import { useEffect, useMemo } from 'react';
import { EmptyStateIndicator } from '../messageList/EmptyStateIndicator';
import { LoadingErrorIndicator } from '../messageList/LoadingErrorIndicator';
import { useChatClient, useChatContext } from '../root/ChatContext';
import { fillSlots, type Slots, SlotsProvider, useSlot } from '../root/slots';
import { useUnchanged } from '../root/useUnchanged';
import { ChannelAvatar } from './ChannelAvatar';
import { ChannelListLoadingIndicator } from './ChannelListLoadingIndicator';
import { ChannelListMessenger } from './ChannelListMessenger';
import { ChannelPreviewMessage } from './ChannelPreviewMessage';
import { ChannelPreviewMessenger } from './ChannelPreviewMessenger';
import { ChannelPreviewMutedStatus } from './ChannelPreviewMutedStatus';
import { ChannelPreviewStatus } from './ChannelPreviewStatus';
import { ChannelPreviewTitle } from './ChannelPreviewTitle';
import { ChannelPreviewUnreadCount } from './ChannelPreviewUnreadCount';
import { type ChannelListOptions, ChannelsContext } from './ChannelsContext';
import {
  ChannelListFooterLoadingIndicator,
  ChannelListHeaderErrorIndicator,
  ChannelListHeaderNetworkDownIndicator,
} from './listIndicators';
import { type ChannelListQuery, PagedChannels } from './PagedChannels';
import { Skeleton } from './Skeleton';

fillSlots({
  Preview: ChannelPreviewMessenger,
  PreviewAvatar: ChannelAvatar,
  PreviewTitle: ChannelPreviewTitle,
  PreviewMutedStatus: ChannelPreviewMutedStatus,
  PreviewUnreadCount: ChannelPreviewUnreadCount,
  PreviewMessage: ChannelPreviewMessage,
  PreviewStatus: ChannelPreviewStatus,
  List: ChannelListMessenger,
  ChannelListLoadingIndicator,
  FooterLoadingIndicator: ChannelListFooterLoadingIndicator,
  HeaderErrorIndicator: ChannelListHeaderErrorIndicator,
  HeaderNetworkDownIndicator: ChannelListHeaderNetworkDownIndicator,
  Skeleton,
  LoadingErrorIndicator,
  EmptyStateIndicator,
});

const List = () => {
  const View = useSlot('List');
  return <View />;
};

type Props = ChannelListQuery & ChannelListOptions & Partial<Slots>;

/** The channels that answer a query, live. Whatever else it is given replaces a part of it. */
export const ChannelList = ({
  filters,
  sort,
  options,
  onSelect,
  maxUnreadCount = 255,
  listRef,
  ...slots
}: Props) => {
  const client = useChatClient();
  const { offlineStore } = useChatContext();
  const query = JSON.stringify({ filters, sort, options });
  const paged = useMemo(
    () => new PagedChannels(client, JSON.parse(query), offlineStore),
    [client, query, offlineStore],
  );
  useEffect(() => paged.start(), [paged]);

  return (
    <ChannelsContext value={useUnchanged({ paged, onSelect, maxUnreadCount, listRef })}>
      <SlotsProvider slots={slots}>
        <List />
      </SlotsProvider>
    </ChannelsContext>
  );
};
