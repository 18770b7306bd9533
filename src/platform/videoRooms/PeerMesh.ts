import { PeerLink, type PeerSignal } from '../media/PeerLink';
import { playAudio } from '../media/playAudio';
import type { MediaShelf } from './MediaShelf';

type Options = {
  peerID: string;
  iceServers: RTCIceServer[];
  media: MediaShelf;
  tell(peerID: string, signal: PeerSignal): void;
  /** Nothing comes from a member any more, or it does again. */
  onAway(peerID: string, isAway: boolean): void;
};

/** What is sent under a track's id, which is the id of the stream that carries it. */
type Sent = { carrier: MediaStream; track: MediaStreamTrack };
type Link = { link: PeerLink; senders: Map<string, RTCRtpSender>; received: Set<string> };

/** One connection to each other member, made once one of the two has something to send. */
export class PeerMesh {
  private readonly options: Options;
  private readonly links = new Map<string, Link>();
  private readonly sent = new Map<string, Sent>();
  private readonly playing = new Map<string, () => void>();
  private others: string[] = [];

  constructor(options: Options) {
    this.options = options;
  }

  /** Who is in the room now. */
  follow(others: string[]) {
    for (const peerID of this.links.keys()) if (!others.includes(peerID)) this.drop(peerID);
    const newcomers = others.filter((peerID) => !this.others.includes(peerID));
    this.others = others;
    for (const peerID of newcomers)
      for (const [trackId, sent] of this.sent) this.sendTo(peerID, trackId, sent);
  }

  send(carrier: MediaStream, track: MediaStreamTrack) {
    const sent = { carrier, track };
    this.sent.set(carrier.id, sent);
    for (const peerID of this.others) this.sendTo(peerID, carrier.id, sent);
  }

  /** The others keep the place of the track, for when it goes on. */
  pause(trackId: string) {
    this.sent.delete(trackId);
    for (const { senders } of this.links.values()) senders.get(trackId)?.replaceTrack(null);
  }

  withdraw(trackId: string) {
    this.sent.delete(trackId);
    for (const { link, senders } of this.links.values()) {
      const sender = senders.get(trackId);
      senders.delete(trackId);
      if (sender) link.connection.removeTrack(sender);
    }
  }

  receive(peerID: string, signal: PeerSignal) {
    if (this.others.includes(peerID)) this.linkTo(peerID).link.receive(signal);
  }

  /** After signals may have been lost, even the first one of somebody. */
  resume() {
    for (const peerID of this.others) this.linkTo(peerID).link.resume();
  }

  close() {
    this.follow([]);
    this.sent.clear();
  }

  private sendTo(peerID: string, trackId: string, { carrier, track }: Sent) {
    const { link, senders } = this.linkTo(peerID);
    const sender = senders.get(trackId);
    if (sender) sender.replaceTrack(track);
    else senders.set(trackId, link.connection.addTrack(track, carrier));
  }

  private linkTo(peerID: string) {
    const known = this.links.get(peerID);
    if (known) return known;
    const { iceServers, tell, onAway } = this.options;
    const received = new Set<string>();
    const link = new PeerLink({
      isPolite: this.options.peerID < peerID,
      iceServers,
      send: (signal) => tell(peerID, signal),
      onTrack: (track, stream) => {
        if (!stream) return;
        received.add(stream.id);
        if (track.kind === 'video') this.options.media.put(stream.id, stream);
        else this.play(stream);
      },
    });
    link.connection.addEventListener('connectionstatechange', () => {
      const { connectionState } = link.connection;
      // On the way back it may be `connecting` several times.
      if (connectionState === 'connected') onAway(peerID, false);
      if (connectionState === 'disconnected' || connectionState === 'failed') onAway(peerID, true);
    });
    const made = { link, senders: new Map(), received };
    this.links.set(peerID, made);
    return made;
  }

  private play(stream: MediaStream) {
    this.playing.get(stream.id)?.();
    this.playing.set(stream.id, playAudio(stream));
  }

  private drop(peerID: string) {
    const dropped = this.links.get(peerID);
    this.links.delete(peerID);
    dropped?.link.close();
    for (const trackId of dropped?.received ?? []) {
      this.options.media.put(trackId);
      this.playing.get(trackId)?.();
      this.playing.delete(trackId);
    }
  }
}
