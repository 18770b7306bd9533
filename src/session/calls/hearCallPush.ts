import { TwilioPhone } from '../../platform/calls/TwilioPhone';
import { getCallerNameTwiParams } from '../../platform/push/getCallerNameTwiParams';
import type { PushData } from '../../platform/push/records';
import { updateDataVoiceCall } from '../../store/actions';
import { store } from '../../store/store';

/** The caller's name comes only with the push, and is shown once the call itself is there. */
export const hearCallPush = (data: PushData) => {
  const callerName = getCallerNameTwiParams(data.twi_params);
  store.dispatch(updateDataVoiceCall({ callerName }));
  TwilioPhone.handleMessage({ ...data, from: callerName });
};
