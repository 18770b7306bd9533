import { useEffect } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatRequestError } from '../../platform/chat/records';
import { useHeard } from '../base/useHeard';

const REFUSALS = [403, 404];

/** Whether the doctor can't read the channel, by the failure to load it */
export const isOut = (failure: unknown) =>
  REFUSALS.includes((failure as ChatRequestError | undefined)?.response?.status ?? 0);

type Loading = { error?: unknown; reload(): void };

/** Whether the channel is gone, or the doctor is no member of it until he is let in again. */
export const useHasEnded = (channel: ChatChannel, { error, reload }: Loading) => {
  const hasEnded = useHeard(channel, () => channel.hasEnded) || isOut(error);
  useEffect(() => {
    if (!hasEnded) return;
    const subscription = channel.on('notification.added_to_channel', reload);
    return () => subscription.unsubscribe();
  }, [channel, hasEnded, reload]);
  return hasEnded;
};
