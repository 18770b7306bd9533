import { takeTurns } from '../../utils/takeTurns';
import { RTCPeerConnection } from './webrtc';

/** What the two ends tell each other, over any connection that keeps the order. */
export type PeerSignal = {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit;
  /** The polite end has something to send, and leaves the first offer to the other. */
  wantsOffer?: true;
  /** The connection for signals was down, and some may be lost. */
  wasAway?: true;
};

type Options = {
  /** When both ends offer at once, the polite one gives way. Each end needs another value. */
  isPolite: boolean;
  iceServers?: RTCIceServer[];
  send(signal: PeerSignal): void;
  onTrack(track: MediaStreamTrack, stream: MediaStream | undefined): void;
  /** Nothing comes from the other end any more, or it does again. */
  onAway(isAway: boolean): void;
};

/** A peer connection that agrees with its other end by itself, whatever is added or removed. */
export class PeerLink {
  readonly connection: RTCPeerConnection;
  private ignoresOffer = false;
  private isClosed = false;
  private readonly inTurn = takeTurns();
  private readonly options: Options;

  constructor(options: Options) {
    this.options = options;
    const { iceServers, send, onTrack, onAway } = options;
    this.connection = new RTCPeerConnection({ iceServers });
    this.connection.addEventListener('negotiationneeded', () =>
      this.whileOpen(() => this.sendOffer()),
    );
    this.connection.addEventListener('icecandidate', ({ candidate }) => {
      if (candidate) send({ candidate: candidate.toJSON() });
    });
    this.connection.addEventListener('track', ({ track, streams }) => onTrack(track, streams[0]));
    this.connection.addEventListener('connectionstatechange', () => {
      const { connectionState } = this.connection;
      // On the way back it may be `connecting` several times.
      if (connectionState === 'connected') onAway(false);
      if (connectionState === 'disconnected' || connectionState === 'failed') onAway(true);
      if (connectionState === 'failed') this.connection.restartIce();
    });
  }

  addStream(stream: MediaStream) {
    for (const track of stream.getTracks()) this.connection.addTrack(track, stream);
  }

  receive({ description, candidate, wantsOffer, wasAway }: PeerSignal) {
    return this.whileOpen(async () => {
      if (description) await this.receiveDescription(description);
      if (candidate) await this.receiveCandidate(candidate);
      if (wantsOffer) await this.sendOffer();
      if (wasAway) await this.repair();
    });
  }

  /** To be called when signals can be sent again. */
  resume() {
    this.options.send({ wasAway: true });
    this.whileOpen(() => this.repair());
  }

  close() {
    this.isClosed = true;
    this.connection.close();
  }

  /** Closing makes every step under way fail, which is no fault. */
  private whileOpen(steps: () => Promise<void>) {
    return this.inTurn(async () => {
      if (this.isClosed) return;
      try {
        await steps();
      } catch (failure) {
        if (!this.isClosed) throw failure;
      }
    });
  }

  /**
   * The polite end makes no first offer: a browser that has to take it back before it has looked
   * for a way to the other end never looks for one again.
   */
  private async sendOffer() {
    const { signalingState, remoteDescription } = this.connection;
    // Whatever is new is asked for again after the answer.
    if (signalingState !== 'stable') return;
    if (this.options.isPolite && !remoteDescription) {
      this.options.send({ wantsOffer: true });
      return;
    }
    await this.connection.setLocalDescription();
    this.sendDescription();
  }

  private async receiveDescription(description: RTCSessionDescriptionInit) {
    const isOffer = description.type === 'offer';
    const isCollision = isOffer && this.connection.signalingState !== 'stable';
    this.ignoresOffer = isCollision && !this.options.isPolite;
    if (this.ignoresOffer) return;

    await this.connection.setRemoteDescription(description);
    if (!isOffer) return;
    await this.connection.setLocalDescription();
    this.sendDescription();
  }

  private async receiveCandidate(candidate: RTCIceCandidateInit) {
    try {
      await this.connection.addIceCandidate(candidate);
    } catch (failure) {
      if (!this.ignoresOffer) throw failure;
    }
  }

  private sendDescription() {
    const description = this.connection.localDescription?.toJSON();
    if (description) this.options.send({ description });
  }

  /** Repeats what may have been lost, else looks for a new way to the other end. */
  private async repair() {
    const { signalingState, connectionState, remoteDescription } = this.connection;
    if (signalingState === 'have-local-offer') this.sendDescription();
    else if (!remoteDescription) await this.sendOffer();
    else if (connectionState !== 'connected') this.connection.restartIce();
  }
}
