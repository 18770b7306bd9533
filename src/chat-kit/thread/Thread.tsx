/*
 * Shows a thread: the parent message on top, its replies in a list and the input for another.
 * `Replies` gets them from `useReplies` and gives everything below it a target and a `goToMessage`
 * of the thread's own. `LoadedReplies` then chooses between the list and a sign of loading or
 * failure, and `ReplyList` draws the rows and handles scrolling. The channel itself comes from the
 * surrounding `ChannelContext`.
 */
import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { type ReactElement, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { tapsBesideKeyboard } from '../../Components/lists/keyboardInList';
import type { ChatMessage } from '../../platform/chat/records';
import { useChatContext } from '../base/ChatContext';
import { useUnchanged } from '../base/useUnchanged';
import { ChannelContext, useChannelContext } from '../channel/ChannelContext';
import { TargetContext } from '../channel/TargetContext';
import { useIsGroup } from '../channel/useIsGroup';
import { useTargetedMessage } from '../channel/useTargetedMessage';
import { type MessageRow, messageRows } from '../message/messageRows';
import { MessageInput } from '../messageInput/MessageInput';
import { EncryptionNotice } from '../messageList/EncryptionNotice';
import { InlineNotice } from '../messageList/InlineNotice';
import { LoadingErrorIndicator } from '../messageList/LoadingErrorIndicator';
import { LoadingIndicator } from '../messageList/LoadingIndicator';
import { NetworkDownIndicator } from '../messageList/NetworkDownIndicator';
import { NewestButton } from '../messageList/NewestButton';
import { Row, USUAL_HEIGHT } from '../messageList/Row';
import { ROOM_FOR_TYPING, TypingIndicator } from '../messageList/TypingIndicator';
import { useIsAtEnd, useJumps, useOwnNews, useSteadyEnd } from '../messageList/usePlaceInList';
import { ThreadHeader } from './ThreadHeader';
import { useReplies } from './useReplies';

/**
 * Keyed by message and not by position, so a row stays the same one when older replies are put
 * above it.
 */
const keyOf = ({ message }: MessageRow) => message.id;

/** The answers to a message, and where another is written */
export const Thread = ({ parent }: { parent: ChatMessage }) => (
  <>
    <NetworkDownIndicator />
    <Replies parent={parent} />
    <TypingIndicator channel={useChannelContext().channel} thread={parent} />
    <MessageInput />
  </>
);

/**
 * The typing line and the input stand outside these providers, so they still get the channel's own
 * `goToMessage`.
 */
const Replies = ({ parent }: { parent: ChatMessage }) => {
  const outside = useChannelContext();
  const { channel } = outside;
  const { bring, ...replies } = useReplies(channel, parent.id);
  // Below a thread the channel stays where it is.
  const { targetedMessage, goToMessage } = useTargetedMessage(bring);
  // The spread makes a new record at each drawing; `useUnchanged` hands out the old one while its
  // entries are the same, which spares the readers of the context.
  return (
    <ChannelContext value={useUnchanged({ ...outside, goToMessage })}>
      <TargetContext value={targetedMessage}>
        <LoadedReplies parent={parent} {...replies} />
      </TargetContext>
    </ChannelContext>
  );
};

type LoadedProps = { parent: ChatMessage } & Omit<ReturnType<typeof useReplies>, 'bring'>;

const LoadedReplies = ({ parent, replies, status, reload, loadOlder }: LoadedProps) => {
  const { channel } = useChannelContext();
  const { isOnline } = useChatContext();
  const isGroup = useIsGroup(channel);
  // Compared with `false`, so a connection that isn't known yet brings no notice. Offline with 3
  // of 5 replies at hand the notice appears, with all 5 it doesn't.
  const lacksSome = isOnline === false && replies.length < (parent.reply_count ?? 0);
  const header = (
    <>
      <ThreadHeader parent={parent} isGroup={isGroup} />
      {lacksSome ? <InlineNotice tx="Channel.olderLater" /> : <EncryptionNotice />}
    </>
  );
  // Replies at hand are shown whatever the status is, so a failed reload doesn't hide them. A
  // parent that counts no replies gets the empty list at once, without a sign of loading.
  if (replies.length > 0 || !parent.reply_count)
    return <ReplyList parent={parent} replies={replies} header={header} loadOlder={loadOlder} />;
  return (
    <>
      {header}
      {status === 'failed' ? (
        <LoadingErrorIndicator listType="message" retry={reload} />
      ) : (
        <LoadingIndicator />
      )}
    </>
  );
};

type ReplyListProps = {
  parent: ChatMessage;
  replies: ChatMessage[];
  header: ReactElement;
  loadOlder: () => void;
};

const ReplyList = ({ parent, replies, header, loadOlder }: ReplyListProps) => {
  const { channel } = useChannelContext();
  const isGroup = useIsGroup(channel);
  // Made anew only when the replies change, so other drawings leave the list its data.
  const rows = useMemo(() => messageRows(replies, []), [replies]);

  const list = useRef<LegendListRef>(null);
  const isAtEnd = useIsAtEnd(list, true);
  // `useSteadyEnd` below needs what this hook returns, so their order matters.
  const sentAt = useOwnNews(list, replies);
  useJumps(list, parent.id);
  // These props are spread last on the list and win over equal ones before them.
  const steadyEnd = useSteadyEnd(list, sentAt);
  return (
    <>
      <LegendList
        ref={list}
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item }) => <Row row={item} isGroup={isGroup} />}
        estimatedItemSize={USUAL_HEIGHT}
        ListHeaderComponent={header}
        recycleItems
        initialScrollAtEnd
        maintainVisibleContentPosition
        maintainScrollAtEnd={{ animated: false }}
        onStartReached={loadOlder}
        {...tapsBesideKeyboard}
        style={styles.list}
        contentContainerStyle={styles.content}
        {...steadyEnd}
      />
      {isAtEnd ? null : (
        <NewestButton onPress={() => void list.current?.scrollToEnd({ animated: false })} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { paddingBottom: ROOM_FOR_TYPING },
});
