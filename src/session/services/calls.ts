import { callHost } from '../../platform/calls/callHost';
import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { systemCallScreen } from '../../platform/calls/systemCallScreen';
import { voipPush } from '../../platform/calls/voipPush';
import { pushClient } from '../../platform/push/pushClient';
import { store } from '../../store/store';
import { Constant } from '../../utils/Constant';
import { callFromHistory } from '../calls/callFromHistory';
import { fetchAccessTokenPhone } from '../calls/fetchAccessTokenPhone';
import { hearCallPush } from '../calls/hearCallPush';
import { registerForCalls } from '../calls/registerForCalls';
import type { Service } from '../Service';

/** Whoever was signed in last: when his session expires, he may finish his talk. */
let talker: number | undefined;

/** Lets this device call, and ring while somebody is signed in. */
export const calls: Service = {
  name: 'calls',
  setUp() {
    callHost.address = () => store.getState().APIReducer.echoURL;
    callHost.callerName = () => store.getState().voiceReducer.voiceInfo.callerName;
    callHost.onCallBack = callFromHistory;
    RNTwilioPhone.initialize(Constant.CALLKEEP_OPTION, fetchAccessTokenPhone);
    pushClient.onMessage(({ data }) => {
      if (data?.twi_account_sid) hearCallPush(data);
    });
    voipPush.listen({ onPush: hearCallPush, onToken: registerForCalls });
  },
  follows: ({ FCMTokenReducer }) => [FCMTokenReducer.fcm_token],
  async start({ userID }) {
    // The patient at the other end would hear the next doctor's patients.
    if (talker && talker !== userID) systemCallScreen.endAllCalls();
    talker = userID;
    voipPush.allow(true);
    if (!(await registerForCalls())) throw new Error('This device is not registered');
    await systemCallScreen.askForAccess(Constant.CALLKEEP_OPTION);
  },
  stop: () => RNTwilioPhone.unregister(),
  forget: () => voipPush.allow(false),
};
