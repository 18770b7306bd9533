import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { ChatMessage } from '../../platform/chat/records';
import { useChannelContext } from '../channel/ChannelContext';
import { useIsGroup } from '../channel/useIsGroup';
import { MessageInput } from '../composer/MessageInput';
import { InlineNotice } from '../messageList/InlineNotice';
import { LoadingErrorIndicator } from '../messageList/LoadingErrorIndicator';
import { LoadingIndicator } from '../messageList/LoadingIndicator';
import { countReaders, type MessageRow, messageRows } from '../messageList/messageRows';
import { Row } from '../messageList/Row';
import { useReadMarks } from '../messageList/readMarks';
import { useOwnNews } from '../messageList/usePlaceInList';
import { useChatContext, useClient } from '../root/ChatContext';
import { ThreadContext } from './ThreadContext';
import { ThreadHeader } from './ThreadHeader';
import { useReplies } from './useReplies';

const keyOf = ({ message }: MessageRow) => message.id;

/** The answers to a message, and where another is written */
export const Thread = ({ parent }: { parent: ChatMessage }) => (
  <ThreadContext value={parent.id}>
    <Replies parent={parent} />
    <MessageInput />
  </ThreadContext>
);

const Replies = ({ parent }: { parent: ChatMessage }) => {
  const { channel } = useChannelContext();
  const { userID } = useClient();
  const { replies, status, reload, loadOlder } = useReplies(channel, parent.id);
  const readMarks = useReadMarks(channel);
  const isGroup = useIsGroup(channel);
  const rows = useMemo(() => messageRows(replies, readMarks, userID), [replies, readMarks, userID]);

  const list = useRef<LegendListRef>(null);
  useOwnNews(list, replies);

  const readBy = countReaders(parent, readMarks);
  const { isOnline } = useChatContext();
  const lacksSome = isOnline === false && replies.length < (parent.reply_count ?? 0);
  const header = (
    <>
      <ThreadHeader {...{ parent, readBy, isGroup }} />
      {lacksSome ? <InlineNotice tx="Channel.olderLater" /> : null}
    </>
  );
  if (rows.length === 0 && parent.reply_count)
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
