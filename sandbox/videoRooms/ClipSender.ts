import { readFileSync } from 'node:fs';
import type { RTCPeerConnection } from 'werift';
import type { PeerSignal } from '../../src/platform/media/PeerLink.ts';

const HEADER = 32;
const FRAME_HEADER = 12;
/** Of the clock that stamps moving pictures */
const TICKS = 90_000;

/** The frames of a recorded clip, with how many of them make a second. */
const readClip = (name: string) => {
  const bytes = readFileSync(new URL(`clips/${name}.ivf`, import.meta.url));
  const frames: Buffer[] = [];
  for (let at = HEADER; at < bytes.length; ) {
    const end = at + FRAME_HEADER + bytes.readUInt32LE(at);
    frames.push(bytes.subarray(at + FRAME_HEADER, end));
    at = end;
  }
  return { frames, rate: bytes.readUInt32LE(16) };
};

type Options = { clip: string; trackId: string; send(signal: PeerSignal): void };

/** Plays a clip to one member of a room, over and over, as if a camera saw it. */
export class ClipSender {
  private readonly options: Options;
  private connection?: RTCPeerConnection;
  private player?: ReturnType<typeof setInterval>;
  private isClosed = false;

  constructor(options: Options) {
    this.options = options;
  }

  async offer() {
    const { clip, trackId, send } = this.options;
    // Nobody needs it until a meeting begins.
    const { MediaStream, MediaStreamTrack, RTCPeerConnection, Vp8Packetizer } = await import(
      'werift'
    );
    if (this.isClosed) return;
    const connection = new RTCPeerConnection({ iceServers: [] });
    this.connection = connection;
    const track = new MediaStreamTrack({ kind: 'video' });
    const carrier = new MediaStream({ id: trackId, tracks: [track] });
    connection.addTransceiver(track, { direction: 'sendonly', streams: [carrier] });
    connection.onIceCandidate.subscribe((candidate) => {
      if (candidate) send({ candidate: candidate.toJSON() });
    });
    connection.connectionStateChange.subscribe((state) => {
      if (state === 'connected') play();
    });

    const packetizer = new Vp8Packetizer();
    const { frames, rate } = readClip(clip);
    const play = () => {
      let count = 0;
      clearInterval(this.player);
      this.player = setInterval(() => {
        const frame = frames[count % frames.length];
        const packets = frame && packetizer.packetize(frame, (count * TICKS) / rate);
        for (const packet of packets ?? []) track.writeRtp(packet);
        count += 1;
      }, 1000 / rate);
    };

    await connection.setLocalDescription(await connection.createOffer());
    this.repeatOffer();
  }

  async receive({ description, candidate, wasAway }: PeerSignal) {
    if (description?.type === 'answer')
      await this.connection?.setRemoteDescription({ type: 'answer', sdp: description.sdp ?? '' });
    if (candidate) await this.connection?.addIceCandidate(candidate);
    if (wasAway && this.connection?.signalingState === 'have-local-offer') this.repeatOffer();
  }

  close() {
    this.isClosed = true;
    clearInterval(this.player);
    void this.connection?.close();
  }

  private repeatOffer() {
    const offer = this.connection?.localDescription;
    if (offer) this.options.send({ description: { type: 'offer', sdp: offer.sdp } });
  }
}
