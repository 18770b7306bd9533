import { AppState } from 'react-native';
import { liveRooms } from '../navigation/liveRooms';
import { navigationRef } from '../navigation/navigationService';
import type { NoticePart, PushData } from '../platform/push/records';
import { showPushNotice } from '../platform/push/showPushNotice';
import { isSeenOn } from '../Screen/Notification/noticeKinds';
import { refreshScreens } from '../utils/refreshScreens';

/**
 * Shows a push that came while the app is in front; nobody is told what he is just reading. What it
 * tells of may be on the screen as it was before, so that is read anew.
 */
export const announceNotice = (notice: NoticePart, data: PushData) => {
  refreshScreens();
  const screen = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const isLooking = AppState.currentState === 'active' && !liveRooms.areAboveScreens();
  if (!isLooking || !isSeenOn(screen, data)) showPushNotice(notice, data);
};
