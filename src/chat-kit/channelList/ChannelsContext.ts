import type { LegendListRef } from '@legendapp/list/react-native';
import { type ComponentType, type Ref, useMemo } from 'react';
import { useStore } from 'zustand';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../base/ChatContext';
import { createKitContext, useProvided } from '../base/kitContext';
import type { ChannelPreviewProps } from './channelPreviewProps';

export type ChannelListOptions = {
  /** Keep it the same function between redraws. */
  onSelect?: (channel: ChatChannel) => void;
  listRef?: Ref<LegendListRef>;
  /** In place of the kit's own row */
  Preview?: ComponentType<ChannelPreviewProps>;
};

/** Nothing in it changes while the list is shown. */
export const ChannelsContext = createKitContext<ChannelListOptions>();

export const useChannelListOptions = () =>
  useProvided(ChannelsContext, 'ChannelsContext', 'ChannelList');

/** For what is shown only to a doctor who is signed in to the chat. */
export const usePagedChannels = () => {
  const { paged } = useChatContext();
  if (!paged) throw new Error('The doctor is not signed in to the chat');
  return paged;
};

/** The channels of the doctor and how they are being loaded. */
export const useChannelsContext = () => {
  const paged = usePagedChannels();
  const { channels, unsent, error, kind } = useStore(paged.state);
  // What he has written stays in sight, also when he belongs to the conversation no more.
  const listed = useMemo(
    () => channels && [...unsent.filter((one) => !channels.includes(one)), ...channels],
    [channels, unsent],
  );
  return {
    channels: listed,
    error,
    loadingChannels: !channels && !error,
    loadingNextPage: kind === 'loadChannels',
    refreshing: kind === 'refresh',
    loadNextPage: paged.loadNextPage,
    refreshList: paged.refreshList,
    reloadList: paged.reloadList,
  };
};
