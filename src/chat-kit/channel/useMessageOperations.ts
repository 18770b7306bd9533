import { useMemo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, MessageToSend } from '../../platform/chat/records';
import { useChatContext, useClient } from '../base/ChatContext';
import { newMessage } from './newMessage';
import { withoutStore } from './withoutStore';

/** A doctor reacts once to a message: another reaction takes the place of the first. */
const ONE_EACH = { enforce_unique: true };

/** What the doctor does with messages. Each ends once it is safe on the phone, or else done. */
export const useMessageOperations = (channel: ChatChannel, bringNewest: () => Promise<unknown>) => {
  const client = useClient();
  const { offlineStore } = useChatContext();

  return useMemo(() => {
    const store = offlineStore ?? withoutStore(client);
    return {
      /** One that `wasDraft` is no longer being written. */
      sendMessage(message: MessageToSend, wasDraft = false) {
        void store.sendMessage(channel, newMessage(channel, client.user, message), wasDraft);
        // Whoever reads further up comes back to the newest messages with his own. Below a thread the
        // channel keeps its place.
        if (!message.parent_id) bringNewest().catch(() => {});
      },
      retrySendMessage: (message: ChatMessage) => store.sendMessage(channel, message),
      editMessage: (message: MessageToSend & { id: string }) => store.editMessage(channel, message),
      deleteMessage: (message: ChatMessage) => store.deleteMessage(channel, message),
      dropRefused: async (message: ChatMessage) => offlineStore?.dropRefused(channel, message),
      sendReaction: (type: string, messageId: string) =>
        store.sendReaction(channel, messageId, type, ONE_EACH),
      deleteReaction: (type: string, messageId: string) =>
        store.deleteReaction(channel, messageId, type),
    };
  }, [channel, client, offlineStore, bringNewest]);
};
