import { plainTextOf } from '../../utils/text';
import { localNotificationService } from './localNotificationService';
import type { NoticePart, PushData } from './records';

/** A push as a notice of the app; its text may be HTML. */
export const showPushNotice = (notice: NoticePart, data: PushData) => {
  const title = notice.title || data.title || 'ZEVA Pro';
  const text = plainTextOf(notice.body || data.body || notice.twi_body);
  if (!text) return;
  const sound = { soundName: 'default', playSound: true };
  localNotificationService.showNotification(title, text, sound, data);
};
