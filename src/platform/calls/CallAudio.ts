import { captureMedia, releaseMedia } from '../media/captureMedia';
import { openSound } from '../media/openSound';
import { PeerLink, type PeerSignal } from '../media/PeerLink';
import { playAudio } from '../media/playAudio';

type Connection = {
  isPolite: boolean;
  iceServers: RTCIceServer[];
  send(signal: PeerSignal): void;
  onAway(isAway: boolean): void;
  onNoMicrophone(): void;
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

  /** Early, so that neither the question for permission nor a headset's start falls into the talk. */
  openMicrophone() {
    this.sound ??= openSound('call');
    this.microphone ??= captureMedia({ audio: true });
  }

  async connect({ onNoMicrophone, ...connection }: Connection) {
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
    const stream = await this.microphone;
    if (this.isClosed) return;
    if (!stream) {
      onNoMicrophone();
      return;
    }
    this.own = stream.getTracks();
    // Unplugged, or taken back by the phone.
    for (const track of this.own) track.addEventListener('ended', onNoMicrophone);
    this.switchTracks();
    link.addStream(stream);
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
    this.stopPlaying();
    this.link?.close();
    this.sound?.close();
    this.microphone?.then(releaseMedia);
  }

  private switchTracks() {
    for (const track of this.own) track.enabled = !this.isMuted && !this.isHeld;
    for (const track of this.others) track.enabled = !this.isHeld;
  }
}
