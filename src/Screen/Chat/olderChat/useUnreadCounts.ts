/*
 * While the service is connected, raises the unread count in the store for each message that
 * somebody else writes.
 */
import { useEffect } from 'react';
import { isAuthor } from '../../../platform/olderChat/isAuthor';
import { TwilioService } from '../../../platform/olderChat/TwilioService';
import { updateChatList } from '../../../store/actions';
import { store } from '../../../store/store';
import { countMessage } from './records';
import { useIsConnected } from './useChat';

/** What colleagues write while the list is open counts at once. */
export const useUnreadCounts = () => {
  const isConnected = useIsConnected();
  useEffect(() => {
    const client = isConnected ? TwilioService.chatClient : null;
    const messages = client?.on('messageAdded', ({ author, conversationSid }) => {
      // The doctor's own messages must not count as unread.
      if (isAuthor(author, client.user.identity)) return;
      // The lists are read when the message comes. If they were captured when the effect ran, two
      // messages in a row would both turn 3 into 4.
      const { direct, group } = store.getState().chatReducer.listChat;
      store.dispatch(
        updateChatList({
          direct: countMessage(direct, conversationSid),
          group: countMessage(group, conversationSid),
        }),
      );
    });
    return () => messages?.remove();
  }, [isConnected]);
};
