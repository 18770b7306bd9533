import { RTCPeerConnection } from './webrtc';

/** What the two ends tell each other, over any connection that keeps the order. */
export type PeerSignal = {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit;
  /** The connection for signals was down, and some may be lost. */
  wasAway?: true;
};

type Options = {
  /** When both ends offer at once, the polite one gives way. Each end needs another value. */
  isPolite: boolean;
  iceServers?: RTCIceServer[];
  send(signal: PeerSignal): void;
  onTrack(track: MediaStreamTrack, stream: MediaStream | undefined): void;
};

/** A peer connection that agrees with its other end by itself, whatever is added or removed. */
export class PeerLink {
  readonly connection: RTCPeerConnection;
  private isOffering = false;
  private ignoresOffer = false;
  private isClosed = false;

  constructor(private readonly options: Options) {
    const { iceServers, send, onTrack } = options;
    this.connection = new RTCPeerConnection({ iceServers });
    this.connection.addEventListener('negotiationneeded', () => this.offer());
    this.connection.addEventListener('icecandidate', ({ candidate }) => {
      if (candidate) send({ candidate: candidate.toJSON() });
    });
    this.connection.addEventListener('track', ({ track, streams }) => onTrack(track, streams[0]));
    this.connection.addEventListener('connectionstatechange', () => {
      if (this.connection.connectionState === 'failed') this.connection.restartIce();
    });
  }

  addStream(stream: MediaStream) {
    for (const track of stream.getTracks()) this.connection.addTrack(track, stream);
  }

  receive({ description, candidate, wasAway }: PeerSignal) {
    return this.whileOpen(async () => {
      if (description) await this.receiveDescription(description);
      if (candidate) await this.receiveCandidate(candidate);
      if (wasAway) this.repair();
    });
  }

  /** To be called when signals can be sent again. */
  resume() {
    this.options.send({ wasAway: true });
    this.repair();
  }

  close() {
    this.isClosed = true;
    this.connection.close();
  }

  /** Closing makes every step under way fail, which is no fault. */
  private async whileOpen(steps: () => Promise<void>) {
    if (this.isClosed) return;
    try {
      await steps();
    } catch (failure) {
      if (!this.isClosed) throw failure;
    }
  }

  private offer() {
    return this.whileOpen(async () => {
      this.isOffering = true;
      try {
        await this.connection.setLocalDescription();
        this.sendDescription();
      } finally {
        this.isOffering = false;
      }
    });
  }

  private async receiveDescription(description: RTCSessionDescriptionInit) {
    const isOffer = description.type === 'offer';
    const isCollision = isOffer && (this.isOffering || this.connection.signalingState !== 'stable');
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

  /** Repeats an offer that got no answer, else looks for a new way to the other end. */
  private repair() {
    const { signalingState, connectionState } = this.connection;
    if (signalingState === 'have-local-offer') this.sendDescription();
    else if (connectionState !== 'connected') this.connection.restartIce();
  }
}
