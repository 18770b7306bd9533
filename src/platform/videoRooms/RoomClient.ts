import { callsOnScreen } from '../calls/callsOnScreen';
import { isOnPhone } from '../calls/isOnPhone';
import { onPageClose } from '../media/onPageClose';
import { openSound } from '../media/openSound';
import { MediaStream } from '../media/webrtc';
import { MediaShelf } from './MediaShelf';
import { OwnTracks } from './OwnTracks';
import { PeerMesh } from './PeerMesh';
import type { Entry, Member, Seat, SentMessage } from './protocol';
import { RoomLine } from './RoomLine';
import type { Peer, Recipient, Removal, Role, RoomEvent, Track, TrackKind } from './records';
import { roomChanges } from './roomChanges';
import { placesOf } from './tracksOf';

type Start = Entry & { isAudioMuted?: boolean; isVideoMuted?: boolean };

const isSame = (one: Peer, other: Peer) => JSON.stringify(one) === JSON.stringify(other);

/**
 * One stay in one video room: subscribe, join, leave. However the stay ends, the camera, the
 * microphone and the connections are given back.
 */
export class RoomClient {
  /** The pictures, for `TrackView`. */
  readonly media = new MediaShelf();

  private readonly server: string;
  private readonly listeners = new Set<(event: RoomEvent) => void>();
  private readonly own = new OwnTracks({
    onChange: () => this.showOwnTracks(),
    onOpen: (carrier, track) => {
      this.mesh?.send(carrier, track);
      if (track.kind === 'video') this.media.put(carrier.id, new MediaStream([track]));
    },
    onPause: (trackId) => {
      this.mesh?.pause(trackId);
      this.media.put(trackId);
    },
    onRemove: (trackId) => {
      this.mesh?.withdraw(trackId);
      this.media.put(trackId);
    },
  });
  private line?: RoomLine;
  private mesh?: PeerMesh;
  private seat?: Seat;
  private everybody: readonly Peer[] = [];
  /** Members whose pictures stand still. */
  private readonly away = new Set<string>();
  private sound?: ReturnType<typeof openSound>;
  private isOver = false;
  private ignoreOutside = () => {};

  constructor(server: string) {
    this.server = server;
  }

  /** Everybody inside, oneself included; nobody before and after. Peers are never changed. */
  get peers() {
    return this.everybody;
  }

  get localPeer() {
    return this.everybody.find(({ isLocal }) => isLocal);
  }

  get roles(): readonly Role[] {
    return this.seat?.roles ?? [];
  }

  /** Returns a function that ends it. */
  subscribe(listener: (event: RoomEvent) => void) {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  /** The outcome comes as the event `join` or `error`. */
  join({ isAudioMuted = false, isVideoMuted = false, ...entry }: Start) {
    if (this.line || this.isOver) return;
    this.line = this.openLine();
    // The doctor is heard in one place: who is in the room doesn't hear him on the phone.
    this.own.restMicrophone(isOnPhone(callsOnScreen.getState()));
    const ignoreCalls = callsOnScreen.subscribe((calls) =>
      this.own.restMicrophone(isOnPhone(calls)),
    );
    const ignorePageClose = onPageClose(() => this.leave());
    this.ignoreOutside = () => {
      ignoreCalls();
      ignorePageClose();
    };
    this.line.enter(entry, (answer) => {
      if (this.isOver) return;
      if ('refusal' in answer) {
        this.end({ event: 'error', reason: answer.refusal });
        return;
      }
      this.takeSeat(answer);
      this.setMuted('audio', isAudioMuted);
      this.setMuted('video', isVideoMuted);
    });
  }

  /** A device that can't be opened leaves its track muted. */
  setMuted(type: TrackKind, isMuted: boolean) {
    this.own.setMuted(type, isMuted);
  }

  /** Phones only: from the front camera to the one behind, and back. */
  switchCamera() {
    this.own.switchCamera();
  }

  /** Off means the earpiece, where there is one. */
  setSpeaker(on: boolean) {
    this.sound?.setLoud(on);
  }

  shareScreen(screen: MediaStreamTrack) {
    this.own.shareScreen(screen);
  }

  stopScreenShare() {
    this.own.stopScreen();
  }

  /** The id of the message, or nothing when it didn't arrive. The sender gets no event of it. */
  async sendMessage(text: string, recipient: Recipient = { type: 'broadcast' }) {
    return this.line?.ask((socket, key) => socket.emitWithAck('say', key, text, recipient));
  }

  // Each of these gives true once it is done, and the room reports it to everybody.

  async describe(changes: { name?: string; metadata?: string }) {
    return this.line?.ask((socket, key) => socket.emitWithAck('describe', key, changes));
  }

  /** Without `isForced` the other is asked first. */
  async changeRole({ peerID }: Peer, role: string, isForced: boolean) {
    return this.line?.ask((socket, key) =>
      socket.emitWithAck('changeRole', key, peerID, role, isForced),
    );
  }

  /** Takes the role that was proposed last. */
  async acceptRoleChange() {
    return this.line?.ask((socket, key) => socket.emitWithAck('acceptRole', key));
  }

  /** Mutes somebody else; to unmute he is only asked. */
  async setTrackMuted({ peerID }: Peer, { trackId }: Track, mute: boolean) {
    return this.line?.ask((socket, key) =>
      socket.emitWithAck('muteTrack', key, peerID, trackId, mute),
    );
  }

  async removePeer({ peerID }: Peer) {
    return this.line?.ask((socket, key) => socket.emitWithAck('removePeer', key, peerID));
  }

  /** Possible in any state; nothing is reported any more. */
  leave() {
    this.listeners.clear();
    this.close();
  }

  private openLine() {
    return new RoomLine(this.server, {
      members: (members) => this.follow(members),
      signal: (peerID, signal) => this.mesh?.receive(peerID, signal),
      message: (message) => this.hear(message),
      roleRequest: (peerID, suggestedRole) =>
        this.raise({ event: 'roleChangeRequest', requestedBy: this.find(peerID), suggestedRole }),
      trackRequest: (peerID, trackId, mute) => this.obey(trackId, mute, this.find(peerID)),
      out: (reason) => this.leaveAlone(reason),
      reconnecting: () => this.raise({ event: 'reconnecting' }),
      reconnected: () => {
        this.mesh?.resume();
        this.raise({ event: 'reconnected' });
      },
      lost: () => this.end({ event: 'error', reason: 'lost' }),
    });
  }

  private takeSeat(seat: Seat) {
    const { peerID, members, iceServers } = seat;
    this.seat = seat;
    this.mesh = new PeerMesh({
      peerID,
      iceServers,
      media: this.media,
      tell: (other, signal) =>
        this.line?.tell((socket, key) => socket.emit('signal', key, other, signal)),
      onAway: (other, isAway) => this.mark(other, isAway),
    });
    this.sound = openSound(true);
    const local = members.filter((member) => member.peerID === peerID);
    this.follow(local);
    for (const localPeer of this.everybody) this.raise({ event: 'join', localPeer });
    this.follow(members);
  }

  private follow(members: Member[]) {
    // A listener may have left on hearing that he is inside.
    if (this.isOver) return;
    const local = members.find(({ peerID }) => peerID === this.seat?.peerID);
    const hasNewTracks = !!local && this.own.follow(local.role);
    this.change(members.map((member) => this.peerOf(member)));
    this.mesh?.follow(this.everybody.filter(({ isLocal }) => !isLocal).map(({ peerID }) => peerID));
    if (hasNewTracks) this.publish();
  }

  private peerOf({ tracks, ...member }: Member): Peer {
    const isLocal = member.peerID === this.seat?.peerID;
    const isAway = this.away.has(member.peerID);
    return { ...member, isLocal, isAway, ...placesOf(isLocal ? this.own.tracks : tracks) };
  }

  /** Peers that are as before stay the same objects, so that what shows them needn't be redrawn. */
  private change(peers: Peer[]) {
    const before = this.everybody;
    this.everybody = peers.map((peer) => {
      const known = this.find(peer.peerID);
      return known && isSame(known, peer) ? known : peer;
    });
    for (const event of roomChanges(before, this.everybody)) this.raise(event);
  }

  private mark(peerID: string, isAway: boolean) {
    if (isAway) this.away.add(peerID);
    else this.away.delete(peerID);
    this.change(
      this.everybody.map((peer) => (peer.peerID === peerID ? { ...peer, isAway } : peer)),
    );
  }

  private showOwnTracks() {
    const places = placesOf(this.own.tracks);
    this.change(this.everybody.map((peer) => (peer.isLocal ? { ...peer, ...places } : peer)));
    this.publish();
  }

  private publish() {
    this.line?.tell((socket, key) => socket.emit('publish', key, this.own.running));
  }

  private hear({ time, senderID, ...message }: SentMessage) {
    const sender = this.find(senderID);
    this.raise({ event: 'message', message: { ...message, time: new Date(time), sender } });
  }

  private obey(trackId: string, mute: boolean, requestedBy?: Peer) {
    const track = this.own.tracks.find((own) => own.trackId === trackId);
    if (!track) return;
    if (mute && track.source === 'screen') this.stopScreenShare();
    else if (mute) this.setMuted(track.type, true);
    this.raise({ event: 'trackStateChangeRequest', requestedBy, track, mute });
  }

  private leaveAlone(reason: Removal) {
    this.change(this.everybody.filter(({ isLocal }) => isLocal));
    this.end({ event: 'removedFromRoom', reason });
  }

  private end(event: RoomEvent) {
    this.close();
    this.raise(event);
    this.listeners.clear();
  }

  private close() {
    if (this.isOver) return;
    this.isOver = true;
    this.ignoreOutside();
    this.own.close();
    this.mesh?.close();
    this.media.clear();
    this.everybody = [];
    this.line?.close();
    this.sound?.close();
  }

  private find(peerID: string) {
    return this.everybody.find((peer) => peer.peerID === peerID);
  }

  private raise(event: RoomEvent) {
    for (const listener of [...this.listeners]) listener(event);
  }
}
