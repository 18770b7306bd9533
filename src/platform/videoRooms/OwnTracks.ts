import { type Device, openDevice } from '../media/devices';
import { deviceTurns } from '../media/deviceTurns';
import { openVolume } from '../media/openVolume';
import { freeTrack, MediaStream, turnCamera } from '../media/webrtc';
import { mayPublish } from './mayPublish';
import type { Role, SoundMix, Track, TrackKind } from './records';

type Own = { track: Track; carrier: MediaStream; device?: Device; isRunning?: boolean };

type Options = {
  onChange(): void;
  /** The device runs, so there is something to see or hear. */
  onOpen(carrier: MediaStream, track: MediaStreamTrack): void;
  /** The device is missing, or the doctor doesn't allow its use. */
  onRefuse(type: TrackKind): void;
  onPause(trackId: string): void;
  onRemove(trackId: string): void;
};

const release = (own: Own) => {
  own.device?.close();
  own.device = undefined;
  own.isRunning = false;
};

const KINDS: TrackKind[] = ['audio', 'video'];

/** The doctor's microphone, camera and shared screen. Muting really switches the device off. */
export class OwnTracks {
  /**
   * What the doctor has chosen. It doesn't change while a device is off for another reason (see
   * `rest`) or after he has left.
   */
  readonly isOff = { audio: true, video: true };

  private readonly options: Options;
  private all: Own[] = [];
  private readonly isResting = { audio: false, video: false };
  private shared?: ReturnType<typeof openVolume>;
  private soundMix: SoundMix = 'TALK_AND_MUSIC';
  private hasEntered = false;

  constructor(options: Options) {
    this.options = options;
  }

  get tracks() {
    return this.all.map(({ track }) => track);
  }

  /** The tracks as the others should see them: a camera that is still starting counts as muted. */
  get running() {
    return this.all.map(({ track, isRunning }) => ({ ...track, isMuted: !isRunning }));
  }

  /** Adapts the tracks to a new role: those no longer allowed end, new ones start muted. */
  follow(role: Role) {
    for (const own of this.all) if (!mayPublish(role, own.track)) this.remove(own);
    for (const type of KINDS) {
      const isAllowed = mayPublish(role, { type, source: 'regular' });
      if (isAllowed && this.find(type)) continue;
      this.isOff[type] = true;
      if (isAllowed) {
        this.add({ type, source: 'regular' });
        // A host who makes him a speaker must not silence him in a visit that he is in meanwhile.
        if (!this.hasEntered) deviceTurns.take(type, this);
      } else deviceTurns.giveBack(type, this);
    }
    this.hasEntered = true;
  }

  /** A device that can't be opened leaves its track muted. */
  setMuted(type: TrackKind, isMuted: boolean) {
    this.isOff[type] = isMuted;
    if (!isMuted && this.find(type)) deviceTurns.take(type, this);
    this.settle();
  }

  /**
   * Switches a device off for a while without changing the doctor's choice, for example during a
   * phone call.
   */
  rest(type: TrackKind, isResting: boolean) {
    this.isResting[type] = isResting;
    this.settle();
  }

  /**
   * Applies everything that decides whether a device is on, also after another room has taken or
   * released it.
   */
  settle() {
    for (const type of KINDS)
      this.turn(
        type,
        this.isOff[type] || this.isResting[type] || deviceTurns.isWaiting(type, this),
      );
  }

  /** Phones only: from the front camera to the one behind, and back. */
  switchCamera() {
    this.find('video')?.device?.track.then((track) => track && turnCamera(track));
  }

  /** Shares a screen in addition to the camera, and replaces one that is already shared. */
  shareScreen(screen: MediaStreamTrack, sound?: MediaStreamTrack) {
    this.stopScreen();
    this.share(screen, () => freeTrack(screen));
    if (sound) {
      this.shared = openVolume(sound);
      const { track, close } = this.shared;
      this.share(track, () => {
        close();
        freeTrack(sound);
      });
      this.mix(this.soundMix);
    }
    screen.addEventListener('ended', () => this.stopScreen());
  }

  stopScreen() {
    const shared = this.all.filter(({ track }) => track.source === 'screen');
    if (shared.length === 0) return;
    this.shared = undefined;
    for (const own of shared) this.remove(own);
    this.options.onChange();
  }

  /**
   * Chooses what others hear: his voice, the shared screen's sound, or both. This never unmutes the
   * microphone.
   */
  mix(soundMix: SoundMix) {
    this.soundMix = soundMix;
    if (soundMix === 'MUSIC_ONLY') this.setMuted('audio', true);
    const own = this.all.find(({ track }) => track.source === 'screen' && track.type === 'audio');
    const isMuted = soundMix === 'TALK_ONLY';
    if (!own?.device || own.track.isMuted === isMuted) return;
    own.track = { ...own.track, isMuted };
    own.isRunning = !isMuted;
    if (isMuted) this.options.onPause(own.track.trackId);
    else if (this.shared) this.options.onOpen(own.carrier, this.shared.track);
    this.options.onChange();
  }

  /** The volume of the shared screen's sound, from 0 to 1 */
  setSharedVolume(volume: number) {
    this.shared?.setVolume(volume);
  }

  /** Gives every device back. */
  close() {
    for (const own of this.all) release(own);
    this.all = [];
    for (const type of KINDS) deviceTurns.giveBack(type, this);
  }

  private share(track: MediaStreamTrack, close: () => void) {
    const own = this.add({ type: track.kind === 'audio' ? 'audio' : 'video', source: 'screen' });
    own.track = { ...own.track, isMuted: false };
    own.device = { track: Promise.resolve(track), close };
    this.start(own, track);
  }

  private turn(type: TrackKind, isMuted: boolean) {
    const own = this.find(type);
    if (!own || own.track.isMuted === isMuted) return;
    own.track = { ...own.track, isMuted };
    deviceTurns.mark(type, this, !isMuted);
    if (isMuted) {
      release(own);
      this.options.onPause(own.track.trackId);
    } else this.openDevice(own);
    this.options.onChange();
  }

  private find(type: TrackKind) {
    return this.all.find(({ track }) => track.type === type && track.source === 'regular');
  }

  private add(kind: Pick<Track, 'type' | 'source'>) {
    const carrier = new MediaStream();
    const own: Own = { track: { ...kind, trackId: carrier.id, isMuted: true }, carrier };
    this.all = [...this.all, own];
    return own;
  }

  private remove(own: Own) {
    this.all = this.all.filter((other) => other !== own);
    release(own);
    this.options.onRemove(own.track.trackId);
  }

  private async openDevice(own: Own) {
    const device = openDevice(own.track.type);
    own.device = device;
    const track = await device.track;
    if (own.device !== device) return;
    const giveUp = () => {
      if (own.device !== device) return;
      this.setMuted(own.track.type, true);
      this.options.onRefuse(own.track.type);
    };
    if (!track) return giveUp();
    // Unplugged, or taken back by the phone.
    track.addEventListener('ended', giveUp);
    this.start(own, track);
  }

  private start(own: Own, track: MediaStreamTrack) {
    own.isRunning = true;
    this.options.onOpen(own.carrier, track);
    this.options.onChange();
  }
}
