import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo, useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { FontPicker } from '../../Image/FontPicker';
import { translate } from '../../i18n/i18n';
import { moment } from '../../utils/dates';
import { useChannelContext } from '../channel/ChannelContext';
import { Message } from '../message/Message';
import { useChatClient } from '../root/ChatContext';
import { useTheme } from '../root/theme';
import { useHeard } from '../root/useHeard';
import { EncryptionNotice } from './EncryptionNotice';
import { LoadingErrorIndicator } from './LoadingErrorIndicator';
import { LoadingIndicator } from './LoadingIndicator';
import { type MessageRow, messageRows } from './messageRows';
import { NewestButton } from './NewestButton';
import { useFirstTexts } from './useFirstTexts';

/** Points above the end that still count as the end */
const NEAR = 40;

const keyOf = ({ message }: MessageRow) => message.id;
const kindOf = ({ message }: MessageRow) => (message.attachments?.length ? 'files' : 'text');

const dayText = (day: Date) =>
  moment(day).isSame(moment(), 'day')
    ? translate('calendar.today')
    : moment(day).format('DD/MM/YYYY');

/** The channel is read once the doctor has its newest message before him. */
const useReadMark = (isAtEnd: boolean) => {
  const { channel } = useChannelContext();
  const isFocused = useIsFocused();
  const unread = useHeard(channel, () => channel.countUnread());
  const isSeen = isFocused && isAtEnd && unread > 0 && channel.isUpToDate;
  useEffect(() => {
    if (isSeen) channel.markRead().catch(() => {});
  }, [isSeen, channel]);
};

/** The messages of the channel around it */
export const MessageList = ({ messageId }: { messageId?: string }) => {
  const context = useChannelContext();
  const { channel, error, isLoading, reload } = context;
  const hasMessages = useHeard(channel, () => channel.state.messages.length > 0);
  const isReadable = useFirstTexts(channel, hasMessages);
  if (hasMessages)
    return isReadable ? <Messages messageId={messageId} /> : <View style={styles.list} />;
  if (isLoading) return <LoadingIndicator listType="message" />;
  if (error) return <LoadingErrorIndicator listType="message" retry={reload} />;
  return (
    <View style={styles.list}>
      <EncryptionNotice />
    </View>
  );
};

const Messages = ({ messageId }: { messageId?: string }) => {
  const { channel, hasOlder, loadMore, loadMoreRecent } = useChannelContext();
  const client = useChatClient();
  const messages = useHeard(channel, () => channel.state.messages);
  const read = useHeard(channel, () => channel.state.read);
  const isLive = useHeard(channel, () => channel.isUpToDate);
  const isGroup = useHeard(channel, () => Object.keys(channel.state.members).length > 2);
  const rows = useMemo(
    () => messageRows(messages, read, client.userID),
    [messages, read, client.userID],
  );

  const list = useRef<LegendListRef>(null);
  const height = useRef(0);
  const [isAtEnd, setAtEnd] = useState(!messageId);
  useReadMark(isAtEnd);

  const [start] = useState(() => {
    const index = messages.findIndex(({ id }) => id === messageId);
    return index < 0
      ? { initialScrollAtEnd: true }
      : { initialScrollIndex: { index, viewPosition: 0.5 } };
  });

  // His own message brings the doctor to the end, wherever he reads.
  const last = messages.at(-1);
  const isOwnNew = last?.status === 'sending' && last.user?.id === client.userID;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each message
  useEffect(() => {
    if (isOwnNew) void list.current?.scrollToEnd({ animated: false });
  }, [isOwnNew, last?.id]);

  // Who reads the newest messages keeps them in view when rows or the composer grow, and who reads
  // further up keeps his lines above the keyboard.
  const stayAtEnd = () => {
    if (list.current?.getState().isFollowingEnd) void list.current.scrollToEnd({ animated: false });
  };
  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const former = height.current;
    height.current = layout.height;
    const state = list.current?.getState();
    if (!former || !state || former === layout.height) return;
    const wasAtEnd = state.scroll + former > state.contentLength - NEAR;
    const offset = state.scroll + former - layout.height;
    if (wasAtEnd) void list.current?.scrollToEnd({ animated: false });
    else void list.current?.scrollToOffset({ offset, animated: false });
  };

  const goToNewest = async () => {
    if (!channel.isUpToDate) await channel.loadMessages('latest').catch(() => {});
    await list.current?.scrollToEnd({ animated: false });
  };

  return (
    <>
      <LegendList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        getItemType={kindOf}
        renderItem={({ item }) => <Row row={item} isGroup={isGroup} />}
        estimatedItemSize={70}
        ListHeaderComponent={hasOlder ? null : EncryptionNotice}
        recycleItems
        alignItemsAtEnd
        maintainVisibleContentPosition
        maintainScrollAtEnd={isLive && { animated: false }}
        // Texts that are decrypted just now make several rows higher at once.
        maintainScrollAtEndThreshold={0.3}
        onStartReached={loadMore}
        onStartReachedThreshold={3}
        onEndReached={isLive ? undefined : loadMoreRecent}
        onScroll={() => setAtEnd(!!list.current?.getState().isAtEnd)}
        scrollEventThrottle={100}
        onLayout={onLayout}
        onItemSizeChanged={stayAtEnd}
        keyboardShouldPersistTaps="handled"
        style={styles.list}
        {...start}
      />
      {isAtEnd ? null : <NewestButton channel={channel} onPress={goToNewest} />}
    </>
  );
};

const Row = ({ row, isGroup }: { row: MessageRow; isGroup: boolean }) => {
  const { colors } = useTheme().theme;
  return (
    <>
      {row.dateSeparator ? (
        <Text style={[styles.day, { backgroundColor: colors.grey_whisper, color: colors.grey }]}>
          {dayText(row.dateSeparator)}
        </Text>
      ) : null}
      <Message row={row} isGroup={isGroup} />
    </>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  day: {
    alignSelf: 'center',
    borderRadius: 10,
    fontFamily: FontPicker.normal,
    fontSize: 12,
    marginVertical: 12,
    overflow: 'hidden',
    paddingHorizontal: 12,
    paddingVertical: 3,
  },
});
