import { backEnd } from '../../api/backEnd';
import { AppUserStore } from '../AppUserStore';
import { startTwilioVoiceCall } from './startTwilioVoiceCall';

const DOCTOR = 0;

/**
 * Calls whoever has this account and returns his name. The number may come from outside the app, so it
 * fails if nobody's account has it.
 */
export const callBack = async (account: string) => {
  if (!/^\d+$/.test(account)) throw new Error('Not an account');
  const { Name, Avatar, Type } = await backEnd().getUserName(account);
  const name = Name || account;
  if (!AppUserStore.info.user?.id) await AppUserStore.getUserData();
  void startTwilioVoiceCall(`${Type === DOCTOR ? 'BS' : 'BN'}${account}`, name, Avatar);
  return name;
};
