/*
 * Keeps hold of one peer-to-peer call at a time and passes the user's actions and the client's
 * events on to it. Accepting a call stores it in `_session`, which muting, stopping and the event
 * handlers then consult. The handlers answer through their promise: it resolves when the event may
 * take its course and rejects when there is no fitting call.
 */
import { translate } from '../../../i18n/i18n';
import { logFailure } from '../../../utils/logFailure';
import { tell } from '../../../utils/tell';
import { setLoud } from '../../media/openSound';
import { callSounds } from '../callSounds';

/** A call of a peer-to-peer client, as far as this service uses it. */
type CallObject = {
  initiatorID: number;
  currentUserID: number;
  getUserMedia(options: MediaStreamConstraints): Promise<MediaStream>;
  accept(extension: object): void;
  stop(extension: object): void;
  reject(extension: object): void;
  mute(kind: 'audio' | 'video'): void;
  unmute(kind: 'audio' | 'video'): void;
};

const TOAST_TIME = 2000;

class CallHolder {
  static readonly MEDIA_OPTIONS = { audio: true, video: { facingMode: 'user' } };

  _session: CallObject | null = null;
  mediaDevices: MediaDeviceInfo[] = [];

  showToast = (text: string) => tell(text, { isSmall: true, time: TOAST_TIME });

  /**
   * The call is held before the camera and microphone are requested, so `stopCall` already finds
   * it while that request is pending. A failure is logged and not passed on: the promise resolves
   * and the call stays held.
   */
  async acceptCall(call: CallObject) {
    this.stopSounds();
    this.setSession(call);
    try {
      await call.getUserMedia(CallHolder.MEDIA_OPTIONS);
      call.accept({});
    } catch (failure) {
      logFailure('CallService', failure);
    }
  }

  stopCall() {
    this.stopSounds();
    if (!this._session) console.warn('CallService: there is no call to stop');
    else this.dropSession();
  }

  rejectCall(call: CallObject, extension: object) {
    this.stopSounds();
    call.reject(extension);
  }

  setAudioMuteState = (isMuted: boolean) => this.switchTrack('audio', isMuted);

  setCameraState = (isOff: boolean) => this.switchTrack('video', isOff);

  /** Phones only: a browser's track has no second camera to turn to. */
  switchCamera(stream: MediaStream) {
    for (const track of stream.getVideoTracks())
      (track as MediaStreamTrack & { _switchCamera?(): void })._switchCamera?.();
  }

  setSpeakerphoneOn = setLoud;

  processOnRemoteStreamListener = () => this.whenHeld();

  playSound = (kind: 'outgoing' | 'end') =>
    callSounds.play(kind === 'outgoing' ? 'dialing' : 'end');

  stopSounds = () => callSounds.stop();

  setSession(call: CallObject) {
    this._session = call;
  }

  /** Rejects for an own call and while another one is held, which is then told so. */
  async processOnCallListener(call: CallObject) {
    if (call.initiatorID === call.currentUserID) throw new Error('The call is an own one');
    // Compared by object identity, so the held call may be reported again without being rejected
    // as busy.
    if (this._session && this._session !== call) {
      this.rejectCall(call, { busy: true });
      throw new Error('Another call is open');
    }
  }

  async processOnStopCallListener(_call: CallObject, _userId: number) {
    this.stopSounds();
    // Without a held call this rejects, so no message appears, though the sounds have already
    // stopped.
    await this.whenHeld();
    this.dropSession();
    this.showToast(translate('TwilioVoiceCallScreen.patient'));
  }

  processOnUserNotAnswerListener = (_call: CallObject) => this.whenHeld();

  /** Rejects when another device of the same account has taken the call. */
  async processOnAcceptCallListener(call: CallObject, userId: number, _extension?: object) {
    // With `currentUserID` 7, an event from user 9 changes nothing, while one from user 7 releases
    // the call without stopping it and rejects.
    if (userId !== call.currentUserID) return;
    this._session = null;
    throw new Error('The call was taken on another device');
  }

  processOnRejectCallListener = (call: CallObject, userId: number, extension?: object) =>
    this.processOnAcceptCallListener(call, userId, extension);

  /**
   * Being async, it turns the throw into a rejected promise, which callers can return or await.
   */
  private async whenHeld() {
    if (!this._session) throw new Error('There is no call');
  }

  private dropSession() {
    // `stop` may throw, and the fields below must be cleared even then, or the next call would be
    // turned away as busy.
    try {
      this._session?.stop({});
    } catch (failure) {
      logFailure('CallService', failure);
    }
    this._session = null;
    this.mediaDevices = [];
  }

  private switchTrack(kind: 'audio' | 'video', isOff: boolean) {
    if (isOff) this._session?.mute(kind);
    else this._session?.unmute(kind);
  }
}

export const CallService = new CallHolder();
