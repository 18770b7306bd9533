import { accountById, accounts, isDoctor } from '../doctors/accounts.ts';
import { isFamilyOf } from '../patients/access.ts';
import { patientAccounts } from '../patients/persons.ts';
import { sendPush } from '../push/service.ts';
import { hasDevice } from './accessTokens.ts';
import { nameOf, ringPlayed } from './people.ts';
import { callOf, type Party, VoiceCall } from './VoiceCall.ts';

/** The caller's name in the form in which phones read it from a push. */
const pushParams = (callerName: string) => {
  const text = JSON.stringify({ zevaCallerName: callerName.replaceAll(' ', '+') });
  return `params=${encodeURI(text).replaceAll(':', '%3A').replaceAll(',', '%2C')}`;
};

/** The account behind "BS" and a doctor's or "BN" and a patient's account id. */
const calleeOf = (identity: string) => {
  const [, kind, id] = identity.match(/^(BS|BN)(\d+)$/) ?? [];
  return (kind === 'BS' ? accounts : patientAccounts).find((account) => account.id === Number(id));
};

const pushInvite = ({ sid, caller, calleeId }: VoiceCall) =>
  sendPush(calleeId, {
    data: {
      twi_account_sid: 'sandbox',
      twi_call_sid: sid,
      twi_from: String(caller.accountId),
      twi_params: pushParams(nameOf(caller.accountId)),
    },
  });

/** Anybody can count up to a patient's number: doctors reach their own patients only. */
const mayCall = (callerId: number, calleeId: number) => {
  const doctor = accountById(callerId);
  return !doctor || isDoctor(calleeId) || isFamilyOf(doctor.doctorId, calleeId);
};

/** Nothing where there is nobody to call, or the caller is in a call already. */
export const openCall = (caller: Party, to: string) => {
  const callee = calleeOf(to);
  if (!callee || callee.id === caller.accountId) return undefined;
  if (!mayCall(caller.accountId, callee.id)) return undefined;
  const present = callOf(caller.accountId);
  // Else a patient couldn't call for help while a colleague's script rings him on and on.
  if (present?.state === 'ringing' && present.calleeId === caller.accountId) present.miss('busy');
  else if (present) return undefined;
  return new VoiceCall(caller, callee.id, pushInvite);
};

export const ringCallee = (call: VoiceCall) => {
  const talk = callOf(call.calleeId, call);
  if (talk && isDoctor(call.calleeId)) call.miss('busy', talk);
  else if (talk) call.refuse('busy');
  else if (!hasDevice(call.calleeId)) ringPlayed(call);
  else pushInvite(call);
};

export const callerOf = ({ caller: { accountId } }: VoiceCall) => ({
  from: String(accountId),
  callerName: nameOf(accountId),
  isPatient: !isDoctor(accountId),
});
