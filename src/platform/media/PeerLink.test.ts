import { PeerLink } from './PeerLink';

const mockTake = jest.fn();
const mockOpen = jest.fn();
jest.mock('./webrtc', () => ({
  RTCPeerConnection: class {
    constructor(settings: RTCConfiguration) {
      mockOpen(settings);
    }
    addEventListener() {}
    setRemoteDescription = mockTake;
  },
}));

const callbacks = { isPolite: true, send() {}, onTrack() {}, onAway() {} };

it('tells nobody where a doctor is once there is a relay', () => {
  const finder = { urls: 'stun:stun.test' };
  const relay = { urls: ['turns:relay.test:443', 'turn:relay.test'] };
  const policyWith = (...iceServers: RTCIceServer[]) => {
    new PeerLink({ ...callbacks, iceServers });
    return mockOpen.mock.lastCall?.[0].iceTransportPolicy;
  };
  expect(policyWith(finder)).toBe('all');
  expect(policyWith(finder, relay)).toBe('relay');
});

it('doesn’t begin to read an answer with hundreds of pictures', async () => {
  const link = new PeerLink(callbacks);
  const answerWith = (count: number) => {
    const sdp = `v=0\r\n${'m=video 9 UDP/TLS/RTP/SAVPF 96\r\n'.repeat(count)}`;
    return { type: 'answer' as const, sdp };
  };
  await link.receive({ description: answerWith(500) });
  expect(mockTake).not.toHaveBeenCalled();
  await link.receive({ description: answerWith(8) });
  expect(mockTake).toHaveBeenCalledTimes(1);
});
