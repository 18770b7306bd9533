import { callHost } from '../../platform/calls/callHost';
import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { pushClient } from '../../platform/push/pushClient';
import { store } from '../../store/store';
import { Constant } from '../../utils/Constant';
import { callFromHistory } from '../calls/callFromHistory';
import { fetchAccessTokenPhone } from '../calls/fetchAccessTokenPhone';
import { hearCallPush } from '../calls/hearCallPush';
import type { Service } from '../Service';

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
  },
  follows: ({ FCMTokenReducer }) => [FCMTokenReducer.fcm_token],
  async start() {
    const { fcm_token } = store.getState().FCMTokenReducer;
    if (fcm_token) await RNTwilioPhone.registerTwilioPhone(fcm_token);
  },
  stop: () => RNTwilioPhone.unregister(),
};
