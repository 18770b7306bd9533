/*
 * Turns the channel's messages into rows and shows them in a recycling list that opens at a given
 * place. One ref to the list is shared by the hooks that watch and move it, and their order
 * matters: whether the end is in sight feeds the reading, the reading supplies the unread mark and
 * the way to forget it, and that goes on to the doctor's own news. Older and newer pages come
 * through the channel's context. Over the list lie the passing day and the button to the newest
 * message.
 */
import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useCallback, useDeferredValue, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainedRow } from '../../Components/lists/ContainedRow';
import { tapsBesideKeyboard } from '../../Components/lists/keyboardInList';
import { showAlert } from '../../utils/showAlert';
import { useIsShown } from '../../utils/useIsShown';
import { useChatContext } from '../base/ChatContext';
import { useHeard } from '../base/useHeard';
import { useChannelContext } from '../channel/ChannelContext';
import { useIsGroup } from '../channel/useIsGroup';
import type { Place } from '../channel/useMessagePages';
import { Spinner } from '../icons/Spinner';
import { type MessageRow, messageRows } from '../message/messageRows';
import { EncryptionNotice } from './EncryptionNotice';
import { createTopDay, FloatingDay } from './FloatingDay';
import { InlineNotice } from './InlineNotice';
import { NewestButton } from './NewestButton';
import { Row, USUAL_HEIGHT } from './Row';
import { useReadMarks } from './readMarks';
import { ROOM_FOR_TYPING } from './TypingIndicator';
import {
  IN_MIDDLE,
  NEAR_TOP,
  useBringInSight,
  useCatchUp,
  useIsAtEnd,
  useJumps,
  useNewerPages,
  useOwnNews,
  useSteadyEnd,
} from './usePlaceInList';
import { useReading } from './useReading';
import { useTextsAhead } from './useTextsAhead';

const keyOf = ({ message }: MessageRow) => message.id;
/**
 * Rows are recycled within one kind, so a row with attachments isn't reused for a plain text,
 * whose content differs much.
 */
const kindOf = ({ message }: MessageRow) => (message.attachments?.length ? 'files' : 'text');

const LoadingOlder = () => (
  <View style={styles.loading}>
    <Spinner />
  </View>
);

/** What stands before the first message that is here. With a connection older ones come by themselves. */
const Beginning = () => {
  const { hasOlder } = useChannelContext();
  const { isOnline } = useChatContext();
  // Nothing older is left, so this is the true beginning of the conversation.
  if (!hasOlder) return <EncryptionNotice />;
  // Compares with false, so a connection not known yet shows the wheel, not the notice.
  return isOnline === false ? <InlineNotice tx="Channel.olderLater" /> : <LoadingOlder />;
};

/** The loaded messages, the newest at the bottom */
export const Messages = ({ place }: { place: Place }) => {
  const { channel, error, loadMore, loadMoreRecent, bringNewest } = useChannelContext();
  const { isOnline } = useChatContext();
  const messages = useHeard(channel, () => channel.state.messages);
  useTextsAhead(channel, messages);
  const readMarks = useReadMarks(channel);
  // The last page joins before the list follows the newest message: whoever waited for that page
  // goes on where it begins.
  const isLive = useDeferredValue(useHeard(channel, () => channel.isUpToDate));
  const isGroup = useIsGroup(channel);
  // Just the id, so that a changed message object with the same id doesn't redraw the rows.
  const firstUnsure = useHeard(channel, () => channel.state.firstUnsure?.id);
  // With a connection what is missing comes by itself.
  const gapBefore = isOnline === false || error ? firstUnsure : undefined;

  const list = useRef<LegendListRef>(null);
  // Without a message to open at, the list begins at its end, so the first answer is yes.
  const isAtEnd = useIsAtEnd(list, !place.id);
  const isSettled = useCatchUp(list, channel, isAtEnd);
  // Reading at the end counts when three things hold: the end is in sight, the newest page is
  // loaded and the catching up is over. Otherwise the end of an older page would pass for the
  // newest message.
  const { unreadSince, forgetUnread } = useReading(
    channel,
    isAtEnd && isLive && isSettled,
    useBringInSight(list, channel, { isAtEnd, isChosen: place.isChosen }),
  );
  const sentAt = useOwnNews(list, messages, { isAtMessage: !!place.id, onNews: forgetUnread });
  const steadyEnd = useSteadyEnd(list, sentAt);
  useJumps(list);
  // Once the list is live there are no newer pages to fetch, so no loader is handed over.
  useNewerPages(list, messages, isLive ? undefined : loadMoreRecent);
  // Worked out anew when the messages, the read marks or the unread mark change, not with each
  // redraw.
  const rows = useMemo(
    () => messageRows(messages, readMarks, channel.ownId, unreadSince),
    [messages, readMarks, channel, unreadSince],
  );

  // Kept from the first drawing: later rows must not move the start. Another place gets a new
  // instance through the key in MessageList.
  const [start] = useState(() => {
    const index = rows.findIndex(({ message }) => message.id === place.id);
    // No id, or one that isn't among the rows, gives -1; then the list opens at its end.
    if (index < 0) return { initialScrollAtEnd: true };
    // The first unread message stands near the top, leaving room for those after it; any other
    // goes to the middle.
    const position = rows[index]?.isFirstUnread ? NEAR_TOP : IN_MIDDLE;
    return { initialScrollIndex: { index, ...position } };
  });

  const isShown = useIsShown();
  const goToNewest = async () => {
    try {
      // The list scrolls by itself when bringNewest gives nothing truthy.
      if (!(await bringNewest())) await list.current?.scrollToEnd({ animated: false });
    } catch {
      // Read after the waiting, through a ref, so it tells whether the list is shown now and not
      // when the button was pressed.
      if (isShown.current) showAlert('utils.alertConnection');
    }
  };

  // A store instead of React state: scrolling sets it often, and just FloatingDay listens, so the
  // list isn't redrawn. Each setting is a new object, which restarts the time that the label
  // stays.
  const [topDay] = useState(createTopDay);
  // Keeps its identity until the group or the gap changes, so other redraws of this component give
  // the list no new way to draw its rows.
  const renderItem = useCallback(
    ({ item }: { item: MessageRow }) => (
      <ContainedRow>
        {() => <Row row={item} isGroup={isGroup} isAfterGap={item.message.id === gapBefore} />}
      </ContainedRow>
    ),
    [isGroup, gapBefore],
  );
  // The end is held in sight only when live; otherwise a newer page joining below would pull the
  // reader along. Older pages are asked for three screen heights before the top. steadyEnd and
  // start come last, so their values win over equal props above.
  return (
    <>
      <LegendList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        getItemType={kindOf}
        renderItem={renderItem}
        estimatedItemSize={USUAL_HEIGHT}
        ListHeaderComponent={Beginning}
        recycleItems
        alignItemsAtEnd
        maintainVisibleContentPosition
        maintainScrollAtEnd={isLive && { animated: false }}
        maintainScrollAtEndThreshold={0.05}
        onStartReached={loadMore}
        onStartReachedThreshold={3}
        onEndReachedThreshold={2}
        onFirstVisibleItemChanged={({ item }) =>
          topDay.setState({ day: new Date(item.message.created_at) }, true)
        }
        {...tapsBesideKeyboard}
        style={styles.list}
        contentContainerStyle={styles.content}
        {...steadyEnd}
        {...start}
      />
      {isAtEnd ? null : <FloatingDay topDay={topDay} />}
      {isAtEnd && isLive ? null : <NewestButton channel={channel} onPress={goToNewest} />}
    </>
  );
};

/**
 * The room below the last message is kept free for the typing indicator, so that it covers no
 * text.
 */
const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: ROOM_FOR_TYPING },
  loading: { alignItems: 'center', height: 44, justifyContent: 'center' },
});
