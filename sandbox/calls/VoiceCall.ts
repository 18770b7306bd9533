import { randomBytes } from 'node:crypto';
import type { CallState } from '../../src/platform/calls/protocol.ts';
import type { PeerSignal } from '../../src/platform/media/PeerLink.ts';
import { MINUTE, now } from '../clock.ts';

const RING_TIME = MINUTE;

/** One end of a call: a device or a scripted patient. */
export type Party = {
  accountId: number;
  tell(state: CallState, callSid: string): void;
  hear?(signal: PeerSignal, callSid: string): void;
};

const openCalls = new Set<VoiceCall>();

export const findCall = (sid: string) => [...openCalls].find((call) => call.sid === sid);

/** Everybody has one call at a time: whoever rings or talks is busy. */
export const callOf = (accountId: number, except?: VoiceCall) =>
  [...openCalls].find(
    (call) =>
      call !== except && (call.caller.accountId === accountId || call.calleeId === accountId),
  );

/** Calls that nobody took, for phones that hear of them later */
const missedCalls = new Map<string, VoiceCall>();
/** Of one caller: a script would else drive out a patient's call to a doctor whose phone is off. */
const MOST_MISSED = 100;

export const findMissedCall = (sid: string) => missedCalls.get(sid);

export class VoiceCall {
  readonly sid = `CA${randomBytes(16).toString('hex')}`;
  readonly caller: Party;
  readonly calleeId: number;
  state: 'ringing' | 'connected' | 'over' = 'ringing';
  readonly startedAt = now();
  /** What to tell about others who have called meanwhile, by caller and callee */
  private readonly afterwards = new Map<string, () => void>();
  /** Every device that rings, then the one that answered. */
  private callees: Party[] = [];
  private readonly onUnanswered: (call: VoiceCall) => void;
  private readonly timer: ReturnType<typeof setTimeout>;

  constructor(caller: Party, calleeId: number, onUnanswered: (call: VoiceCall) => void) {
    this.caller = caller;
    this.calleeId = calleeId;
    this.onUnanswered = onUnanswered;
    this.timer = setTimeout(() => this.miss('declined'), RING_TIME);
    openCalls.add(this);
  }

  private get pair() {
    return `${this.caller.accountId} ${this.calleeId}`;
  }

  ring(callee: Party) {
    this.callees.push(callee);
    if (this.callees.length === 1) this.caller.tell('ringing', this.sid);
  }

  /** Not by its caller: for hours nobody could reach the other one, nor could he call anybody. */
  answer(callee: Party) {
    if (this.state !== 'ringing' || callee === this.caller) return;
    clearTimeout(this.timer);
    this.state = 'connected';
    for (const other of this.callees) if (other !== callee) other.tell('elsewhere', this.sid);
    this.callees = [callee];
    callee.tell('connected', this.sid);
    this.caller.tell('connected', this.sid);
  }

  /** A party hangs up, declines, gives up, or its line drops. */
  leave(party: Party, how: 'ended' | 'dropped' = 'ended') {
    if (this.state === 'connected') this.close(how, how);
    else if (this.state === 'ringing' && party === this.caller) this.miss('ended');
    // A device that has lost its connection may come back, or another one rings.
    else if (this.state === 'ringing' && how === 'ended') this.close('declined', 'elsewhere');
  }

  partyOf(accountId: number) {
    return accountId === this.caller.accountId ? this.caller : this.callees[0];
  }

  relay(from: Party, signal: PeerSignal) {
    if (this.state !== 'connected') return;
    const other = from === this.caller ? this.callees[0] : this.caller;
    other?.hear?.(signal, this.sid);
  }

  /** Ends the call before it rings anywhere. */
  refuse(state: 'busy' | 'declined') {
    this.close(state, 'cancelled');
  }

  /** Nobody has taken it. His devices hear of that, after his talk: an iPhone would ring during it. */
  miss(callerState: CallState, talk?: VoiceCall) {
    this.close(callerState, 'cancelled');
    missedCalls.set(this.sid, this);
    const { accountId } = this.caller;
    const own = [...missedCalls.values()].filter(({ caller }) => caller.accountId === accountId);
    if (own.length > MOST_MISSED) missedCalls.delete(own[0]?.sid ?? '');
    const tell = () => this.onUnanswered(this);
    if (talk) talk.afterwards.set(this.pair, tell);
    else tell();
  }

  private close(callerState: CallState, calleeState: CallState) {
    clearTimeout(this.timer);
    this.state = 'over';
    openCalls.delete(this);
    this.caller.tell(callerState, this.sid);
    for (const callee of this.callees) callee.tell(calleeState, this.sid);
    for (const run of this.afterwards.values()) run();
  }
}
