import { JsonString } from '../../utils/text';
import { localNotificationService } from './localNotificationService';

/** `sendbird` is the JSON text that the chat server puts into its pushes. */
export const showChatNotice = (sendbird: string) => {
  const push = JsonString<{ sender?: { name?: string } }>(sendbird);
  if (push) localNotificationService.showSendBirdNotification(push.sender?.name, 'Tin nhắn mới!');
};
