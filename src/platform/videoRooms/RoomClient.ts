import { isSame } from '../../utils/isSame';
import { tameText } from '../../utils/tameText';
import { audioRoute } from '../media/audioRoute';
import { deviceTurns } from '../media/deviceTurns';
import { onPageClose } from '../media/onPageClose';
import { openSound, type SoundOutput } from '../media/openSound';
import { MediaShelf } from './MediaShelf';
import { OwnTracks } from './OwnTracks';
import { PeerMesh } from './PeerMesh';
import type { Entry, Member, Seat, SentMessage } from './protocol';
import { RoomLine } from './RoomLine';
import { RoomPeople } from './RoomPeople';
import { RoomRequests } from './RoomRequests';
import type { Peer, Role, RoomEvent, RoomNotes, Tuning } from './records';
import { restDevices } from './restDevices';

type Choice = { isAudioEnabled?: boolean; isVideoEnabled?: boolean };
type Joining = Entry & Choice & { tuning?: Tuning };

/**
 * One stay in one video room: `subscribe`, `join`, `leave`. However it ends, the camera, the
 * microphone and all connections are released.
 */
export class RoomClient {
  /** The pictures, for `TrackView`. */
  readonly media = new MediaShelf(async () => (await this.mesh?.readFigures()) ?? []);

  readonly requests = new RoomRequests(() => this.line);

  /** The doctor's own microphone and camera, and a screen that he shares */
  readonly devices = new OwnTracks({
    onChange: () => this.showOwnTracks(),
    onOpen: (carrier, track) => this.mesh?.send(carrier, track),
    onRefuse: (type) => this.raise({ event: 'deviceRefused', type }),
    onPause: (trackId) => this.mesh?.pause(trackId),
    onRemove: (trackId) => this.mesh?.withdraw(trackId),
  });

  private readonly server: string;
  private readonly listeners = new Set<(event: RoomEvent) => void>();
  private readonly people = new RoomPeople({
    onChange: (events) => {
      for (const event of events) this.raise(event);
      this.askForMedia();
    },
    ownTracks: () => this.devices.tracks,
  });
  private line?: RoomLine;
  private mesh?: PeerMesh;
  private seat?: Seat;
  private roomNotes: RoomNotes = {};
  /** The ids of the messages and of the hosts' requests that have arrived */
  private readonly received = new Set<string>();
  private sound?: ReturnType<typeof openSound>;
  private isHeard = (_peer: Peer) => true;
  private tuning: Tuning = {};
  private isOver = false;
  private endings: (() => void)[] = [];

  constructor(server: string) {
    this.server = server;
  }

  /** Everybody inside, oneself included; nobody before and after. Peers are never changed. */
  get peers() {
    return this.people.peers;
  }

  get localPeer() {
    return this.people.local;
  }

  /** Shared facts about the room, see `RoomNotes` */
  get notes() {
    return this.roomNotes;
  }

  get roles(): readonly Role[] {
    return this.seat?.roles ?? [];
  }

  /** The doctor's last choice of microphone and camera, for joining again */
  get choice(): Choice {
    const { audio, video } = this.devices.isOff;
    return { isAudioEnabled: !audio, isVideoEnabled: !video };
  }

  /** Returns a function that ends it. */
  subscribe(listener: (event: RoomEvent) => void) {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  /** The outcome comes as the event `join` or `error`. */
  join({ isAudioEnabled = true, isVideoEnabled = true, tuning = {}, ...entry }: Joining) {
    if (this.line || this.isOver) return;
    this.tuning = tuning;
    if (tuning.isMixed === false) this.devices.mix('TALK_ONLY');
    const choose = () => {
      this.devices.setMuted('audio', !isAudioEnabled);
      this.devices.setMuted('video', !isVideoEnabled);
    };
    // Set before joining, since the first try may fail and `choice` is then used for the next.
    choose();
    this.line = this.openLine();
    this.endings = [
      this.media.shown.subscribe(() => this.askForMedia()),
      restDevices(this.devices),
      deviceTurns.subscribe(() => this.askForMedia()),
      onPageClose(() => this.leave()),
    ];
    this.line.enter(entry, (answer) => {
      if (this.isOver) return;
      if ('refusal' in answer) {
        this.end({ event: 'error', reason: answer.refusal });
        return;
      }
      this.takeSeat(answer);
      choose();
    });
  }

  /** Where the phone lets the doctor hear the room */
  setOutput(output: SoundOutput) {
    this.sound?.setOutput(output);
  }

  findOutputs() {
    return audioRoute.findOutputs();
  }

  /** One of Android's own modes for everything that sounds, by its number */
  setAudioMode(mode: number) {
    this.sound?.tune({ mode });
  }

  /** Plays only these members' sound from now on. The others don't notice. */
  hearOnly(isHeard: (peer: Peer) => boolean) {
    this.isHeard = isHeard;
    this.askForMedia();
  }

  /** From 0 to 1, until he leaves; the others hear him as before. */
  setVolume({ audioTrack }: Peer, volume: number) {
    if (audioTrack) this.mesh?.setVolume(audioTrack.trackId, volume);
  }

  /** Can be called in any state. No further events are raised. */
  leave() {
    this.listeners.clear();
    this.close();
  }

  private openLine() {
    const { people } = this;
    return new RoomLine(this.server, {
      members: (members) => this.follow(() => people.takeAll(members), ...members),
      member: (member) => this.follow(() => people.take(member), member),
      gone: (peerID) => this.follow(() => people.remove(peerID)),
      notes: (notes) => {
        this.roomNotes = notes;
        this.raise({ event: 'notes', notes });
      },
      signal: (peerID, signal) => this.mesh?.receive(peerID, signal),
      message: (message) => this.hear(message),
      cue: (payload) => this.raise({ event: 'cue', payload }),
      roleRequest: (id, peerID, suggestedRole) => {
        const requestedBy = people.find(peerID);
        if (this.isNew(id)) this.raise({ event: 'roleChangeRequest', requestedBy, suggestedRole });
      },
      trackRequest: (id, peerID, trackId, mute) => {
        if (this.isNew(id)) this.obey(trackId, mute, people.find(peerID));
      },
      out: (reason) => this.end({ event: 'removedFromRoom', reason }),
      reconnecting: () => this.raise({ event: 'reconnecting' }),
      reconnected: () => {
        this.mesh?.resume();
        this.raise({ event: 'reconnected' });
      },
      lost: () => this.end({ event: 'error', reason: 'lost' }),
    });
  }

  private takeSeat(seat: Seat) {
    const { peerID, members, iceServers, notes } = seat;
    this.seat = seat;
    this.people.ownID = peerID;
    this.roomNotes = notes;
    this.mesh = new PeerMesh({
      peerID,
      iceServers,
      media: this.media,
      tuning: this.tuning,
      tell: (other, signal) =>
        this.line?.tell((socket, key) => socket.emit('signal', key, other, signal)),
      onAway: (other, isAway) => this.people.mark(other, isAway),
    });
    this.sound = openSound('room');
    if (this.tuning.isMusic) this.sound.tune({ isMusic: true });
    const local = members.find((member) => member.peerID === peerID);
    if (!local) return;
    this.follow(() => this.people.takeAll([local]), local);
    if (this.localPeer) this.raise({ event: 'join', localPeer: this.localPeer });
    this.follow(() => this.people.takeAll(members));
  }

  private follow(change: () => void, ...changed: Member[]) {
    // A listener may have called `leave` in response to "join".
    if (this.isOver) return;
    const self = changed.find(({ peerID }) => peerID === this.seat?.peerID);
    if (self) this.devices.follow(self.role);
    change();
    // The role has changed, or the last `publish` was lost with the connection.
    if (self && !isSame(self.tracks, this.devices.running)) this.publish();
  }

  /** The sounds that are heard, none on the phone, and the pictures that are on screen. */
  private askForMedia() {
    const isSilent = deviceTurns.isOnPhone();
    this.mesh?.follow(this.peers, (peer) => !isSilent && this.isHeard(peer));
  }

  private showOwnTracks() {
    this.people.showOwnTracks();
    this.publish();
  }

  private publish() {
    this.line?.tell((socket, key) => socket.emit('publish', key, this.devices.running));
  }

  private isNew(id: string) {
    const isNew = !this.received.has(id);
    this.received.add(id);
    return isNew;
  }

  private hear({ time, senderID, message: text, ...sent }: SentMessage) {
    if (!this.isNew(sent.messageId)) return;
    const sender = this.people.find(senderID);
    const message = tameText(text);
    this.raise({ event: 'message', message: { ...sent, message, time: new Date(time), sender } });
  }

  private obey(trackId: string, mute: boolean, requestedBy?: Peer) {
    const track = this.devices.tracks.find((own) => own.trackId === trackId);
    if (!track) return;
    if (mute && track.source === 'screen') this.devices.stopScreen();
    else if (mute) this.devices.setMuted(track.type, true);
    this.raise({ event: 'trackStateChangeRequest', requestedBy, track, mute });
  }

  private end(event: RoomEvent) {
    this.close();
    this.raise(event);
    this.listeners.clear();
  }

  private close() {
    if (this.isOver) return;
    this.isOver = true;
    for (const end of this.endings) end();
    this.devices.close();
    this.mesh?.close();
    this.media.clear();
    this.people.clear();
    this.roomNotes = {};
    this.line?.close();
    this.sound?.close();
  }

  private raise(event: RoomEvent) {
    for (const listener of [...this.listeners]) listener(event);
  }
}
