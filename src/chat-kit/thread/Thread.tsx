import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useEffect, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ChatMessage } from '../../platform/chat/records';
import { useChannelContext } from '../channel/ChannelContext';
import { MessageInput } from '../composer/MessageInput';
import { useMessageInputContext } from '../composer/MessageInputContext';
import { MessageInputProvider } from '../composer/MessageInputProvider';
import { LoadingErrorIndicator } from '../messageList/LoadingErrorIndicator';
import { LoadingIndicator } from '../messageList/LoadingIndicator';
import { type MessageRow, messageRows } from '../messageList/messageRows';
import { Row } from '../messageList/Row';
import { useChatClient } from '../root/ChatContext';
import { useHeard } from '../root/useHeard';
import { ThreadContext } from './ThreadContext';
import { ThreadHeader } from './ThreadHeader';
import { useReplies } from './useReplies';

const keyOf = ({ message }: MessageRow) => message.id;

type Props = {
  /** The message that is answered */
  parent: ChatMessage;
  /** Whether the thread is what the doctor sees */
  isActive: boolean;
};

/** The answers to one message, and where another is written */
export const Thread = ({ parent, isActive }: Props) => (
  <ThreadContext value={parent.id}>
    <Replies parent={parent} />
    <MessageInputProvider threadId={parent.id} isActive={isActive}>
      <FocusAtStart />
      <MessageInput threadList />
    </MessageInputProvider>
  </ThreadContext>
);

const FocusAtStart = () => {
  const { inputBox } = useMessageInputContext();
  useEffect(() => inputBox.current?.focus(), [inputBox]);
  return null;
};

const Replies = ({ parent }: { parent: ChatMessage }) => {
  const { channel } = useChannelContext();
  const { userID } = useChatClient();
  const { replies, status, reload, loadOlder } = useReplies(channel, parent.id);
  const read = useHeard(channel, () => channel.state.read);
  const isGroup = useHeard(channel, () => Object.keys(channel.state.members).length > 2);
  const rows = useMemo(() => messageRows(replies, read, userID), [replies, read, userID]);

  // His own answer brings the doctor to the end, wherever he reads.
  const list = useRef<LegendListRef>(null);
  const last = replies.at(-1);
  const isOwnNew = last?.status === 'sending' && last.user?.id === userID;
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each answer
  useEffect(() => {
    if (isOwnNew) void list.current?.scrollToEnd({ animated: false });
  }, [isOwnNew, last?.id]);

  const header = <ThreadHeader parent={parent} isGroup={isGroup} />;
  if (rows.length === 0 && parent.reply_count)
    return (
      <>
        {header}
        {status === 'failed' ? (
          <LoadingErrorIndicator listType="message" retry={reload} />
        ) : (
          <LoadingIndicator listType="message" />
        )}
      </>
    );
  return (
    <LegendList
      ref={list}
      data={rows}
      keyExtractor={keyOf}
      renderItem={({ item }) => <Row row={item} isGroup={isGroup} />}
      estimatedItemSize={70}
      ListHeaderComponent={header}
      recycleItems
      initialScrollAtEnd
      maintainVisibleContentPosition
      maintainScrollAtEnd={{ animated: false }}
      onStartReached={loadOlder}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    />
  );
};

const styles = StyleSheet.create({ list: { flex: 1 } });
