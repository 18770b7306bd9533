import { useEffect } from 'react';
import { pushClient } from '../../platform/push/pushClient';
import { fetchAccessTokenPhone } from '../../platform/voice/fetchAccessTokenPhone';
import { RNTwilioPhone } from '../../platform/voice/RNTwilioPhone';
import { TwilioPhone } from '../../platform/voice/TwilioPhone';
import { Constant } from '../../utils/Constant';
import { useOnlineSession } from './useOnlineSession';

const listenForCalls = () =>
  RNTwilioPhone.initialize(Constant.CALLKEEP_OPTION, fetchAccessTokenPhone);

const registerVoicePush = () => {
  pushClient.getToken().then(RNTwilioPhone.registerTwilioPhone, () => {});
  const subscriptions = [
    pushClient.onTokenRefresh(RNTwilioPhone.registerTwilioPhone),
    pushClient.onMessage(({ data }) => {
      if (data) TwilioPhone.handleMessage(data as Record<string, string>);
    }),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
};

/** Lets this device call, and ring while somebody is signed in. */
export const useVoiceCalls = () => {
  useEffect(listenForCalls, []);
  const session = useOnlineSession();
  useEffect(() => (session ? registerVoicePush() : undefined), [session]);
};
