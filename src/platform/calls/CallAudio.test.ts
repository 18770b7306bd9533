/*
 * Runs CallAudio over a mocked capture and peer link, to see which microphone stream is handed to
 * the link when the first one ends before connecting.
 */
import { CallAudio } from './CallAudio';

const mockCapture = jest.fn();
const mockSend = jest.fn();

jest.mock('../media/captureMedia', () => ({
  captureMedia: () => mockCapture(),
  releaseMedia: () => {},
}));
jest.mock('../media/openSound', () => ({ openSound: () => ({ close() {} }) }));
jest.mock('../media/playAudio', () => ({}));
jest.mock('../media/webrtc', () => ({}));
jest.mock('../media/PeerLink', () => ({
  PeerLink: class {
    connection = { getSenders: () => [] };
    addStream = mockSend;
    close() {}
  },
}));

const microphone = () => {
  const track = Object.assign(new EventTarget(), { readyState: 'live' });
  const end = () => {
    // The state changes before the event, since the listener looks for a track that is still
    // 'live' and would otherwise keep this stream.
    track.readyState = 'ended';
    track.dispatchEvent(new Event('ended'));
  };
  return { getTracks: () => [track], end };
};

it('a headset that runs empty while it still rings leaves the talk to the next microphone', async () => {
  const [headset, laptop] = [microphone(), microphone()];
  mockCapture.mockResolvedValueOnce(headset).mockResolvedValueOnce(laptop);
  const audio = new CallAudio();
  audio.openMicrophone();
  // Lets the capture settle, so that the 'ended' listener is on the track before the headset ends.
  await new Promise(setImmediate);
  headset.end();
  await new Promise(setImmediate);
  const onMicrophone = jest.fn();
  const far = { isPolite: false, iceServers: [], send() {}, onAway() {} };
  await audio.connect({ ...far, onMicrophone });
  expect(mockSend.mock.calls).toEqual([[laptop]]);
  expect(onMicrophone).toHaveBeenLastCalledWith(true);
});
