/*
 * Runs `PeerMesh` with its links, playback and WebRTC mocked, so that a test decides which tracks
 * arrive and sees which are enabled, shelved, played or sent. `follow` names the members first,
 * since signals from anyone else are ignored. `receive` then creates a mocked link, whose
 * `onTrack` lands in `mockArrivals` for the test to call.
 */
import { MediaShelf } from './MediaShelf';
import { PeerMesh } from './PeerMesh';
import type { Peer, TrackKind } from './records';

type Arrive = (track: object, stream: object) => void;
const mockArrivals: Arrive[] = [];
/**
 * Nothing resets its count, so the last test relies on no earlier one sending a track.
 */
const mockSend = jest.fn(() => ({ replaceTrack() {} }));
jest.mock('../media/PeerLink', () => ({
  PeerLink: class {
    connection = { addEventListener() {} };
    send = mockSend;
    constructor({ onTrack }: { onTrack: Arrive }) {
      mockArrivals.push(onTrack);
    }
    receive() {}
    close() {}
  },
}));
const mockPlayed: object[] = [];
jest.mock('../media/playAudio', () => ({
  playAudio: (stream: object) => {
    mockPlayed.push(stream);
    return { stop() {}, setVolume() {} };
  },
}));
// Enough as long as only sound is sent: for a video, `send` would construct a `MediaStream`.
jest.mock('../media/webrtc', () => ({}));

const track = (trackId: string, type: TrackKind) =>
  ({ trackId, type, source: 'regular', isMuted: false }) as const;
const peer = (peerID: string, more?: Partial<Peer>) =>
  ({ peerID, isLocal: false, role: { name: 'panelist' }, auxiliaryTracks: [], ...more }) as Peer;

const newMesh = (media = new MediaShelf()) =>
  new PeerMesh({ peerID: 'own', iceServers: [], media, tuning: {}, tell() {}, onAway() {} });

test('nobody is heard while all others see his microphone as off', () => {
  const mesh = newMesh();
  const say = (isMuted: boolean) => {
    const audioTrack = { ...track('voice', 'audio'), isMuted };
    mesh.follow([peer('own', { isLocal: true }), peer('speaker', { audioTrack })], () => true);
  };
  say(false);
  // A signal without `heard` opens a link even if nobody has asked for media yet.
  mesh.receive('speaker', { number: 1, turn: 'given' });
  const sound = { enabled: true };
  mockArrivals.at(-1)?.({ kind: 'audio' }, { id: 'voice', getAudioTracks: () => [sound] });
  expect(sound.enabled).toBe(true);
  // No new track arrives: `follow` hands a new list to `hearOnly`, which switches the same track
  // object.
  say(true);
  expect(sound.enabled).toBe(false);
  say(false);
  expect(sound.enabled).toBe(true);
});

test('nobody is seen or heard as somebody else, whatever he calls his streams', () => {
  // The test before has already played a sound.
  mockPlayed.length = 0;
  const media = new MediaShelf();
  const mesh = newMesh(media);
  const speaker = { videoTrack: track('face', 'video'), audioTrack: track('voice', 'audio') };
  const other = { videoTrack: track('other', 'video') };
  const peers = [peer('own', { isLocal: true }), peer('speaker', speaker), peer('other', other)];
  mesh.follow(peers, () => true);

  const arrived: { enabled: boolean }[] = [];
  const arriveFrom = (peerID: string) => {
    mesh.receive(peerID, { number: 1, turn: 'given' });
    const arrive = mockArrivals.at(-1);
    return (kind: TrackKind, id: string) => {
      // With no audio tracks in the stream, `enabled` shows the decision of `onTrack` alone.
      const stream = { id, getAudioTracks: () => [] };
      const sent = { kind, enabled: true };
      arrived.push(sent);
      arrive?.(sent, stream);
      return stream;
    };
  };
  const [fromSpeaker, fromOther] = [arriveFrom('speaker'), arriveFrom('other')];
  const face = fromSpeaker('video', 'face');
  const voice = fromSpeaker('audio', 'voice');
  fromOther('video', 'face');
  fromOther('audio', 'voice');
  // The id is his own, but it belongs to a video track, so the kind doesn't match.
  fromOther('audio', 'other');
  // Phones play all that arrives.
  expect(arrived.map(({ enabled }) => enabled)).toEqual([true, true, false, false, false]);
  expect(media.streams.getState()).toEqual({ face });
  expect(mockPlayed).toEqual([voice]);

  // His going takes nothing from the speaker either.
  mesh.follow(peers.slice(0, 2), () => true);
  // Refused tracks never enter `received`, so dropping `other` doesn't clear `face`.
  expect(media.streams.getState()).toEqual({ face });
});

test('a listener who changes his wishes on and on keeps no other from hearing the doctor', () => {
  jest.useFakeTimers();
  const mesh = newMesh();
  mesh.follow([peer('own', { isLocal: true }), peer('script'), peer('patient')], () => true);
  mesh.send({ id: 'voice' } as MediaStream, { kind: 'audio' } as MediaStreamTrack);
  // All 600 share one errand, "script voice". Queued singly, 4 at a time with a pause of 50, they
  // would take 150 batches, far beyond the 200 allowed below.
  for (let count = 0; count < 600; count += 1) mesh.receive('script', { wishes: {} });
  mesh.receive('patient', { wishes: { voice: 'full' } });
  jest.advanceTimersByTime(200);
  // The one call is for the patient, as empty wishes send nothing.
  expect(mockSend).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
