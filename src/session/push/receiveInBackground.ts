import { untilCallsEnd } from '../../platform/calls/untilCallsEnd';
import type { PushMessage } from '../../platform/push/records';
import { showChatNotice } from '../../platform/push/showChatNotice';
import { hearCallPush } from '../calls/hearCallPush';
import { showUnreadOnIcon } from './showUnreadOnIcon';

/** A push without a notice of its own that comes while the app isn't in front. */
export const receiveInBackground = ({ data }: PushMessage) => {
  if (!data) return;
  if (data.sendbird) return showChatNotice(data.sendbird);
  // A chat push, whose notice the phone shows.
  if (data.id) return showUnreadOnIcon();
  hearCallPush(data);
  return untilCallsEnd();
};
