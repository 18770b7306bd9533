import type { PeerSignal } from '../media/PeerLink';
import type { CallParams } from './records';

/**
 * `ringing` and `connected` go on, every other state is the end of the call. It is `cancelled` where
 * the doctor has missed it, and `elsewhere` where another device of his has answered or declined.
 */
export type CallState =
  'ringing' | 'connected' | 'busy' | 'declined' | 'cancelled' | 'elsewhere' | 'ended' | 'dropped';

export type Seat = { callSid: string; iceServers: RTCIceServer[] };
type Caller = { from: string; callerName: string; isPatient: boolean };
export type Invite = Seat & Caller;
/** A call that nobody took before the device heard of it */
export type MissedInvite = Caller & { missedAt: string };

/**
 * What a client asks of the voice server. It picks a secret key for its place in a call and acts by
 * that key, also after a new connection.
 */
export type ClientMessages = {
  ping(answer: () => void): void;
  register(accessToken: string, deviceToken: string, answer: (isDone: boolean) => void): void;
  unregister(deviceToken: string, answer: (isDone: boolean) => void): void;
  call(
    key: string,
    accessToken: string,
    params: CallParams,
    answer: (seat: Seat | null) => void,
  ): void;
  invite(
    key: string,
    callSid: string,
    deviceToken: string,
    answer: (invite: Invite | MissedInvite | null) => void,
  ): void;
  answer(key: string): void;
  /** Said again until it is answered, also for a call that is unknown or over. */
  end(key: string, answer: (isDone: true) => void): void;
  signal(key: string, signal: PeerSignal): void;
  resume(key: string, answer: (state: CallState | null) => void): void;
};

export type ServerMessages = {
  state(callSid: string, state: CallState): void;
  signal(callSid: string, signal: PeerSignal): void;
};
