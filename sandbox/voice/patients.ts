import { findCall, type Party, type VoiceCall } from './VoiceCall.ts';

type Script = 'talks' | 'hangsUp' | 'drops' | 'declines' | 'isBusy' | 'isAway';

/** How a patient takes a doctor's call, by account; all others talk until the doctor hangs up. */
const scripts: Record<number, Script | undefined> = {
  3002: 'hangsUp',
  3003: 'drops',
  3004: 'declines',
  3005: 'isBusy',
  3006: 'isAway',
};

const REACTION_TIME = 1500;
const TALK_TIME = 3000;

/** The patient's end of a call. */
export const patientParty = (accountId: number): Party => {
  const script = scripts[accountId];
  const party: Party = {
    accountId,
    tell(state, callSid) {
      if (state !== 'connected') return;
      const leave = (how?: 'dropped') =>
        setTimeout(() => findCall(callSid)?.leave(party, how), TALK_TIME);
      if (script === 'hangsUp') leave();
      if (script === 'drops') leave('dropped');
    },
  };
  return party;
};

export const ringPatient = (call: VoiceCall) => {
  const script = scripts[call.calleeId];
  if (script === 'isBusy') {
    call.refuse('busy');
    return;
  }
  const party = patientParty(call.calleeId);
  call.ring(party);
  if (script === 'isAway') return;
  setTimeout(() => {
    if (script === 'declines') call.leave(party);
    else call.answer(party);
  }, REACTION_TIME);
};
