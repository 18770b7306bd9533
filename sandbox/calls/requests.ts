import { addControl } from '../controls.ts';
import { knownAccount } from '../doctors/knownAccount.ts';
import { hasPushes } from '../push/service.ts';
import { type Requests, refusal } from '../router.ts';
import { hasDevice, issueAccessToken } from './accessTokens.ts';
import { chooseManner, manners, personByName, playedParty } from './people.ts';
import { openCall, ringCallee } from './placeCall.ts';
import { callOf } from './VoiceCall.ts';

const personCalled = (name: string) => {
  const person = personByName(name);
  if (!person) throw refusal(404, { message: `Nobody is called ${name}` });
  return person;
};

addControl({
  name: 'voice-call',
  title: 'A patient or a colleague calls a doctor who is signed in',
  fields: { caller: 'Nguyễn Thị Hoa', email: 'doctor@zeva.test' },
  run({ caller, email }) {
    const { id } = knownAccount(email);
    // A phone registers for calls and for the pushes that announce them, in either order.
    if (!hasDevice(id) || !hasPushes(id))
      throw refusal(409, { message: `${email} is signed in nowhere` });
    const call = openCall(playedParty(personCalled(caller).id), `BS${id}`);
    if (!call) throw refusal(409, { message: `${caller} is in a call` });
    ringCallee(call);
  },
});

addControl({
  name: 'voice-hang-up',
  title: 'Somebody who calls or talks hangs up',
  fields: { name: 'Nguyễn Thị Hoa' },
  run({ name }) {
    const { id } = personCalled(name);
    const call = callOf(id);
    const party = call?.partyOf(id);
    if (!party) throw refusal(409, { message: `${name} is in no call` });
    call?.leave(party);
  },
});

addControl({
  name: 'voice-manner',
  title: `How somebody takes calls who is signed in nowhere. He talks; hangsUp or drops (his line)
    after some words; declines; isBusy; isAway (it rings on); isOff (no phone rings)`,
  fields: { name: 'Phạm Thị Ngọc Lan', manner: 'isBusy' },
  run({ name, manner }) {
    if (!manners.includes(manner)) throw refusal(422, { message: `No manner ${manner}` });
    chooseManner(personCalled(name).id, manner);
  },
});

export const callRequests: Requests = {
  'POST api/core/v1/twilio-voice/token': ({ session }) => ({ data: issueAccessToken(session) }),
};
