import { placeDoctorCall } from './placeDoctorCall';
import { RNTwilioPhone } from './RNTwilioPhone';

/** Calls a doctor ("BS" and the account id) or a patient ("BN" and the account id). */
export const startTwilioVoiceCall = (to: string, toName: string, avatar: string | null = null) =>
  placeDoctorCall(RNTwilioPhone.startCall, to, toName, avatar);
