import { inBatches } from '../../utils/inBatches';
import { isSame } from '../../utils/isSame';
import { decodeInSoftware } from '../media/decodeInSoftware';
import { PeerLink } from '../media/PeerLink';
import { MediaStream } from '../media/webrtc';
import type { MediaShelf } from './MediaShelf';
import { PlayedSounds } from './PlayedSounds';
import type { RoomSignal, Wishes } from './protocol';
import type { Peer, Tuning } from './records';
import { scalePicture } from './scalePicture';
import type { ReadFigures } from './TrackMeter';
import { soundsOf, tracksOf } from './tracksOf';
import { wishesFor } from './wishesFor';

type Options = {
  peerID: string;
  iceServers: RTCIceServer[];
  media: MediaShelf;
  tuning: Tuning;
  tell(peerID: string, signal: RoomSignal): void;
  /** A member's media has stopped arriving, or arrives again. */
  onAway(peerID: string, isAway: boolean): void;
};

/** A track that is sent. Its id in the room is that of the stream that carries it (`carrier`). */
type Sent = { carrier: MediaStream; track: MediaStreamTrack };
type Link = {
  link: PeerLink;
  senders: Map<string, RTCRtpSender>;
  received: Map<string, MediaStreamTrack>;
};

/**
 * In a full room many listeners ask for the same speaker at once, so connections are opened a few
 * at a time.
 */
const AT_ONCE = 4;
const PAUSE = 50;

/**
 * The media connections between the doctor and each other member. Each side tells the other which
 * tracks it wants (`Wishes`), and a connection is opened only once one wants something that the
 * other has.
 */
export class PeerMesh {
  private readonly options: Options;
  private readonly links = new Map<string, Link>();
  private readonly sent = new Map<string, Sent>();
  private readonly sounds = new PlayedSounds();
  /** What each of the others has been asked for, and what he has asked for */
  private readonly ownWishes = new Map<string, Wishes>();
  private readonly theirWishes = new Map<string, Wishes>();
  private readonly inBatches = inBatches(AT_ONCE, PAUSE);
  /** What waits for its turn there */
  private readonly waiting = new Set<string>();
  private others: readonly Peer[] = [];

  constructor(options: Options) {
    this.options = options;
  }

  /**
   * Call this when the members have changed. Requests the sounds to be heard and the pictures on
   * the screen.
   */
  follow(peers: readonly Peer[], isHeard: (peer: Peer) => boolean) {
    const others = peers.filter(({ isLocal }) => !isLocal);
    this.keepOnly(others);
    const receiver = peers.find(({ isLocal }) => isLocal);
    if (!receiver) return;
    const heard = others.filter(isHeard);
    // His phone may go on sending: nobody would find out who is speaking.
    const sounds = heard.flatMap(soundsOf);
    this.sounds.hearOnly(sounds.map(({ trackId }) => trackId));
    const shown = this.options.media.shown.getState();
    for (const peer of others)
      this.ask(peer.peerID, wishesFor(peer, receiver, shown, heard.includes(peer)));
  }

  /** From 0 to 1, for this listener alone */
  setVolume(trackId: string, volume: number) {
    this.sounds.setVolume(trackId, volume);
  }

  /** Statistics of each track; for the doctor's own tracks, one entry for each receiver */
  readFigures: ReadFigures = async () => {
    const readings = [...this.links].flatMap(([peerID, { link, senders, received }]) => [
      ...[...senders].flatMap(([id, sender]) => {
        // The sender is kept for later but sends nothing now.
        if (!sender.track) return [];
        const layer =
          sender.track.kind === 'video' ? this.theirWishes.get(peerID)?.[id] : undefined;
        return sender.getStats().then((report) => [id, report, layer] as const);
      }),
      ...[...received].map(
        async ([id, track]) => [id, await link.connection.getStats(track)] as const,
      ),
    ]);
    // A connection that is just closing has no statistics.
    const settled = await Promise.allSettled(readings);
    return settled.flatMap((reading) => (reading.status === 'fulfilled' ? [reading.value] : []));
  };

  send(carrier: MediaStream, track: MediaStreamTrack) {
    this.sent.set(carrier.id, { carrier, track });
    if (track.kind === 'video') this.options.media.put(carrier.id, new MediaStream([track]));
    for (const peerID of this.theirWishes.keys()) this.supply(peerID, carrier.id);
  }

  /** Stops sending, but keeps the senders so that the track can go on without a new negotiation. */
  pause(trackId: string) {
    this.stop(trackId);
    for (const { senders } of this.links.values()) senders.get(trackId)?.replaceTrack(null);
  }

  withdraw(trackId: string) {
    this.stop(trackId);
    for (const { link, senders } of this.links.values()) {
      const sender = senders.get(trackId);
      senders.delete(trackId);
      if (sender) link.withdraw(sender);
    }
  }

  receive(peerID: string, signal: RoomSignal) {
    if (!this.find(peerID)) return;
    if ('wishes' in signal) {
      this.theirWishes.set(peerID, signal.wishes);
      for (const trackId of this.sent.keys()) this.supply(peerID, trackId);
      return;
    }
    if (signal.wasAway) this.options.tell(peerID, { wishes: this.ownWishes.get(peerID) ?? {} });
    // A member who was cut off needs a repair only if there was a connection before.
    if (signal.heard === undefined || this.links.has(peerID))
      this.linkTo(peerID).link.receive(signal);
    else if (signal.wasAway) this.options.tell(peerID, { heard: 0 });
  }

  /**
   * Call this when the connection to the server is back: signals may have been lost, even
   * somebody's first one.
   */
  resume() {
    for (const { peerID } of this.others) {
      const wishes = this.ownWishes.get(peerID);
      if (wishes) this.options.tell(peerID, { wishes });
      const known = this.links.get(peerID);
      if (known) known.link.resume();
      else this.options.tell(peerID, { wasAway: true, heard: 0 });
    }
  }

  close() {
    this.keepOnly([]);
    this.sent.clear();
  }

  private keepOnly(others: readonly Peer[]) {
    const present = new Set(others.map(({ peerID }) => peerID));
    for (const { peerID } of this.others) if (!present.has(peerID)) this.drop(peerID);
    this.others = others;
  }

  private find(peerID: string) {
    return this.others.find((peer) => peer.peerID === peerID);
  }

  /**
   * A stream is named by whoever sends it, so it could pass for somebody else's. Only the server
   * knows which tracks a member has.
   */
  private isOwn(peerID: string, trackId: string, kind: string) {
    const peer = this.find(peerID);
    return !!peer && tracksOf(peer).some((own) => own.trackId === trackId && own.type === kind);
  }

  private ask(peerID: string, wishes: Wishes) {
    if (isSame(this.ownWishes.get(peerID) ?? {}, wishes)) return;
    this.ownWishes.set(peerID, wishes);
    this.options.tell(peerID, { wishes });
  }

  private stop(trackId: string) {
    this.sent.delete(trackId);
    this.options.media.put(trackId);
  }

  /** Once at a time: whoever changes his wishes on and on would keep all others waiting. */
  private supply(peerID: string, trackId: string) {
    const errand = `${peerID} ${trackId}`;
    if (this.waiting.has(errand)) return;
    this.waiting.add(errand);
    this.inBatches(() => {
      this.waiting.delete(errand);
      this.supplyNow(peerID, trackId);
    });
  }

  private supplyNow(peerID: string, trackId: string) {
    const size = this.theirWishes.get(peerID)?.[trackId];
    const sent = this.sent.get(trackId);
    let sender = this.links.get(peerID)?.senders.get(trackId);
    if (!size || !sent) {
      sender?.replaceTrack(null);
      return;
    }
    if (sender) sender.replaceTrack(sent.track);
    else {
      const { link, senders } = this.linkTo(peerID);
      sender = link.send(sent.track, sent.carrier);
      senders.set(trackId, sender);
      this.chooseDecoder(link);
    }
    const { isResized } = this.options.tuning;
    if (sent.track.kind === 'video') void scalePicture(sender, sent.track, size, isResized);
  }

  private linkTo(peerID: string) {
    const known = this.links.get(peerID);
    if (known) return known;
    const { iceServers, tell, onAway } = this.options;
    const received: Link['received'] = new Map();
    const link = new PeerLink({
      isPolite: this.options.peerID < peerID,
      iceServers,
      send: (signal) => tell(peerID, signal),
      onAway: (isAway) => onAway(peerID, isAway),
      onTrack: (track, stream) => {
        if (!stream || !this.isOwn(peerID, stream.id, track.kind)) {
          // Phones play all that arrives.
          track.enabled = false;
          return;
        }
        received.set(stream.id, track);
        if (track.kind === 'video') this.options.media.put(stream.id, stream);
        else this.sounds.play(stream);
      },
    });
    // Must run before our answer to the offer that brings the track.
    link.connection.addEventListener('track', () => this.chooseDecoder(link));
    const made: Link = { link, senders: new Map(), received };
    this.links.set(peerID, made);
    return made;
  }

  private chooseDecoder({ connection }: PeerLink) {
    if (this.options.tuning.isDecodedInSoftware) decodeInSoftware(connection);
  }

  private drop(peerID: string) {
    const dropped = this.links.get(peerID);
    this.links.delete(peerID);
    this.ownWishes.delete(peerID);
    this.theirWishes.delete(peerID);
    dropped?.link.close();
    for (const trackId of dropped?.received.keys() ?? []) {
      this.options.media.put(trackId);
      this.sounds.stop(trackId);
    }
  }
}
