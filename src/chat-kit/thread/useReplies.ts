import { useCallback, useEffect, useRef, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { isUnsent } from '../../platform/chat/isUnsent';
import type { ChatMessage } from '../../platform/chat/records';
import { useChatContext } from '../base/ChatContext';
import { useHeard } from '../base/useHeard';
import { TRY_AGAIN_AFTER, useRetries } from '../channel/useRetries';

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
  const live = useHeard(channel, () => channel.state.threads.get(parentId) ?? NONE);
  const [held, hold] = useState(live);
  const [status, setStatus] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [hasOlder, setHasOlder] = useState(false);

  if (status === 'loaded' && isOnline === false) setStatus('failed');
  else if (status === 'loaded' && held !== live) hold(live);

  // One that wasn't sent yet may be deleted while the others can't be loaded.
  useEffect(() => {
    const { unsubscribe } = channel.on('message.gone', ({ message_id }) =>
      hold((before) => before.filter(({ id }) => id !== message_id)),
    );
    return unsubscribe;
  }, [channel]);

  const shown = useRef(NONE);

  /** Pages back until the channel has an answer. Fails when that can't be done now. */
  const loadBackTo = useCallback(
    async (id?: string, isFromNewest = false) => {
      const loaded = () => channel.state.threads.get(parentId) ?? NONE;
      let before = isFromNewest ? undefined : loaded()[0]?.id;
      let mayHold = true;
      while (mayHold) {
        const { messages } = await channel.getReplies(parentId, { limit: PAGE, id_lt: before });
        const hasMore = messages.length === PAGE;
        setHasOlder(hasMore);
        mayHold = hasMore && !!id && !loaded().some((reply) => reply.id === id);
        before = loaded()[0]?.id;
      }
    },
    [channel, parentId],
  );

  const reload = useCallback(async () => {
    setStatus('loading');
    if (!channel.state.threads.get(parentId)?.some((reply) => !isUnsent(reply))) {
      // As many as the service will give: older ones that come while the list opens would push it up.
      await offlineStore?.loadReplies(channel, parentId, PAGE);
      const stored = channel.state.threads.get(parentId);
      if (stored?.length) hold((before) => join(before, stored));
    }
    try {
      // As far back as the doctor has read
      await loadBackTo(shown.current.find((reply) => !isUnsent(reply))?.id, true);
      setStatus('loaded');
    } catch {
      setStatus('failed');
    }
  }, [channel, parentId, offlineStore, loadBackTo]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a connection that is back brings more
  useEffect(() => {
    void reload();
  }, [isOnline, reload]);

  const untilDone = useRetries();
  const loadOlder = async () => {
    if (hasOlder && live.length > 0 && status === 'loaded') await untilDone(() => loadBackTo());
  };

  const replies = status === 'loaded' ? live : join(held, live);

  useEffect(() => {
    shown.current = replies;
  });
  const bring = useCallback(
    async (id: string) => {
      const isShown = id === parentId || shown.current.some((reply) => reply.id === id);
      if (!isShown) await loadBackTo(id);
    },
    [parentId, loadBackTo],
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
