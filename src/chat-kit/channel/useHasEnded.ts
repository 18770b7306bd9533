import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatRequestError } from '../../platform/chat/records';
import { useHeard } from '../base/useHeard';

const REFUSALS = [403, 404];

type Loading = { error?: unknown; reload(): void };

/** Whether the channel is gone, or the doctor is no member of it until he is let in again. */
export const useHasEnded = (channel: ChatChannel, { error, reload }: Loading) => {
  const status = (error as ChatRequestError | undefined)?.response?.status ?? 0;
  const isRefused = REFUSALS.includes(status);
  const hasEnded = useHeard(channel, () => channel.hasEnded) || isRefused;
  useEffect(() => {
    if (!hasEnded) return;
    const subscription = channel.on('notification.added_to_channel', reload);
    return () => subscription.unsubscribe();
  }, [channel, hasEnded, reload]);
  return hasEnded;
};
