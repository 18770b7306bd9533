/*
 * Sets up calls once on mount, with or without a session, and listens for push messages only while
 * there is one.
 */
import { useEffect } from 'react';
import { fetchAccessTokenPhone } from '../../platform/calls/fetchAccessTokenPhone';
import { RNTwilioPhone } from '../../platform/calls/RNTwilioPhone';
import { TwilioPhone } from '../../platform/calls/TwilioPhone';
import { pushClient } from '../../platform/push/pushClient';
import { useAppSelector } from '../../store/store';
import { Constant } from '../../utils/Constant';

/**
 * The token function is handed over, not called here.
 */
const setUpCalls = () => RNTwilioPhone.initialize(Constant.CALLKEEP_OPTION, fetchAccessTokenPhone);

const hearInvites = () => {
  // A push message may come without data, and then there is nothing to pass on.
  const subscription = pushClient.onMessage(({ data }) => {
    if (data) TwilioPhone.handleMessage(data as Record<string, string>);
  });
  return () => subscription.remove();
};

/** Lets this device call, and ring while somebody is signed in. */
export const useVoiceCalls = () => {
  useEffect(setUpCalls, []);
  const hasSession = useAppSelector((state) => !!state.authStackReducer.auth_stack);
  // The returned function removes the listener at sign-out. The flag is a boolean, so a changed
  // profile doesn't subscribe again.
  useEffect(() => (hasSession ? hearInvites() : undefined), [hasSession]);
};
