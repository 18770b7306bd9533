import { accountByEmail } from '../identity/data.ts';
import { open, Reply, type Requests, refusal } from '../router.ts';
import { issueAccessToken } from './accessTokens.ts';
import { patientParty } from './patients.ts';
import { isPatient, openCall, ringCallee } from './placeCall.ts';
import { callOf } from './VoiceCall.ts';

export const voiceRequests: Requests = {
  'POST api/core/v1/twilio-voice/token': ({ session }) => ({ data: issueAccessToken(session) }),

  /** `patient`, an account id, calls the doctor who signs in with `email`. */
  'POST sandbox/patient-call': open(({ body }) => {
    const doctor = accountByEmail(String(body.email));
    if (!isPatient(body.patient) || !doctor)
      throw refusal(404, { message: 'No such patient or doctor' });
    const call = openCall(patientParty(body.patient), `BS${doctor.id}`);
    if (!call) throw refusal(409, { message: 'The patient is in a call' });
    ringCallee(call);
    return new Reply(204);
  }),
  'POST sandbox/patient-hang-up': open(({ body }) => {
    const call = callOf(body.patient);
    const party = call?.partyOf(body.patient);
    if (party) call?.leave(party);
    return new Reply(204);
  }),
};
