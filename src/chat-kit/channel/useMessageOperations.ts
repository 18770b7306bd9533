import { useMemo } from 'react';
import type { ChatChannel } from '../../platform/chat/ChatChannel';
import type { ChatMessage, MessageStatus, MessageToSend } from '../../platform/chat/records';
import { useChatClient, useChatContext } from '../root/ChatContext';
import { newMessage } from './newMessage';

/** A doctor reacts once to a message: another reaction takes the place of the first. */
const ONE_EACH = { enforce_unique: true };

/** For a phone without a store: the message is shown, and says itself what has become of it. */
const sendAtOnce = async (channel: ChatChannel, message: ChatMessage) => {
  const show = (status: MessageStatus) =>
    channel.hear({ type: 'message.new', message: { ...message, status } });
  show('sending');
  await channel.sendMessage(message).then(
    () => show('received'),
    () => show('failed'),
  );
};

const removeUnsent = (channel: ChatChannel, { id }: ChatMessage) => {
  channel.state.removeMessage({ id });
  channel.hear({ type: 'message.deleted', cid: channel.cid });
};

/** What the doctor does with messages. With a store each ends once it is safe, without one when it is done. */
export const useMessageOperations = (channel: ChatChannel, bringNewest: () => Promise<unknown>) => {
  const client = useChatClient();
  const { offlineStore } = useChatContext();

  return useMemo(() => {
    const retrySendMessage = (message: ChatMessage) =>
      offlineStore?.sendMessage(channel, message) ?? sendAtOnce(channel, message);
    return {
      sendMessage(message: MessageToSend) {
        void retrySendMessage(newMessage(channel, client.user, message));
        // Whoever reads further up comes back to the newest messages with his own.
        bringNewest().catch(() => {});
      },
      retrySendMessage,
      editMessage: (message: MessageToSend & { id: string }) => client.updateMessage(message),
      async deleteMessage(message: ChatMessage) {
        if (offlineStore) await offlineStore.deleteMessage(channel, message);
        else if (message.status === 'failed') removeUnsent(channel, message);
        else await client.deleteMessage(message.id);
      },
      async sendReaction(type: string, messageId: string) {
        if (offlineStore) await offlineStore.sendReaction(channel, messageId, type, ONE_EACH);
        else await channel.sendReaction(messageId, { type }, ONE_EACH);
      },
      async deleteReaction(type: string, messageId: string) {
        if (offlineStore) await offlineStore.deleteReaction(channel, messageId, type);
        else await channel.deleteReaction(messageId, type);
      },
    };
  }, [channel, client, offlineStore, bringNewest]);
};
