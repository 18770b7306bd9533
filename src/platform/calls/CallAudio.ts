/*
 * Holds the audio of a call from the early capture to its release. `openMicrophone` starts the
 * capture and belongs before `connect`, because `speak` awaits the stored promise and hands its
 * stream to the peer link. `speak` runs again when a track ends or the devices change and no live
 * track is left, and then swaps the track of the existing sender. Mute and hold are kept as flags
 * and applied to whatever tracks are there, so they may be set before any exist.
 */
import { captureMedia, releaseMedia } from '../media/captureMedia';
import { openSound } from '../media/openSound';
import { PeerLink, type PeerSignal } from '../media/PeerLink';
import { playAudio } from '../media/playAudio';
import { mediaDevices } from '../media/webrtc';

type Connection = {
  isPolite: boolean;
  iceServers: RTCIceServer[];
  send(signal: PeerSignal): void;
  onAway(isAway: boolean): void;
  onMicrophone(isThere: boolean): void;
};

/** The sound of one call: the own microphone and what the other end says. */
export class CallAudio {
  private microphone?: Promise<MediaStream | undefined>;
  private link?: PeerLink;
  private own: MediaStreamTrack[] = [];
  private others: MediaStreamTrack[] = [];
  private isMuted = false;
  private isHeld = false;
  private isClosed = false;
  private sound?: ReturnType<typeof openSound>;
  private stopPlaying = () => {};
  private onMicrophone = (_isThere: boolean) => {};

  /** Early, so that neither the question for permission nor a headset's start falls into the talk. */
  openMicrophone() {
    // A repeated call keeps the first sound and the capture that is already under way.
    this.sound ??= openSound('call');
    this.microphone ??= this.capture();
  }

  connect({ onMicrophone, ...connection }: Connection) {
    const link = new PeerLink({
      ...connection,
      onTrack: (track, stream) => {
        this.others.push(track);
        this.stopPlaying();
        if (stream) this.stopPlaying = playAudio(stream).stop;
        this.switchTracks();
      },
    });
    this.link = link;
    this.onMicrophone = onMicrophone;
    mediaDevices?.addEventListener('devicechange', this.replaceMicrophone);
    return this.speak();
  }

  receive(signal: PeerSignal) {
    return this.link?.receive(signal);
  }

  resume() {
    this.link?.resume();
  }

  setMuted(isMuted: boolean) {
    this.isMuted = isMuted;
    this.switchTracks();
  }

  setHeld(isHeld: boolean) {
    this.isHeld = isHeld;
    this.switchTracks();
  }

  sendDigits(digits: string) {
    // New tones take the place of those that still wait.
    for (const { dtmf } of this.link?.connection.getSenders() ?? [])
      if (dtmf?.canInsertDTMF) dtmf.insertDTMF(dtmf.toneBuffer + digits);
  }

  close() {
    this.isClosed = true;
    mediaDevices?.removeEventListener('devicechange', this.replaceMicrophone);
    this.stopPlaying();
    this.link?.close();
    this.sound?.close();
    // Chained to the promise, so that a stream granted only after closing is released as well.
    this.microphone?.then(releaseMedia);
  }

  private async capture() {
    const stream = await captureMedia({ audio: true });
    // Unplugged, or taken back by the phone.
    for (const track of stream?.getTracks() ?? [])
      track.addEventListener('ended', this.replaceMicrophone);
    return stream;
  }

  private async speak() {
    const stream = await this.microphone;
    if (this.isClosed) return;
    this.onMicrophone(!!stream);
    if (!stream) return;
    this.own = stream.getTracks();
    this.switchTracks();
    // A sender that already has a track means a replacement: the new track goes into it instead of
    // a second stream being added.
    const sender = this.link?.connection.getSenders().find(({ track }) => track);
    if (sender) await sender.replaceTrack(this.own[0] ?? null);
    else this.link?.addStream(stream);
  }

  /** A headset that runs empty, also while it still rings, leaves the talk to the next microphone. */
  private readonly replaceMicrophone = async () => {
    // The promise serves as the mark of a capture: of two events close together both await the
    // same one, the first stores a new capture, and the second finds another promise and stops.
    const known = this.microphone;
    const isHeard = (await known)?.getTracks().some(({ readyState }) => readyState === 'live');
    if (isHeard || this.isClosed || this.microphone !== known) return;
    known?.then(releaseMedia);
    this.microphone = this.capture();
    return this.speak();
  };

  private switchTracks() {
    // Holding silences both directions, muting only the own one.
    for (const track of this.own) track.enabled = !this.isMuted && !this.isHeld;
    for (const track of this.others) track.enabled = !this.isHeld;
  }
}
