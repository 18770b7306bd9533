import { JsonString } from '../../utils/text';
import { localNotificationService } from './localNotificationService';

/** `sendbird` is the JSON text that the web chat of the hospitals puts into its pushes. */
export const showHospitalChatNotice = (sendbird: string) => {
  const push = JsonString<{ sender?: { name?: string } }>(sendbird);
  if (push) localNotificationService.showSendBirdNotification(push.sender?.name, 'Tin nhắn mới!');
};
