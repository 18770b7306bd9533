import { taskQueue } from '../../utils/taskQueue';
import { RTCPeerConnection } from './webrtc';

/** The signals between the two ends, sent over any connection that keeps their order */
export type PeerSignal = {
  description?: RTCSessionDescriptionInit;
  candidate?: RTCIceCandidateInit;
  /** Whose offer comes next: the polite end asks before it makes one. */
  turn?: 'wanted' | 'given';
  /** The signalling connection was down, so signals may have been lost. */
  wasAway?: true;
  /** Counts what the sender has sent, so that nothing is left out or taken twice after a loss. */
  number?: number;
  /** How many signals have arrived: the later ones have to be sent again. */
  heard?: number;
};

type Options = {
  /**
   * Browsers may hang when both ends make an offer at once and one is withdrawn, so one end, the
   * polite one, waits for its turn.
   */
  isPolite: boolean;
  iceServers?: RTCIceServer[];
  send(signal: PeerSignal): void;
  onTrack(track: MediaStreamTrack, stream: MediaStream | undefined): void;
  /** Media from the other end has stopped arriving, or arrives again. */
  onAway(isAway: boolean): void;
};

/**
 * In characters, of an offer or answer: servers end the line of whoever sends more at once, and a browser
 * would read an endless one for minutes.
 */
const LONGEST = 180_000;

const isTooLong = ({ description }: PeerSignal) => (description?.sdp?.length ?? 0) > LONGEST;

/**
 * In milliseconds. A browser gives up a way that leads nowhere sooner, and says so; but where a firewall
 * blocks the relay it finds none to try, and would look for one without a word.
 */
const SEARCH_TIME = 20_000;

const isRelay = ({ urls }: RTCIceServer) => [urls].flat().some((url) => /^turns?:/.test(url));

/**
 * Where there is a relay, everything goes by it: on a direct way a patient would learn the network address
 * of his doctor's home.
 */
const waysBy = (iceServers: RTCIceServer[] = []): RTCConfiguration => ({
  iceServers,
  iceTransportPolicy: iceServers.some(isRelay) ? 'relay' : 'all',
});

/** A WebRTC connection that negotiates by itself whenever tracks are added or removed. */
export class PeerLink {
  readonly connection: RTCPeerConnection;
  private isClosed = false;
  /** Between a turn that was asked for or given and its offer */
  private isTurnOpen = false;
  private readonly sent: PeerSignal[] = [];
  private heard = 0;
  private search?: ReturnType<typeof setTimeout>;
  private readonly inTurn = taskQueue();
  private readonly options: Options;

  constructor(options: Options) {
    this.options = options;
    const { iceServers, onTrack, onAway } = options;
    this.connection = new RTCPeerConnection(waysBy(iceServers));
    this.connection.addEventListener('negotiationneeded', () =>
      this.whileOpen(() => this.negotiate()),
    );
    this.connection.addEventListener('icecandidate', ({ candidate }) => {
      if (candidate) this.tell({ candidate: candidate.toJSON() });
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

  /**
   * Sends a track that may be withdrawn. It gets a place of its own: with `addTrack`, what the other end
   * sends might share that, and end with it.
   */
  send(track: MediaStreamTrack, stream: MediaStream) {
    const place = this.connection.addTransceiver(track, {
      direction: 'sendonly',
      streams: [stream],
    });
    return place.sender;
  }

  /** The next track takes its place: with each shared screen offers would grow until none gets through. */
  withdraw(sender: RTCRtpSender) {
    const place = this.connection.getTransceivers().find((one) => one.sender === sender);
    place?.stop();
  }

  receive({ number, heard, wasAway, ...signal }: PeerSignal) {
    if (isTooLong(signal)) return;
    if (wasAway) this.pass({ heard: this.heard });
    if (heard !== undefined) for (const missing of this.sent.slice(heard)) this.pass(missing);
    if (number !== undefined) {
      // It comes twice, or others before it were lost and all of them will come again.
      if (number !== this.heard + 1) return;
      this.heard = number;
    }
    return this.whileOpen(async () => {
      const { description, candidate, turn } = signal;
      const { isPolite } = this.options;
      if (description) await this.receiveDescription(description);
      if (candidate) await this.connection.addIceCandidate(candidate);
      if (turn === 'wanted' && !isPolite) this.giveTurn();
      if (turn === 'given' && isPolite && this.isTurnOpen) await this.sendOffer();
      if (wasAway) this.repair();
    });
  }

  /** To be called when signals can be sent again. */
  resume() {
    this.pass({ wasAway: true, heard: this.heard });
    this.whileOpen(async () => this.repair());
  }

  close() {
    this.isClosed = true;
    clearTimeout(this.search);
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

  private async negotiate() {
    // The browser raises `negotiationneeded` again once the current negotiation is done.
    if (this.isTurnOpen || this.connection.signalingState !== 'stable') return;
    if (!this.options.isPolite) return this.sendOffer();
    this.isTurnOpen = true;
    this.tell({ turn: 'wanted' });
  }

  private giveTurn() {
    this.isTurnOpen = true;
    this.tell({ turn: 'given' });
  }

  private async sendOffer() {
    this.isTurnOpen = false;
    await this.connection.setLocalDescription();
    this.sendDescription();
  }

  private async receiveDescription(description: RTCSessionDescriptionInit) {
    await this.connection.setRemoteDescription(description);
    clearTimeout(this.search);
    this.search = setTimeout(() => this.endSearch(), SEARCH_TIME);
    if (description.type !== 'offer') return;
    if (!this.options.isPolite) this.isTurnOpen = false;
    await this.connection.setLocalDescription();
    this.sendDescription();
  }

  private sendDescription() {
    const description = this.connection.localDescription?.toJSON();
    if (description) this.tell({ description });
  }

  private tell(signal: PeerSignal) {
    const numbered = { ...signal, number: this.sent.length + 1 };
    this.sent.push(numbered);
    this.pass(numbered);
  }

  private pass(signal: PeerSignal) {
    if (!isTooLong(signal)) this.options.send(signal);
  }

  private endSearch() {
    const isUsed = this.connection
      .getTransceivers()
      .some(({ currentDirection }) => /send|recv/.test(currentDirection ?? ''));
    if (!isUsed || this.connection.connectionState === 'connected') return;
    this.options.onAway(true);
    this.connection.restartIce();
  }

  /** Another network may need another path. */
  private repair() {
    const { remoteDescription, connectionState } = this.connection;
    if (remoteDescription && connectionState !== 'connected') this.connection.restartIce();
  }
}
