import { untilCallsEnd } from '../../platform/calls/untilCallsEnd';
import type { PushMessage } from '../../platform/push/records';
import { showHospitalChatNotice } from '../../platform/push/showHospitalChatNotice';
import { hearCallPush } from '../calls/hearCallPush';
import { showUnreadOnIcon } from './showUnreadOnIcon';

/** A push without a notice of its own that comes while the app isn't in front. */
export const receiveInBackground = ({ data }: PushMessage) => {
  if (!data) return;
  if (data.sendbird) return showHospitalChatNotice(data.sendbird);
  // A chat push, whose notice the phone shows.
  if (data.id) return showUnreadOnIcon();
  hearCallPush(data);
  return untilCallsEnd();
};
