import { AppState } from 'react-native';
import type { NoticePart, PushData } from '../platform/push/records';
import { showPushNotice } from '../platform/push/showPushNotice';
import { liveRooms } from './liveRooms';
import { navigationRef } from './navigationService';
import { isSeenOn } from './noticeKinds';

/** Shows a push that came while the app is in front; nobody is told what he is just reading. */
export const announceNotice = (notice: NoticePart, data: PushData) => {
  const screen = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  const isLooking = AppState.currentState === 'active' && !liveRooms.areAboveScreens();
  if (!isLooking || !isSeenOn(screen, data)) showPushNotice(notice, data);
};
