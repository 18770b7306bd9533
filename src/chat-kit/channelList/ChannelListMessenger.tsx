/*
 * Draws the channels from the context as a recycling list of rows of one fixed height, with a bar
 * for errors laid over its top. Until there are channels it shows a skeleton, or an error with a
 * button to load again. Scrolling reports back to the paged channels how many rows have been
 * passed, and reaching the end asks for the next page.
 */
import { LegendList } from '@legendapp/list/react-native';
import { StyleSheet, View } from 'react-native';
import { ContainedRow } from '../../Components/lists/ContainedRow';
import { dragClosesKeyboard } from '../../Components/lists/keyboardInList';
import { useMovedRows } from '../../Components/lists/useMovedRows';
import { useIsInSight } from '../../navigation/useIsInSight';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { useChatContext } from '../base/ChatContext';
import { channelPreview, colors } from '../base/theme';
import { LoadingErrorIndicator } from '../messageList/LoadingErrorIndicator';
import { ChannelListLoadingIndicator } from './ChannelListLoadingIndicator';
import { ChannelPreview } from './ChannelPreview';
import { useChannelListOptions, useChannelsContext, usePagedChannels } from './ChannelsContext';
import { EmptyStateIndicator } from './EmptyStateIndicator';
import {
  ChannelListFooterLoadingIndicator,
  ChannelListHeaderErrorIndicator,
} from './listIndicators';

/**
 * One constant array, so that a list out of sight hands over the same empty value at each redraw.
 */
const noChannels: ChatChannel[] = [];
const keyOf = ({ cid }: ChatChannel) => cid;
const { height } = channelPreview;
/**
 * The list places rows by this number without measuring them, so a row must really be this high,
 * also one given as `Preview`.
 */
const sizeOf = () => height;
const row = ({ item }: { item: ChatChannel }) => (
  <ContainedRow>{() => <ChannelPreview channel={item} />}</ContainedRow>
);

/** A word over the first row when the list may not be up to date. A lost network is told above. */
const StatusBar = () => {
  // Only a plain `false` hides the bar; while `isOnline` is undefined, an error is still shown.
  const { isOnline } = useChatContext();
  const { error, refreshList } = useChannelsContext();
  return error && isOnline !== false ? (
    <ChannelListHeaderErrorIndicator onPress={refreshList} />
  ) : null;
};

export const ChannelListMessenger = () => {
  // `operations` keeps what is left over: `loadNextPage`, `refreshList` and `reloadList`.
  const { channels, error, loadingChannels, loadingNextPage, refreshing, ...operations } =
    useChannelsContext();
  const { listRef } = useChannelListOptions();
  const paged = usePagedChannels();
  // A chat that moves up while he writes in another one is no reason to ignore his taps there.
  useMovedRows((useIsInSight() && channels) || noChannels, keyOf);

  // The order matters: loading means neither channels nor an error, so missing channels after this
  // line mean that the first load failed. An error with channels present leaves the list in place,
  // under the bar.
  if (loadingChannels) return <ChannelListLoadingIndicator />;
  if (!channels) return <LoadingErrorIndicator listType="channel" retry={operations.reloadList} />;

  return (
    <View style={[styles.frame, { backgroundColor: colors.white }]}>
      <LegendList
        ref={listRef}
        data={channels}
        keyExtractor={keyOf}
        recycleItems
        renderItem={row}
        estimatedItemSize={height}
        getFixedItemSize={sizeOf}
        onScroll={({ nativeEvent }) => {
          // With rows 80 high, an offset of 200 gives 2: two rows are wholly out of sight above.
          // It is written straight to the object, so scrolling causes no redraw here.
          paged.passed = Math.floor(nativeEvent.contentOffset.y / height);
        }}
        onEndReached={operations.loadNextPage}
        onEndReachedThreshold={1}
        onRefresh={operations.refreshList}
        refreshing={refreshing}
        ListEmptyComponent={<EmptyStateIndicator />}
        ListFooterComponent={loadingNextPage ? <ChannelListFooterLoadingIndicator /> : null}
        {...dragClosesKeyboard}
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

/**
 * The bar is laid over the list, so its coming and going does not push the rows. `flexGrow` lets
 * the content fill the screen when the list is empty.
 */
const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { flexGrow: 1 },
  status: { position: 'absolute', top: 0, width: '100%' },
});
