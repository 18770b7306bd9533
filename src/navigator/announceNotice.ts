import { AppState } from 'react-native';
import type { NoticePart, PushData } from '../platform/push/records';
import { showPushNotice } from '../platform/push/showPushNotice';
import { isSeen } from '../Screen/Notification/noticeKinds';
import { refreshScreens } from '../utils/refreshScreens';

/**
 * Shows a push that came while the app is in front; nobody is told what he is just reading. What it
 * tells of may be on the screen as it was before, so that is read anew.
 */
export const announceNotice = (notice: NoticePart, data: PushData) => {
  refreshScreens();
  if (AppState.currentState !== 'active' || !isSeen(data)) showPushNotice(notice, data);
};
