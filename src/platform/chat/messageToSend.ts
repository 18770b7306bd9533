import type { ChatMessage, MessageToSend } from './records';

/** What the service takes of a message. Nothing of the phone goes along. */
export const messageToSend = (message: MessageToSend | ChatMessage): MessageToSend => {
  const { id, text, attachments, mentioned_users, parent_id, show_in_channel, quoted_message_id } =
    message;
  return {
    id,
    text,
    parent_id,
    show_in_channel,
    quoted_message_id,
    attachments: attachments?.map(({ originalImage, originalFile, ...attachment }) => attachment),
    mentioned_users: mentioned_users?.map((user) => (typeof user === 'string' ? user : user.id)),
  } satisfies Record<keyof MessageToSend, unknown>;
};
