import { EmptyStateIndicator } from '../messageList/EmptyStateIndicator';
import { LoadingErrorIndicator } from '../messageList/LoadingErrorIndicator';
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

type Props = ChannelListOptions & Partial<Slots>;

/** The doctor's channels, live. Whatever else it is given replaces a part of it. */
export const ChannelList = ({ onSelect, maxUnreadCount = 255, listRef, ...slots }: Props) => (
  <ChannelsContext value={useUnchanged({ onSelect, maxUnreadCount, listRef })}>
    <SlotsProvider slots={slots}>
      <List />
    </SlotsProvider>
  </ChannelsContext>
);
