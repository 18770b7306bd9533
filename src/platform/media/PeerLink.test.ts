import { PeerLink } from './PeerLink';

const mockTake = jest.fn();
jest.mock('./webrtc', () => ({
  RTCPeerConnection: class {
    addEventListener() {}
    setRemoteDescription = mockTake;
  },
}));

it('doesn’t begin to read an answer with hundreds of pictures', async () => {
  const link = new PeerLink({ isPolite: true, send() {}, onTrack() {}, onAway() {} });
  const answerWith = (count: number) => {
    const sdp = `v=0\r\n${'m=video 9 UDP/TLS/RTP/SAVPF 96\r\n'.repeat(count)}`;
    return { type: 'answer' as const, sdp };
  };
  await link.receive({ description: answerWith(500) });
  expect(mockTake).not.toHaveBeenCalled();
  await link.receive({ description: answerWith(8) });
  expect(mockTake).toHaveBeenCalledTimes(1);
});
