import { updateDataVoiceCall } from '../../store/actions';
import { store } from '../../store/store';
import { Constant } from '../../utils/Constant';
import { RNTwilioPhone } from '../calls/RNTwilioPhone';
import { systemCallScreen } from '../calls/systemCallScreen';
import { TwilioPhone } from '../calls/TwilioPhone';
import { getCallerNameTwiParams } from './getCallerNameTwiParams';
import type { PushData, PushMessage } from './records';
import { showChatNotice } from './showChatNotice';

/** The process may have started for this push alone, without any screen that listens for calls. */
const handToVoiceCalls = (data: PushData) => {
  const callerName = getCallerNameTwiParams(data.twi_params);
  store.dispatch(updateDataVoiceCall({ callerName }));
  systemCallScreen.registerPhoneAccount(Constant.CALLKEEP_OPTION);
  systemCallScreen.registerAndroidEvents();
  systemCallScreen.setAvailable(true);
  RNTwilioPhone.listenTwilioPhone(callerName);
  RNTwilioPhone.listenCallKeep();
  TwilioPhone.handleMessage({ ...data, from: callerName });
};

/** A push without a notice of its own that comes while the app isn't in front. */
export const receiveInBackground = ({ data }: PushMessage) => {
  if (!data) return;
  if (data.sendbird) showChatNotice(data.sendbird);
  // A chat push, which carries an `id`, has nothing to do here: the phone shows its notice.
  else if (!data.id) handToVoiceCalls(data);
};
