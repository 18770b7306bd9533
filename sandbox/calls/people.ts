import { accountOf, accounts } from '../doctors/accounts.ts';
import { doctors } from '../doctors/samples.ts';
import { patientAccounts } from '../patients/persons.ts';
import { people } from '../patients/samples.ts';
import { findCall, type Party, type VoiceCall } from './VoiceCall.ts';

const isPatient = (accountId: number) => patientAccounts.some(({ id }) => id === accountId);

export const nameOf = (accountId: number) =>
  [...accounts, ...patientAccounts].find(({ id }) => id === accountId)?.name ?? '';

export const personByName = (name: string) =>
  [...accounts, ...patientAccounts].find((person) => person.name === name.trim());

/** What somebody does with a call whose phone is only played here. */
export const manners = [
  'talks',
  'hangsUp',
  'drops',
  'declines',
  'isBusy',
  'isAway',
  'isOff',
] as const;
type Manner = (typeof manners)[number];

const chosen = new Map<number | null, Manner>([
  [people.minh.user_id, 'hangsUp'],
  [people.lan.user_id, 'drops'],
  [people.nam.user_id, 'declines'],
  [people.thao.user_id, 'isBusy'],
  [people.viet.user_id, 'isAway'],
  [accountOf(doctors.lan).id, 'talks'],
  [accountOf(doctors.thao).id, 'isBusy'],
  [accountOf(doctors.hung).id, 'declines'],
  [accountOf(doctors.mai).id, 'hangsUp'],
  [accountOf(doctors.khanh).id, 'drops'],
  [accountOf(doctors.quynh).id, 'isAway'],
]);

export const chooseManner = (accountId: number, manner: Manner) => chosen.set(accountId, manner);

const mannerOf = (accountId: number) =>
  chosen.get(accountId) ?? (isPatient(accountId) ? 'talks' : 'isOff');

const REACTION_TIME = 1500;
const TALK_TIME = 3000;

/** An end of a call that follows its manner. */
export const playedParty = (accountId: number): Party => {
  const party: Party = {
    accountId,
    tell(state, callSid) {
      if (state !== 'connected') return;
      const leave = (how?: 'dropped') =>
        setTimeout(() => findCall(callSid)?.leave(party, how), TALK_TIME);
      const manner = mannerOf(accountId);
      if (manner === 'hangsUp') leave();
      if (manner === 'drops') leave('dropped');
    },
  };
  return party;
};

export const ringPlayed = (call: VoiceCall) => {
  const manner = mannerOf(call.calleeId);
  if (manner === 'isBusy') return call.refuse('busy');
  if (manner === 'isOff') return call.refuse('declined');
  const party = playedParty(call.calleeId);
  call.ring(party);
  if (manner === 'isAway') return;
  setTimeout(() => {
    if (manner === 'declines') call.leave(party);
    else call.answer(party);
  }, REACTION_TIME);
};
