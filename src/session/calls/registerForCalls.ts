import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { voipPush } from '../../platform/calls/voipPush';
import { store } from '../../store/store';
import { currentSession } from '../currentSession';

/**
 * Lets this device ring for whoever is signed in. Tells whether there is no need to try again: a token
 * that is still to come starts it anew.
 */
export const registerForCalls = async () => {
  const token = voipPush.token() ?? store.getState().FCMTokenReducer.fcm_token;
  return !token || !currentSession() || RNTwilioPhone.registerTwilioPhone(token);
};
