import { useMemo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, MessageToSend } from '../../platform/chat/records';
import { useChatClient, useChatContext } from '../root/ChatContext';
import { newMessage } from './newMessage';
import { withoutStore } from './withoutStore';

/** A doctor reacts once to a message: another reaction takes the place of the first. */
const ONE_EACH = { enforce_unique: true };

/** What the doctor does with messages. Each ends once it is safe on the phone, or else done. */
export const useMessageOperations = (channel: ChatChannel, bringNewest: () => Promise<unknown>) => {
  const client = useChatClient();
  const { offlineStore } = useChatContext();

  return useMemo(() => {
    const store = offlineStore ?? withoutStore(client);
    const retrySendMessage = (message: ChatMessage) => store.sendMessage(channel, message);
    return {
      sendMessage(message: MessageToSend) {
        void retrySendMessage(newMessage(channel, client.user, message));
        // Whoever reads further up comes back to the newest messages with his own.
        bringNewest().catch(() => {});
      },
      retrySendMessage,
      editMessage: (message: MessageToSend & { id: string }) => client.updateMessage(message),
      deleteMessage: (message: ChatMessage) => store.deleteMessage(channel, message),
      sendReaction: (type: string, messageId: string) =>
        store.sendReaction(channel, messageId, type, ONE_EACH),
      deleteReaction: (type: string, messageId: string) =>
        store.deleteReaction(channel, messageId, type),
    };
  }, [channel, client, offlineStore, bringNewest]);
};
