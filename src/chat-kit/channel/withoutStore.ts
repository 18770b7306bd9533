/*
 * Offers the same five operations as the phone's store, but passes them to the channel or the
 * client directly. Only sending goes through the shared queue, which is one for the whole module
 * and so for all channels.
 */
import type { ChatClient } from '../../platform/chat/ChatClient';
import type { MessageStatus } from '../../platform/chat/records';
import type { ChatStore } from '../../platform/chatStore/ChatStore';
import { taskQueue } from '../../utils/taskQueue';

/** One after the other: otherwise a slow one would arrive after the next. */
const inTurn = taskQueue();

/** Until the phone's store is open, everything goes straight to the service. */
export const withoutStore = (
  client: ChatClient,
): Pick<
  ChatStore,
  'sendMessage' | 'editMessage' | 'deleteMessage' | 'sendReaction' | 'deleteReaction'
> => ({
  async sendMessage(channel, message) {
    const show = (status: MessageStatus) =>
      channel.hear({ type: 'message.new', message: { ...message, status } });
    // Shown before its turn comes, so the message is in sight while earlier ones are still being
    // sent. The same message is then heard again as received or failed; a failure is told by that
    // status and does not reject.
    show('sending');
    await inTurn(() => channel.sendMessage(message)).then(
      () => show('received'),
      () => show('failed'),
    );
  },
  async editMessage(_, message) {
    await client.updateMessage(message);
  },
  async deleteMessage(channel, { id, status }) {
    // A failed message is only taken out of the channel, without asking the service to delete it.
    if (status !== 'failed') await client.deleteMessage(id);
    else channel.hear({ type: 'message.gone', message_id: id });
  },
  async sendReaction(channel, messageId, type, options) {
    await channel.sendReaction(messageId, { type }, options);
  },
  async deleteReaction(channel, messageId, type) {
    await channel.deleteReaction(messageId, type);
  },
});
