import { useCallback, useEffect, useRef, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage } from '../../platform/chat/records';
import { TRY_AGAIN_AFTER, useRetries } from '../channel/useRetries';
import { useChatContext } from '../root/ChatContext';
import { useHeard } from '../root/useHeard';

const PAGE = 50;
const NONE: ChatMessage[] = [];

const join = (before: ChatMessage[], now: ChatMessage[]) => [
  ...before.filter(({ id }) => !now.some((reply) => reply.id === id)),
  ...now,
];

/**
 * The answers in a thread, the oldest first. The channel forgets them when the connection is lost,
 * for some may be missing then; the doctor reads on until they have been loaded anew.
 */
export const useReplies = (channel: ChatChannel, parentId: string) => {
  const { isOnline, offlineStore } = useChatContext();
  const live = useHeard(channel, () => channel.state.threads[parentId] ?? NONE);
  const [held, hold] = useState(live);
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [hasOlder, setHasOlder] = useState(false);

  if (status === 'loaded' && isOnline === false) setStatus('failed');
  else if (status === 'loaded' && held !== live) hold(live);

  const reload = useCallback(async () => {
    setStatus('loading');
    if (!channel.state.threads[parentId]?.length) {
      // As many as the service will give: older ones that come while the list opens would push it up.
      await offlineStore?.loadReplies(channel, parentId, PAGE);
      const stored = channel.state.threads[parentId];
      if (stored?.length) hold(stored);
    }
    try {
      const { messages } = await channel.getReplies(parentId, { limit: PAGE });
      setHasOlder(messages.length === PAGE);
      setStatus('loaded');
    } catch {
      setStatus('failed');
    }
  }, [channel, parentId, offlineStore]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a connection that is back brings more
  useEffect(() => {
    void reload();
  }, [isOnline, reload]);

  const untilDone = useRetries();
  const loadOlder = async () => {
    const [oldest] = live;
    if (!hasOlder || !oldest || status !== 'loaded') return;
    await untilDone(async () => {
      const paging = { limit: PAGE, id_lt: oldest.id };
      setHasOlder((await channel.getReplies(parentId, paging)).messages.length === PAGE);
    });
  };

  const replies = status === 'loaded' ? live : join(held, live);

  const shown = useRef(replies);
  useEffect(() => {
    shown.current = replies;
  });
  /** Loads the thread back to one of its answers. Fails when that can't be done now. */
  const bring = useCallback(
    async (id: string) => {
      const isIn = (found: ChatMessage[]) => found.some((reply) => reply.id === id);
      let mayHold = id !== parentId && !isIn(shown.current);
      while (mayHold) {
        const paging = { limit: PAGE, id_lt: channel.state.threads[parentId]?.[0]?.id };
        const { messages } = await channel.getReplies(parentId, paging);
        mayHold = messages.length === PAGE && !isIn(messages);
      }
    },
    [channel, parentId],
  );

  // Where there is nothing to read yet, he is asked.
  const isIncomplete = status === 'failed' && isOnline !== false && replies.length > 0;
  useEffect(() => {
    if (!isIncomplete) return;
    const timer = setTimeout(reload, TRY_AGAIN_AFTER);
    return () => clearTimeout(timer);
  }, [isIncomplete, reload]);

  return { replies, status, reload, loadOlder, bring };
};
