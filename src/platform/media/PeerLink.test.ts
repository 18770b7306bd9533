import { PeerLink } from './PeerLink';

const mockTake = jest.fn();
const mockOpen = jest.fn();
let mockOwn = 'v=0';
let mockState = 'new';
let mockPlaces: object[] = [];
const mockRestart = jest.fn();
jest.mock('./webrtc', () => ({
  RTCPeerConnection: class {
    constructor(settings: RTCConfiguration) {
      mockOpen(settings);
    }
    addEventListener() {}
    setRemoteDescription = mockTake;
    async setLocalDescription() {}
    getTransceivers = () => mockPlaces;
    restartIce = mockRestart;
    get connectionState() {
      return mockState;
    }
    localDescription = { toJSON: () => ({ type: 'offer', sdp: mockOwn }) };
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

it('says that nothing arrives where a firewall leaves no way, and looks for one again', async () => {
  jest.useFakeTimers();
  const onAway = jest.fn();
  const link = new PeerLink({ ...callbacks, onAway });
  const waitAfterAnswer = async () => {
    await link.receive({ description: { type: 'answer', sdp: 'v=0' } });
    jest.advanceTimersByTime(30_000);
  };
  // Nobody sends anything yet.
  await waitAfterAnswer();
  mockPlaces = [{ currentDirection: 'sendrecv' }];
  mockState = 'connected';
  await waitAfterAnswer();
  expect(onAway).not.toHaveBeenCalled();
  mockState = 'new';
  await waitAfterAnswer();
  expect(onAway.mock.calls).toEqual([[true]]);
  expect(mockRestart).toHaveBeenCalledTimes(1);
  mockPlaces = [];
  jest.useRealTimers();
});

it('neither sends nor reads an offer that is too long for servers and browsers', async () => {
  const send = jest.fn();
  const link = new PeerLink({ ...callbacks, send });
  const take = (sdp: string) => link.receive({ description: { type: 'offer', sdp } });
  mockTake.mockClear();
  await take('x'.repeat(200_000));
  expect(mockTake).not.toHaveBeenCalled();
  mockOwn = 'x'.repeat(200_000);
  await take('v=0');
  expect(mockTake).toHaveBeenCalledTimes(1);
  expect(send).not.toHaveBeenCalled();
  mockOwn = 'x'.repeat(100_000);
  await take('v=0');
  expect(send).toHaveBeenCalledTimes(1);
});
