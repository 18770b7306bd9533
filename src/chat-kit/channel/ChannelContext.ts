import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, MessageToSend } from '../../platform/chat/records';
import { createKitContext, useProvided } from '../root/kitContext';
import type { Place } from './useMessagePages';

export type ChannelContextValue = {
  channel: ChatChannel;
  /** Why messages couldn't be loaded. */
  error?: unknown;
  /** Absent until it is known where the doctor begins to read. */
  place?: Place;
  /** Unless the first message of the channel is loaded. */
  hasOlder: boolean;
  reload(): void;
  loadMore(): void;
  loadMoreRecent(): void;
  /**
   * From now on the message stands in the conversation and says itself what becomes of it. One
   * that `wasDraft` is no longer being written.
   */
  sendMessage(message: MessageToSend, wasDraft?: boolean): void;
  retrySendMessage(message: ChatMessage): Promise<void>;
  editMessage(message: MessageToSend & { id: string }): Promise<unknown>;
  deleteMessage(message: ChatMessage): Promise<void>;
  /** Forgets what the service wouldn't do with a message. */
  dropRefused(message: ChatMessage): Promise<void>;
  sendReaction(type: string, messageId: string): Promise<void>;
  deleteReaction(type: string, messageId: string): Promise<void>;
  /** Brings a message before the doctor, wherever in the conversation it stands. */
  goToMessage(id: string): Promise<void>;
  /** Loads the newest messages when others are shown. Tells whether the list begins anew. */
  bringNewest(): Promise<boolean>;
  openThread(message: ChatMessage): void;
};

export const ChannelContext = createKitContext<ChannelContextValue>();

export const useChannelContext = () => useProvided(ChannelContext, 'ChannelContext', 'Channel');
