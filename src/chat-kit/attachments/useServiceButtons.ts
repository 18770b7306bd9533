/*
 * Sends the pressed button to the service as one name and value, then passes the outcome to the
 * channel as events, as if the service had announced it.
 */
import type { ChatAttachment, ChatMessage } from '../../platform/chat/records';
import { showAlert } from '../../utils/showAlert';
import { useChannelContext } from '../channel/ChannelContext';

export type Action = NonNullable<ChatAttachment['actions']>[number];

/** Answers what the service asks in a message. Its next message takes the place of this one. */
export const useServiceButtons = (message: ChatMessage) => {
  const { channel } = useChannelContext();
  return async ({ name, value }: Action) => {
    if (!name || !value) return;
    try {
      const { message: next } = await channel.sendAction(message.id, { [name]: value });
      // The same id means this message was edited; another id or no message at all means this one
      // goes.
      if (next?.id === message.id) {
        channel.hear({ type: 'message.updated', message: next });
        return;
      }
      channel.hear({ type: 'message.gone', message_id: message.id });
      if (next) channel.hear({ type: 'message.new', message: next });
    } catch {
      showAlert('common.unknownErrorMessage');
    }
  };
};
