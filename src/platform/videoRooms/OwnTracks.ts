import { type Device, openDevice } from '../media/devices';
import { freeTrack, MediaStream, turnCamera } from '../media/webrtc';
import { deviceTurns } from './deviceTurns';
import type { Role, Track, TrackKind } from './records';

type Own = { track: Track; carrier: MediaStream; device?: Device; isRunning?: boolean };

type Options = {
  onChange(): void;
  /** The device runs, so there is something to see or hear. */
  onOpen(carrier: MediaStream, track: MediaStreamTrack): void;
  /** There is no such device, or the doctor doesn't allow it. */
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

/** The own microphone and camera, and a shared screen. A muted device is really off. */
export class OwnTracks {
  /** As the doctor wants them, also while they rest and after the end */
  readonly isOff = { audio: true, video: true };

  private readonly options: Options;
  private all: Own[] = [];
  private readonly isResting = { audio: false, video: false };

  constructor(options: Options) {
    this.options = options;
  }

  get tracks() {
    return this.all.map(({ track }) => track);
  }

  /** As the others should see them: a camera that is only being opened shows nothing yet. */
  get running() {
    return this.all.map(({ track, isRunning }) => ({ ...track, isMuted: !isRunning }));
  }

  /** Tracks that the role takes away end, those that it brings start muted. Tells of a change. */
  follow({ publishSettings: { allowed } }: Role) {
    const before = this.all;
    for (const own of this.all)
      if (!allowed.includes(own.track.source === 'screen' ? 'screen' : own.track.type))
        this.remove(own);
    for (const type of KINDS) {
      if (allowed.includes(type) && this.find(type)) continue;
      this.isOff[type] = true;
      if (allowed.includes(type)) {
        this.add({ type, source: 'regular' });
        deviceTurns.take(type, this);
      } else deviceTurns.giveBack(type, this);
    }
    return this.all !== before;
  }

  /** A device that can't be opened leaves its track muted. */
  setMuted(type: TrackKind, isMuted: boolean) {
    this.isOff[type] = isMuted;
    if (!isMuted && this.find(type)) deviceTurns.take(type, this);
    this.settle();
  }

  /** A device that rests is off, and does afterwards what it was told last. */
  rest(type: TrackKind, isResting: boolean) {
    this.isResting[type] = isResting;
    this.settle();
  }

  /** Another room may have taken a device, or given it back. */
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

  /** Shows a screen beside the camera until it ends, in place of one that is shown already. */
  shareScreen(screen: MediaStreamTrack) {
    this.stopScreen();
    const own = this.add({ type: 'video', source: 'screen' });
    own.track = { ...own.track, isMuted: false };
    own.device = { track: Promise.resolve(screen), close: () => freeTrack(screen) };
    this.start(own, screen);
    screen.addEventListener('ended', () => this.stopScreen());
  }

  stopScreen() {
    const own = this.all.find(({ track }) => track.source === 'screen');
    if (!own) return;
    this.remove(own);
    this.options.onChange();
  }

  /** Gives every device back. */
  close() {
    for (const own of this.all) release(own);
    this.all = [];
    for (const type of KINDS) deviceTurns.giveBack(type, this);
  }

  private turn(type: TrackKind, isMuted: boolean) {
    const own = this.find(type);
    if (!own || own.track.isMuted === isMuted) return;
    own.track = { ...own.track, isMuted };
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
      if (own.device === device) this.setMuted(own.track.type, true);
    };
    if (!track) {
      giveUp();
      this.options.onRefuse(own.track.type);
      return;
    }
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
