import { useEffect, useMemo, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { MessagePaging } from '../../platform/chat/records';
import { useChatContext } from '../root/ChatContext';

const PAGE = 25;

/**
 * Loads the messages of a channel: first what the phone has, then what the service has, and pages
 * on as the doctor scrolls. A channel that was opened without a connection loads once there is one.
 */
export const useMessagePages = (channel: ChatChannel, messageId?: string) => {
  const { offlineStore, isOnline } = useChatContext();
  const [error, setError] = useState<unknown>();
  const [isLoading, setLoading] = useState(!channel.isLoaded);
  const canAsk = isOnline !== false;

  const pages = useMemo(() => {
    const load = async () => {
      const holds = (id: string) => channel.state.messages.some((message) => message.id === id);
      setError(undefined);
      try {
        if (!channel.initialized) await offlineStore?.loadMessages(channel);
        if (channel.state.messages.length > 0) setLoading(false);
        if (canAsk && !channel.initialized) await channel.watch();
        if (messageId && !holds(messageId)) await channel.loadMessages(messageId);
      } catch (failure) {
        setError(failure);
      }
      setLoading(false);
    };

    let isPaging = false;
    /** The oldest message once the service has none before it */
    let first: string | undefined;
    const turn = async (messages: MessagePaging) => {
      if (isPaging) return;
      isPaging = true;
      try {
        if (canAsk && channel.initialized) await channel.query({ messages });
        else if (messages.id_lt) await offlineStore?.loadMessages(channel, messages);
      } catch {
        // Scrolling on tries it again.
      }
      isPaging = false;
    };

    return {
      reload: () => void load(),
      async loadMore() {
        const [oldest] = channel.state.messages;
        if (!oldest || oldest.id === first) return;
        await turn({ limit: PAGE, id_lt: oldest.id });
        if (canAsk && channel.state.messages[0]?.id === oldest.id) first = oldest.id;
      },
      async loadMoreRecent() {
        const newest = channel.state.messages.at(-1);
        if (newest && !channel.isUpToDate) await turn({ limit: PAGE, id_gte: newest.id });
      },
    };
  }, [channel, offlineStore, canAsk, messageId]);

  useEffect(() => pages.reload(), [pages]);

  return { error, isLoading, ...pages };
};
