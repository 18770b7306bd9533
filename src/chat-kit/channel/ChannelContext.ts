import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, MessageToSend } from '../../platform/chat/records';
import { createKitContext, useProvided } from '../root/kitContext';

export type ChannelContextValue = {
  channel: ChatChannel;
  /** Why the messages couldn't be loaded. */
  error?: unknown;
  isLoading: boolean;
  /** Unless the first message of the channel is loaded. */
  hasOlder: boolean;
  reload(): void;
  loadMore(): void;
  loadMoreRecent(): void;
  /** Ends once the message is safe: written down, or sent. */
  sendMessage(message: MessageToSend): Promise<void>;
  retrySendMessage(message: ChatMessage): Promise<void>;
  editMessage(message: MessageToSend & { id: string }): Promise<unknown>;
};

export const ChannelContext = createKitContext<ChannelContextValue>();

export const useChannelContext = () => useProvided(ChannelContext, 'ChannelContext', 'Channel');
