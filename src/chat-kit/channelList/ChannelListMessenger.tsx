import { LegendList } from '@legendapp/list/react-native';
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../root/ChatContext';
import { useSlot } from '../root/slots';
import { useTheme } from '../root/theme';
import { ChannelPreview } from './ChannelPreview';
import { useChannelListOptions, useChannelsContext, usePagedChannels } from './ChannelsContext';

const keyOf = ({ cid }: ChatChannel) => cid;
const row = ({ item }: { item: ChatChannel }) => <ChannelPreview channel={item} />;

/** A word over the first row when the list may not be up to date. */
const StatusBar = () => {
  const { isOnline } = useChatContext();
  const { error, refreshList } = useChannelsContext();
  const HeaderErrorIndicator = useSlot('HeaderErrorIndicator');
  const HeaderNetworkDownIndicator = useSlot('HeaderNetworkDownIndicator');
  if (isOnline === false) return <HeaderNetworkDownIndicator />;
  return error ? <HeaderErrorIndicator onPress={refreshList} /> : null;
};

export const ChannelListMessenger = () => {
  const { channels, error, loadingChannels, loadingNextPage, refreshing, ...operations } =
    useChannelsContext();
  const { colors, channelPreview } = useTheme().theme;
  const { listRef } = useChannelListOptions();
  const paged = usePagedChannels();
  const LoadingIndicator = useSlot('ChannelListLoadingIndicator');
  const LoadingErrorIndicator = useSlot('LoadingErrorIndicator');
  const EmptyStateIndicator = useSlot('EmptyStateIndicator');
  const FooterLoadingIndicator = useSlot('FooterLoadingIndicator');
  const { height } = channelPreview;
  const sizeOf = useCallback(() => height, [height]);

  if (loadingChannels) return <LoadingIndicator />;
  if (!channels) return <LoadingErrorIndicator listType="channel" retry={operations.reloadList} />;

  return (
    <View style={[styles.frame, { backgroundColor: colors.white_snow }]}>
      <LegendList
        ref={listRef}
        data={channels}
        keyExtractor={keyOf}
        recycleItems
        renderItem={row}
        estimatedItemSize={height}
        getFixedItemSize={sizeOf}
        onScroll={({ nativeEvent }) => {
          paged.passed = Math.floor(nativeEvent.contentOffset.y / height);
        }}
        onEndReached={operations.loadNextPage}
        onEndReachedThreshold={1}
        onRefresh={operations.refreshList}
        refreshing={refreshing}
        ListEmptyComponent={<EmptyStateIndicator listType="channel" />}
        ListFooterComponent={loadingNextPage ? <FooterLoadingIndicator /> : null}
        keyboardDismissMode="on-drag"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        style={styles.frame}
      />
      <View style={styles.status}>
        <StatusBar />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { flexGrow: 1 },
  status: { position: 'absolute', top: 0, width: '100%' },
});
