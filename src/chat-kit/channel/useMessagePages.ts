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
  const [hasOlder, setHasOlder] = useState(true);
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
    /** The doctor scrolls faster than the pages come. */
    let isInHurry = false;
    /** Tells whether the service has answered. */
    const turn = async (messages: MessagePaging) => {
      if (isPaging) return false;
      isPaging = true;
      const isAsked = canAsk && channel.initialized;
      try {
        if (isAsked) await channel.query({ messages });
        else if (messages.id_lt) await offlineStore?.loadMessages(channel, messages);
        return isAsked;
      } catch {
        // Scrolling on tries it again.
        return false;
      } finally {
        isPaging = false;
      }
    };

    const pages = {
      reload: () => void load(),
      async loadMore(): Promise<void> {
        const [oldest] = channel.state.messages;
        isInHurry = isPaging;
        if (!oldest || isPaging) return;
        const isAnswered = await turn({ limit: PAGE, id_lt: oldest.id });
        if (isAnswered && channel.state.messages[0]?.id === oldest.id) setHasOlder(false);
        else if (isInHurry) await pages.loadMore();
      },
      async loadMoreRecent() {
        const newest = channel.state.messages.at(-1);
        if (newest && !channel.isUpToDate) await turn({ limit: PAGE, id_gte: newest.id });
      },
    };
    return pages;
  }, [channel, offlineStore, canAsk, messageId]);

  useEffect(() => pages.reload(), [pages]);

  return { error, isLoading, hasOlder, ...pages };
};
