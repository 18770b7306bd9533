import { isSame } from '../../utils/isSame';
import { tameText } from '../../utils/tameText';
import { mayPublish } from './mayPublish';
import type { Member } from './protocol';
import type { Peer, RoomEvent, Track } from './records';
import { roomChanges } from './roomChanges';
import { placesOf } from './tracksOf';

type Options = {
  /** Called with one event for each difference, in order. */
  onChange(events: RoomEvent[]): void;
  ownTracks(): Track[];
};

/**
 * The members of a room, including the doctor. `Peer` objects are replaced, never changed;
 * unchanged peers stay the same objects, so that their views aren't redrawn.
 */
export class RoomPeople {
  peers: readonly Peer[] = [];
  ownID?: string;

  private readonly options: Options;
  /** Members from whom nothing arrives at the moment */
  private readonly away = new Set<string>();

  constructor(options: Options) {
    this.options = options;
  }

  get local() {
    return this.peers.find(({ isLocal }) => isLocal);
  }

  find(peerID: string) {
    return this.peers.find((peer) => peer.peerID === peerID);
  }

  /** These are all. */
  takeAll(members: readonly Member[]) {
    this.change(members.map((member) => this.peerOf(member)));
  }

  /** He came, or something about him changed. */
  take(member: Member) {
    const peer = this.peerOf(member);
    if (this.find(peer.peerID)) this.replace(peer);
    else this.change([...this.peers, peer]);
  }

  remove(peerID: string) {
    this.away.delete(peerID);
    this.change(this.peers.filter((peer) => peer.peerID !== peerID));
  }

  mark(peerID: string, isAway: boolean) {
    if (isAway) this.away.add(peerID);
    else this.away.delete(peerID);
    const peer = this.find(peerID);
    if (peer) this.replace({ ...peer, isAway });
  }

  showOwnTracks() {
    const { local } = this;
    if (local) this.replace({ ...local, ...placesOf(this.options.ownTracks()) });
  }

  clear() {
    this.peers = [];
  }

  private peerOf({ tracks, ...member }: Member): Peer {
    const isLocal = member.peerID === this.ownID;
    const isAway = this.away.has(member.peerID);
    // Pictures are looked up by these ids, and "constructor" would find what every object has.
    const allowed = tracks.filter(
      (track) => mayPublish(member.role, track) && !(track.trackId in {}),
    );
    const places = placesOf(isLocal ? this.options.ownTracks() : allowed);
    const name = tameText(member.name, 1);
    return { ...member, name, isLocal, isAway, ...places };
  }

  private replace(changed: Peer) {
    this.change(this.peers.map((peer) => (peer.peerID === changed.peerID ? changed : peer)));
  }

  private change(peers: readonly Peer[]) {
    const before = this.peers;
    const former = new Map(before.map((peer) => [peer.peerID, peer]));
    this.peers = peers.map((peer) => {
      const known = former.get(peer.peerID);
      return known && (known === peer || isSame(known, peer)) ? known : peer;
    });
    this.options.onChange(roomChanges(before, this.peers));
  }
}
