import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, MessageToSend } from '../../platform/chat/records';
import { createKitContext, useProvided } from '../base/kitContext';
import type { Place } from './useMessagePages';

export type ChannelContextValue = {
  channel: ChatChannel;
  /** Why messages couldn't be loaded. */
  error?: unknown;
  /** Where the list starts; absent until that is known */
  place?: Place;
  /** Whether there are older messages to load */
  hasOlder: boolean;
  reload(): void;
  loadMore(): void;
  loadMoreRecent(): void;
  /**
   * Sends a message. It appears in the conversation at once, and its `status` tells how far it is.
   * With `wasDraft`, the stored draft is deleted.
   */
  sendMessage(message: MessageToSend, wasDraft?: boolean): void;
  retrySendMessage(message: ChatMessage): Promise<void>;
  editMessage(message: MessageToSend & { id: string }): Promise<unknown>;
  deleteMessage(message: ChatMessage): Promise<void>;
  /** Forgets a change of a message that the service has refused. */
  dropRefused(message: ChatMessage): Promise<void>;
  sendReaction(type: string, messageId: string): Promise<void>;
  deleteReaction(type: string, messageId: string): Promise<void>;
  /** Scrolls to a message, and loads that part of the conversation if necessary. */
  goToMessage(id: string): Promise<void>;
  /**
   * Shows the newest messages. Resolves with whether they had to be loaded, so that the list starts
   * anew.
   */
  bringNewest(): Promise<boolean>;
  openThread(message: ChatMessage): void;
};

export const ChannelContext = createKitContext<ChannelContextValue>();

export const useChannelContext = () => useProvided(ChannelContext, 'ChannelContext', 'Channel');
