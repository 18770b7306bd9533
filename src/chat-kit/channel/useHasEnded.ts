import { useEffect, useState } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import { CHANNEL_ENDS } from '../../platform/chat/channelEnds';
import type { ChatRequestError } from '../../platform/chat/records';

const REFUSALS = [403, 404];

/** Whether the channel is gone, or the doctor is no more one of its members. */
export const useHasEnded = (channel: ChatChannel, error: unknown) => {
  const [hasEnded, setEnded] = useState(false);
  useEffect(() => {
    const subscription = channel.on(({ type }) => {
      if (CHANNEL_ENDS.includes(type)) setEnded(true);
    });
    return () => subscription.unsubscribe();
  }, [channel]);
  const status = (error as ChatRequestError | undefined)?.response?.status ?? 0;
  return hasEnded || REFUSALS.includes(status);
};
