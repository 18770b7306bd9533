import { useEffect, useMemo, useRef, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { isUnsent } from '../../platform/chat/isUnsent';
import type { MessagePaging } from '../../platform/chat/records';
import { unlessRefused } from '../../platform/chatStore/unlessRefused';
import { useChatContext } from '../base/ChatContext';
import { useHeard } from '../base/useHeard';
import { findFirstUnread, loadFirstUnread, PAGE } from './firstUnread';
import { useRetries } from './useRetries';

/**
 * Where the list starts: at a message, or at the newest one. `number` grows with each jump, so that
 * the list starts anew.
 */
export type Place = {
  id?: string;
  number: number;
  /** The doctor has gone to the newest message himself. */
  isChosen?: boolean;
};

const holds = ({ state }: ChatChannel, id: string) =>
  state.messages.some((message) => message.id === id);

type Wanted = {
  messageId?: string;
  /** Only a thread is shown. The channel may still be open below it and must keep its place. */
  threadList?: boolean;
};

/**
 * Loads the messages of a channel: first from the phone's store, then from the service, and further
 * pages as the doctor scrolls. Messages missed without a connection are added once it is back.
 */
export const useMessagePages = (channel: ChatChannel, { messageId, threadList }: Wanted) => {
  const { offlineStore, isOnline } = useChatContext();
  const [error, setError] = useState<unknown>();
  const [place, setPlace] = useState<Place>();
  const isFound = useRef(false);
  const untilDone = useRetries();
  const hasOlder = useHeard(channel, () => !channel.state.reachesFirst);
  const canAsk = isOnline !== false;

  useEffect(() => channel.open(), [channel]);

  const pages = useMemo(() => {
    const begin = (id?: string, isChosen?: boolean) =>
      setPlace((held) => ({ id, isChosen, number: (held?.number ?? 0) + 1 }));

    /** Loads the newest messages if only an older part is loaded. Returns whether it had to. */
    const loadNewest = async () => {
      if (channel.isUpToDate) return false;
      if (canAsk || !offlineStore) await channel.loadMessages('latest');
      else await offlineStore.loadMessages(channel);
      return true;
    };

    /** If the wanted message can't be loaded, the list starts at the newest one. */
    const findPlace = async (id?: string) => {
      try {
        if (id && !holds(channel, id)) await unlessRefused(channel.loadMessages(id));
        // The doctor may last have looked at an older part.
        if (!id && !findFirstUnread(channel)) await loadNewest();
        if (!id) await loadFirstUnread(channel, canAsk ? undefined : offlineStore);
        isFound.current = true;
      } finally {
        begin(id ?? findFirstUnread(channel));
      }
    };

    const load = async () => {
      setError(undefined);
      void offlineStore?.showUnsent(channel);
      try {
        if (!channel.initialized) await offlineStore?.loadMessages(channel);
        const isEmpty = channel.state.messages.length === 0;
        if (isEmpty && !canAsk && !channel.initialized) throw new Error('There is no connection');
        if (isEmpty && canAsk) await channel.catchUp();
        if (!isFound.current && !threadList) await findPlace(messageId);
        const isBehind = !channel.initialized || channel.state.isBehind;
        if (canAsk && isBehind) await channel.catchUp();
      } catch (failure) {
        setError(failure);
      }
    };

    /** Loads page after page for as long as the list asks for more meanwhile. */
    const pager = (next: () => MessagePaging | undefined) => {
      let isPaging = false;
      let isAsked = false;
      return async () => {
        isAsked = true;
        if (isPaging) return;
        isPaging = true;
        while (isAsked) {
          isAsked = false;
          const messages = next();
          if (messages)
            await untilDone(async () => {
              if (canAsk && channel.initialized) await unlessRefused(channel.query({ messages }));
              else await offlineStore?.loadMessages(channel, messages);
            });
        }
        isPaging = false;
      };
    };

    return {
      reload: () => void load(),
      loadMore: pager(() => {
        // The service doesn't know unsent messages, so it can't page from them.
        const oldest = channel.state.messages.find((message) => !isUnsent(message));
        return oldest && !channel.state.reachesFirst
          ? { limit: PAGE, id_lt: oldest.id }
          : undefined;
      }),
      loadMoreRecent: pager(() => {
        const newest = canAsk ? channel.state.lastSure : channel.state.lastLoaded;
        return newest && !channel.isUpToDate ? { limit: PAGE, id_gte: newest.id } : undefined;
      }),
      /** Loads the part of the channel around a message. Rejects if that fails. */
      async bring(id: string) {
        if (holds(channel, id)) return;
        await channel.loadMessages(id);
        begin(id);
      },
      /** Shows what is new, as if the doctor had just opened the channel. */
      bringNews: () => void findPlace().catch(() => {}),
      async bringNewest() {
        const isOther = await loadNewest();
        if (isOther) begin(undefined, true);
        return isOther;
      },
    };
  }, [channel, offlineStore, canAsk, messageId, threadList, untilDone]);

  useEffect(() => pages.reload(), [pages]);

  return { error, place, hasOlder, ...pages };
};
