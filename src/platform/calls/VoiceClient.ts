import { translate } from '../../i18n/i18n';
import { newUUID } from '../../utils/newUUID';
import { isIOS } from '../../utils/platform';
import { CallAudio } from './CallAudio';
import { callSounds } from './callSounds';
import { lostLine } from './lostLine';
import { noMicrophone } from './noMicrophone';
import type { CallState, Invite, MissedInvite, Seat } from './protocol';
import type { CallParams, VoiceEvent, VoicePayload } from './records';
import { systemCallScreen } from './systemCallScreen';
import { twilioPhoneEmitter } from './twilioPhoneEmitter';
import { uuidOfCall } from './uuidOfCall';
import { VoiceLine } from './VoiceLine';

/**
 * In milliseconds: the server ends a call for the other side when this phone has been away for so
 * long.
 */
const LOST_TIME = 12_000;

/** In milliseconds: the longest time that a call rings */
const RING_TIME = 60_000;

type Push = Record<string, string>;

type Call = {
  key: string;
  /** The push that announced it, if it's an incoming call */
  push?: Push;
  audio: CallAudio;
  /** The server's answer, which becomes the `seat` */
  seating?: Promise<unknown>;
  seat?: Seat | null;
  state?: CallState;
  /** The doctor has answered it here. */
  isAnswered?: boolean;
  /** No sound arrives from the other end. */
  isAway?: boolean;
};

/** The event that each end of a call raises */
const outcomes: Record<
  Exclude<CallState, 'ringing' | 'connected'>,
  { event: VoiceEvent } & Omit<VoicePayload, 'callSid'>
> = {
  busy: { event: 'CallConnectFailure', errorMessage: 'Busy Here' },
  declined: { event: 'CallConnectFailure', errorMessage: 'Decline' },
  cancelled: { event: 'CancelledCallInvite' },
  elsewhere: { event: 'CancelledCallInvite', isElsewhere: true },
  ended: { event: 'CallDisconnected' },
  dropped: { event: 'CallDisconnectedError' },
};

/** By his name alone a patient could pass for a colleague. */
const namedCaller = ({ from, callerName, isPatient }: Invite | MissedInvite) => ({
  from,
  callerName: isPatient ? translate('CallPanel.patient', { name: callerName }) : callerName,
});

/**
 * The voice calls of this device, one at a time: it talks to the voice server, connects the sound,
 * and reports everything through `twilioPhoneEmitter`.
 */
export class VoiceClient {
  private readonly line = new VoiceLine({
    // These may come together with the answer that names the call, which has to be taken first.
    onState: async (callSid, state) => {
      await this.call?.seating;
      this.follow(callSid, state);
    },
    onSignal: async (callSid, signal) => {
      await this.call?.seating;
      this.find(callSid)?.audio.receive(signal);
    },
    onLost: () => this.waitForServer(),
    onOpen: () => {
      this.resume();
      this.takeHeldPushes();
    },
  });
  private deviceToken?: string;
  private call?: Call;
  /** Call pushes that came before the registration, during another call or without a connection */
  private readonly heldPushes = new Set<Push>();
  /** Incoming calls that the server has been asked about */
  private readonly knownInvites = new Set<string>();
  /** What the doctor last pressed for a call that the server hasn't confirmed yet */
  private readonly earlyPresses = new Map<string, (call: Call) => void>();
  /** Ends of calls that the server doesn't know yet */
  private untoldEnds = 0;
  private lostTimer?: ReturnType<typeof setTimeout>;

  async register(accessToken: string | undefined, deviceToken: string) {
    callSounds.prepare();
    const isDone =
      !!accessToken &&
      (await this.line.ask((socket) => socket.emitWithAck('register', accessToken, deviceToken)));
    this.deviceToken = deviceToken;
    this.raise(isDone ? 'RegistrationSuccess' : 'RegistrationFailure');
    this.takeHeldPushes();
    return !!isDone;
  }

  async unregister(deviceToken: string) {
    this.deviceToken = undefined;
    const isDone = await this.line.ask((socket) => socket.emitWithAck('unregister', deviceToken));
    this.raise(isDone ? 'UnregistrationSuccess' : 'UnregistrationFailure');
    this.closeIdleLine();
  }

  async startCall(accessToken: string | undefined, params: CallParams) {
    if (!accessToken) throw new Error('No access to the voice server');
    if (this.call) throw new Error('Another call is open');

    const call = this.openCall();
    call.audio.openMicrophone();
    const isHungUp = () => this.call !== call;
    const asked = this.line.ask(async (socket) =>
      // If the doctor has hung up while the connection was being restored, the other phone must not
      // ring.
      isHungUp() ? null : socket.emitWithAck('call', call.key, accessToken, params),
    );
    call.seating = asked;
    call.seat = await asked;
    if (call.seat || isHungUp()) return;
    this.tellEnd(call.key);
    this.closeCall();
    throw new Error('The voice server takes no call');
  }

  /**
   * A push only hints at a call or its end. The server decides whether there is a call for this
   * device. An iPhone shows one meanwhile, and `CancelledCallInvite` takes it back.
   */
  async handleMessage(push: Push) {
    const { twi_account_sid: isVoicePush, twi_call_sid: callSid } = push;
    const { deviceToken } = this;
    if (!isVoicePush || !callSid) return;
    this.heldPushes.delete(push);
    if (this.call?.push?.twi_call_sid === callSid) this.catchUp();
    else if (this.knownInvites.has(callSid)) this.raise('CancelledCallInvite', callSid);
    else if (!deviceToken || this.call) this.holdPush(push, callSid);
    else await this.askForInvite(push, callSid, deviceToken);
  }

  private async askForInvite(push: Push, callSid: string, deviceToken: string) {
    this.knownInvites.add(callSid);
    const call = this.openCall(push);
    const asked = this.line.ask((socket) =>
      socket.emitWithAck('invite', call.key, callSid, deviceToken),
    );
    call.seating = asked;
    const invite = await asked;
    if (invite && !('missedAt' in invite)) {
      this.ring(call, invite);
      return;
    }
    // Handles the held pushes again, so this one is held only afterwards.
    this.closeCall();
    if (invite === undefined) {
      this.knownInvites.delete(callSid);
      this.holdPush(push, callSid);
    } else {
      const missed = invite && { ...namedCaller(invite), missedAt: invite.missedAt };
      this.raise('CancelledCallInvite', callSid, missed ?? {});
    }
  }

  private ring(call: Call, invite: Invite) {
    call.seat = invite;
    call.state = 'ringing';
    const { callSid } = invite;
    const { from, callerName } = namedCaller(invite);
    this.earlyPresses.get(callSid)?.(call);
    // The doctor has declined it.
    if (this.call !== call) return;
    if (isIOS())
      systemCallScreen.showIncomingCall(uuidOfCall(callSid), from, callerName, call.push);
    this.raise('CallInvite', callSid, { from, callerName });
  }

  /** Keeps a push until it can be handled. If that never happens, the phone has to stop ringing. */
  private holdPush(push: Push, callSid: string) {
    this.heldPushes.add(push);
    setTimeout(() => {
      if (this.heldPushes.delete(push)) this.raise('CancelledCallInvite', callSid);
    }, RING_TIME);
  }

  private takeHeldPushes() {
    for (const push of [...this.heldPushes]) this.handleMessage(push);
  }

  acceptCallInvite(callSid: string) {
    this.onceConfirmed(callSid, (call) => {
      call.isAnswered = true;
      call.audio.openMicrophone();
      this.line.tell('answer', call.key);
    });
  }

  endCall(callSid?: string) {
    const { call } = this;
    if (callSid) this.onceConfirmed(callSid, (confirmed) => this.hangUp(confirmed));
    else if (call && !call.push && !call.state) this.hangUp(call);
  }

  /** An iPhone shows a call as soon as its push comes, so the doctor may press a button before. */
  private onceConfirmed(callSid: string, press: (call: Call) => void) {
    const call = this.find(callSid);
    if (call) press(call);
    else this.earlyPresses.set(callSid, press);
  }

  private hangUp(call: Call) {
    this.tellEnd(call.key);
    this.closeCall();
    if (!call.push || call.state === 'connected')
      this.raise('CallDisconnected', call.seat?.callSid);
  }

  toggleMuteCall(callSid: string | undefined, muted: boolean) {
    this.find(callSid)?.audio.setMuted(muted);
  }

  toggleHoldCall(callSid: string, hold: boolean) {
    this.find(callSid)?.audio.setHeld(hold);
  }

  sendDigits(callSid: string, digits: string) {
    this.find(callSid)?.audio.sendDigits(digits);
  }

  /** Until the server knows it, the other end waits and the doctor can't call again. */
  private async tellEnd(key: string) {
    const say = () => this.line.ask((socket) => socket.emitWithAck('end', key));
    this.untoldEnds += 1;
    while ((await say()) === undefined);
    this.untoldEnds -= 1;
    this.closeIdleLine();
  }

  /** The call with this id, or the current one if none is given */
  private find(callSid?: string) {
    return !callSid || this.call?.seat?.callSid === callSid ? this.call : undefined;
  }

  private openCall(push?: Push): Call {
    noMicrophone.setState(false, true);
    lostLine.setState(false, true);
    this.call = { key: newUUID(), push, audio: new CallAudio() };
    this.line.watch();
    return this.call;
  }

  private closeCall() {
    clearTimeout(this.lostTimer);
    this.call?.audio.close();
    this.call = undefined;
    this.line.rest();
    callSounds.stop();
    this.closeIdleLine();
    this.takeHeldPushes();
  }

  private follow(callSid: string, state: CallState) {
    const call = this.call;
    if (call?.seat?.callSid !== callSid || call.state === state) return;
    // Listeners expect "ringing" before "connected", but that may have been lost together with the
    // connection.
    if (state === 'connected') this.follow(callSid, 'ringing');
    call.state = state;
    if (state === 'ringing') {
      callSounds.play('dialing');
      this.raise('CallRinging', callSid);
    } else if (state === 'connected') {
      callSounds.stop();
      this.connectAudio(call, call.seat);
      this.raise('CallConnected', callSid);
    } else {
      const { event, ...more } = outcomes[state];
      this.closeCall();
      if (event !== 'CancelledCallInvite') callSounds.play('end');
      this.raise(event, callSid, more);
    }
  }

  private connectAudio(call: Call, { callSid, iceServers }: Seat) {
    call.audio.connect({
      isPolite: !!call.push,
      iceServers,
      send: (signal) => this.line.tell('signal', call.key, signal),
      onAway: (isAway) => {
        call.isAway = isAway;
        this.noteLine(callSid, isAway);
      },
      onMicrophone: (isThere) => noMicrophone.setState(!isThere, true),
    });
  }

  /** Asks the server what has happened to the call meanwhile. */
  private async catchUp() {
    const call = this.call;
    if (!call?.seat) return;
    const state = await this.line.ask((socket) => socket.emitWithAck('resume', call.key));
    if (this.call !== call || state === undefined) return;
    // The answer was lost with the connection.
    if (state === 'ringing' && call.isAnswered) this.line.tell('answer', call.key);
    const end = call.push && call.state !== 'connected' ? 'cancelled' : 'dropped';
    this.follow(call.seat.callSid, state ?? end);
  }

  private waitForServer() {
    const { seat, key } = this.call ?? {};
    if (!seat || !key) return;
    this.noteLine(seat.callSid, true);
    this.lostTimer = setTimeout(() => {
      // The server may take a dead connection for a live one much longer.
      this.tellEnd(key);
      this.follow(seat.callSid, 'dropped');
    }, LOST_TIME);
  }

  private async resume() {
    clearTimeout(this.lostTimer);
    await this.catchUp();
    if (!this.call?.seat) return;
    this.call.audio.resume();
    // The sound may still be interrupted although the server can be reached again.
    this.noteLine(this.call.seat.callSid, !!this.call.isAway);
  }

  private noteLine(callSid: string, isLost: boolean) {
    lostLine.setState(isLost, true);
    this.raise(isLost ? 'CallReconnecting' : 'CallReconnected', callSid);
  }

  private closeIdleLine() {
    if (!this.deviceToken && !this.call && !this.untoldEnds) this.line.close();
  }

  private raise(event: VoiceEvent, callSid = '', more: Omit<VoicePayload, 'callSid'> = {}) {
    twilioPhoneEmitter.emit(event, { callSid, ...more });
  }
}
