import { newUUID } from '../../utils/newUUID';
import { isIOS } from '../../utils/platform';
import { CallAudio } from './CallAudio';
import { callSounds } from './callSounds';
import { lostLine } from './lostLine';
import { noMicrophone } from './noMicrophone';
import type { CallState, Invite, Seat } from './protocol';
import type { CallParams, VoiceEvent } from './records';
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

type Call = {
  key: string;
  isIncoming: boolean;
  state?: CallState;
  /** The doctor has answered it here. */
  isAnswered?: boolean;
  audio: CallAudio;
  seat?: Seat | null;
  /** No sound arrives from the other end. */
  isAway?: boolean;
};

/** The event that each end of a call raises */
const outcomes: Record<
  Exclude<CallState, 'ringing' | 'connected'>,
  { event: VoiceEvent; errorMessage?: string }
> = {
  busy: { event: 'CallConnectFailure', errorMessage: 'Busy Here' },
  declined: { event: 'CallConnectFailure', errorMessage: 'Decline' },
  cancelled: { event: 'CancelledCallInvite' },
  ended: { event: 'CallDisconnected' },
  dropped: { event: 'CallDisconnectedError' },
};

/**
 * The voice calls of this device, one at a time: it talks to the voice server, connects the sound,
 * and reports everything through `twilioPhoneEmitter`.
 */
export class VoiceClient {
  private readonly line = new VoiceLine({
    // These may come together with the answer that names the call, which has to be taken first.
    onState: async (callSid, state) => {
      await this.seating;
      this.follow(callSid, state);
    },
    onSignal: async (callSid, signal) => {
      await this.seating;
      this.find(callSid)?.audio.receive(signal);
    },
    onLost: () => this.waitForServer(),
    onOpen: () => {
      this.resume();
      this.takeHeldPushes();
    },
  });
  private deviceToken?: string;
  /** Call pushes that came before the registration, during another call or without a connection */
  private heldPushes: Record<string, string>[] = [];
  private readonly knownInvites = new Set<string>();
  /** The incoming call that we are asking the server about */
  private askedInvite?: string;
  /**
   * Buttons that the doctor pressed before the server confirmed the call. The phone shows a call as
   * soon as its push comes.
   */
  private readonly pressedEarly = new Map<string, 'answer' | 'end'>();
  private call?: Call;
  /** The server's answer to the latest call or invite */
  private seating?: Promise<Seat | null | undefined>;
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

    const call = this.openCall(false);
    call.audio.openMicrophone();
    const isHungUp = () => this.find() !== call;
    this.seating = this.line.ask(async (socket) =>
      // If the doctor has hung up while the connection was being restored, the other phone must not
      // ring.
      isHungUp() ? null : socket.emitWithAck('call', call.key, accessToken, params),
    );
    call.seat = await this.seating;
    if (call.seat || isHungUp()) return;
    this.tellEnd(call.key);
    this.closeCall();
    throw new Error('The voice server takes no call');
  }

  /** A push only hints at a call. The server decides whether there is one for this device. */
  async handleMessage(push: Record<string, string>) {
    const { twi_account_sid: isVoicePush, twi_call_sid: callSid } = push;
    if (!isVoicePush || !callSid) return;
    if (this.knownInvites.has(callSid)) {
      if (this.call?.seat?.callSid === callSid) this.catchUp();
      else if (this.askedInvite !== callSid) this.raise('CancelledCallInvite', callSid);
      return;
    }
    const { deviceToken } = this;
    if (!deviceToken || this.call) {
      this.holdPush(push, callSid);
      return;
    }
    this.knownInvites.add(callSid);
    this.askedInvite = callSid;
    const call = this.openCall(true);
    const asked = this.line.ask((socket) =>
      socket.emitWithAck('invite', call.key, callSid, deviceToken),
    );
    this.seating = asked;
    const invite = await asked;
    this.askedInvite = undefined;
    if (invite) {
      this.ring(call, invite, push);
      return;
    }
    this.closeCall();
    if (invite === null) {
      this.raise('CancelledCallInvite', callSid);
      return;
    }
    this.knownInvites.delete(callSid);
    this.holdPush(push, callSid);
  }

  acceptCallInvite(callSid: string) {
    const call = this.find(callSid);
    if (!call) {
      this.pressedEarly.set(callSid, 'answer');
      return;
    }
    call.isAnswered = true;
    call.audio.openMicrophone();
    this.line.tell('answer', call.key);
  }

  endCall(callSid?: string) {
    const call = this.find(callSid);
    if (!call && callSid) this.pressedEarly.set(callSid, 'end');
    const isPlaced = call && !call.isIncoming && !call.state;
    if (!call || (!callSid && !isPlaced)) return;
    this.tellEnd(call.key);
    this.closeCall();
    if (!call.isIncoming || call.state === 'connected') this.raise('CallDisconnected', callSid);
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

  private openCall(isIncoming: boolean): Call {
    noMicrophone.setState(false, true);
    lostLine.setState(false, true);
    this.call = { key: newUUID(), isIncoming, audio: new CallAudio() };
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

  /** Keeps a push until it can be handled. If that never happens, the phone has to stop ringing. */
  private holdPush(push: Record<string, string>, callSid: string) {
    this.heldPushes.push(push);
    setTimeout(() => {
      if (!this.heldPushes.includes(push)) return;
      this.heldPushes = this.heldPushes.filter((other) => other !== push);
      this.raise('CancelledCallInvite', callSid);
    }, RING_TIME);
  }

  private takeHeldPushes() {
    for (const push of this.heldPushes.splice(0)) this.handleMessage(push);
  }

  private ring(call: Call, invite: Invite, push: Record<string, string>) {
    call.seat = invite;
    call.state = 'ringing';
    const { callSid, from, callerName } = invite;
    const pressed = this.pressedEarly.get(callSid);
    if (pressed === 'end') {
      this.endCall(callSid);
      return;
    }
    if (isIOS()) systemCallScreen.showIncomingCall(uuidOfCall(callSid), from, callerName, push);
    this.raise('CallInvite', callSid, { from });
    if (pressed) this.acceptCallInvite(callSid);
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
      const { event, errorMessage } = outcomes[state];
      this.closeCall();
      if (state !== 'cancelled') callSounds.play('end');
      this.raise(event, callSid, { errorMessage });
    }
  }

  private connectAudio(call: Call, { callSid, iceServers }: Seat) {
    call.audio.connect({
      isPolite: call.isIncoming,
      iceServers,
      send: (signal) => this.line.tell('signal', call.key, signal),
      onAway: (isAway) => {
        call.isAway = isAway;
        this.noteLine(callSid, isAway);
      },
      onNoMicrophone: () => noMicrophone.setState(true, true),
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
    const end = call.isIncoming && call.state !== 'connected' ? 'cancelled' : 'dropped';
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

  private raise(
    event: VoiceEvent,
    callSid = '',
    more: { from?: string; errorMessage?: string } = {},
  ) {
    twilioPhoneEmitter.emit(event, { callSid, ...more });
  }
}
