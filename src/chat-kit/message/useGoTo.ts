import { findMessage } from '../../platform/chat/findMessage';
import type { ChatMessage } from '../../platform/chat/records';
import { useChannelContext } from '../channel/ChannelContext';
import { useThreadId } from '../channel/ThreadContext';

/** Leads to a message that another one quotes, or from the channel into the thread where it stands. */
export const useGoTo = (message?: ChatMessage) => {
  const { channel, goToMessage, openThread } = useChannelContext();
  const isInThread = !!useThreadId();
  if (!message) return undefined;
  const { id, parent_id, show_in_channel } = message;

  return () => {
    if (isInThread || !parent_id || show_in_channel) return void goToMessage(id);
    const parent = findMessage(channel.state, parent_id);
    if (parent) openThread(parent);
    else void goToMessage(parent_id);
  };
};
