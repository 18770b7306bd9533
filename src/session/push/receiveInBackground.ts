import { untilCallsEnd } from '../../platform/calls/untilCallsEnd';
import type { PushMessage } from '../../platform/push/records';
import { showChatNotice } from '../../platform/push/showChatNotice';
import { hearCallPush } from '../calls/hearCallPush';

/** A push without a notice of its own that comes while the app isn't in front. */
export const receiveInBackground = ({ data }: PushMessage) => {
  if (!data) return;
  if (data.sendbird) showChatNotice(data.sendbird);
  // A chat push, which carries an `id`, has nothing to do here: the phone shows its notice.
  else if (!data.id) {
    hearCallPush(data);
    return untilCallsEnd();
  }
};
