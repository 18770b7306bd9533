import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { TwilioPhone } from '../../platform/calls/TwilioPhone';
import { getCallerNameTwiParams } from '../../platform/push/getCallerNameTwiParams';
import type { PushData } from '../../platform/push/records';
import { updateDataVoiceCall } from '../../store/actions';
import { persistor, store } from '../../store/store';
import { registerForCalls } from './registerForCalls';

/** The caller's name comes only with the push, and is shown once the call itself is there. */
export const hearCallPush = (data: PushData) => {
  const callerName = getCallerNameTwiParams(data.twi_params);
  store.dispatch(updateDataVoiceCall({ callerName }));
  TwilioPhone.handleMessage({ ...data, from: callerName });
  if (data.twi_account_sid && !RNTwilioPhone.deviceToken) registerOnceRestored();
};

/** A process that was started by the call alone has no screen, and so no services yet. */
const registerOnceRestored = () => {
  const register = () => {
    if (!persistor.getState().bootstrapped) return;
    stop();
    registerForCalls();
  };
  const stop = persistor.subscribe(register);
  register();
};
