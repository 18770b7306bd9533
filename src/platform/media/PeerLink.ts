import { taskQueue } from '../../utils/taskQueue';
import { RTCPeerConnection } from './webrtc';

/** The signals between the two ends, sent over any connection that keeps their order */
export type PeerSignal = {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit;
  /** Sent by the polite end, which never makes the first offer: please make one. */
  wantsOffer?: true;
  /** The signalling connection was down, so signals may have been lost. */
  wasAway?: true;
};

type Options = {
  /**
   * When both ends make an offer at once, the polite one withdraws its own. Exactly one end has to
   * be polite.
   */
  isPolite: boolean;
  iceServers?: RTCIceServer[];
  send(signal: PeerSignal): void;
  onTrack(track: MediaStreamTrack, stream: MediaStream | undefined): void;
  /** Media from the other end has stopped arriving, or arrives again. */
  onAway(isAway: boolean): void;
};

/**
 * A WebRTC connection that negotiates by itself whenever tracks are added or removed ("perfect
 * negotiation").
 */
export class PeerLink {
  readonly connection: RTCPeerConnection;
  private ignoresOffer = false;
  private isClosed = false;
  private readonly inTurn = taskQueue();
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
      // Ignore `connecting`, which may come several times while the connection is being restored.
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

  /** Runs one step after the other. Errors after the connection was closed are expected. */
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
   * The polite end makes no first offer: if it had to withdraw that before ICE gathering has begun,
   * browsers would never start it again.
   */
  private async sendOffer() {
    const { signalingState, remoteDescription } = this.connection;
    // The browser raises `negotiationneeded` again once the current negotiation is done.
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

  /** Repeats an offer that may have been lost, or restarts ICE to find another network path. */
  private async repair() {
    const { signalingState, connectionState, remoteDescription } = this.connection;
    if (signalingState === 'have-local-offer') this.sendDescription();
    else if (!remoteDescription) await this.sendOffer();
    else if (connectionState !== 'connected') this.connection.restartIce();
  }
}
