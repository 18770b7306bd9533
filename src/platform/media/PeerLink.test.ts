import { PeerLink } from './PeerLink';

const mockTake = jest.fn();
const mockAdd = jest.fn();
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
    addIceCandidate = mockAdd;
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

it('doesn’t begin to read what would stop the phone for minutes', async () => {
  const link = new PeerLink(callbacks);
  const VIDEO = 'm=video 9 UDP/TLS/RTP/SAVPF 96';
  const take = (...lines: string[]) =>
    link.receive({ description: { type: 'answer', sdp: ['v=0', ...lines].join('\r\n') } });
  const many = (count: number, line: (index: number) => string) =>
    Array.from({ length: count }, (_, index) => line(index));
  await take(...many(500, () => VIDEO));
  await take(VIDEO, ...many(600, (index) => `a=fmtp:96 x${index}=1`));
  await take(VIDEO, ...many(300, (index) => `a=rtcp-fb:* x${index}`));
  await take(VIDEO, ...many(300, (index) => `a=rtcp-fb:96 \u2028x${index}`));
  await take(VIDEO, ...many(300, (index) => `a=fmtp:96 x${index}=1;y${index}=1`));
  await take(`a=group:BUNDLE ${many(30_000, String).join(' ')}`, VIDEO);
  const media = many(8, (index) =>
    [VIDEO, `a=mid:${index}`, ...many(90, () => 'a=rtcp-fb:96 nack pli')].join('\r\n'),
  );
  await take('a=group:BUNDLE 0 1', ...media);
  await take(...media, 'a=group:BUNDLE 0 1 2 3 4 5 6 7');
  expect(mockTake).not.toHaveBeenCalled();
  await take('a=group:BUNDLE 0 1 2 3 4 5 6 7', ...media);
  expect(mockTake).toHaveBeenCalledTimes(1);

  const screens = many(90, (index) => `${VIDEO}\r\na=mid:${index}`);
  await take(`a=group:BUNDLE ${many(90, String).join(' ')}`, ...screens);
  expect(mockTake).toHaveBeenCalledTimes(1);
});

it('gives the browser only extras that it writes itself, and each once', async () => {
  const MID = 'urn:ietf:params:rtp-hdrext:sdes:mid';
  const usual = ['a=extmap-allow-mixed', 'm=video 9 UDP/TLS/RTP/SAVPF 96', `a=extmap:4 ${MID}`];
  const sdp = [
    ...['v=0', 'a=extmap:1 x1', `a=extmap:4 ${MID}`, ...usual],
    ...[`a=extmap:5 ${MID}`, 'a=extmap:6/recvonly x2', `a=extmap:7  ${MID}`, 'a=mid:0', ''],
  ].join('\r\n');
  await new PeerLink(callbacks).receive({ description: { type: 'answer', sdp } });
  const kept = ['v=0', ...usual, 'a=mid:0', ''].join('\r\n');
  expect(mockTake).toHaveBeenLastCalledWith({ type: 'answer', sdp: kept });
});

it('lets the browser compare a few hundred ways to the other end, not thousands', async () => {
  const link = new PeerLink(callbacks);
  const ways = Array.from(
    { length: 300 },
    (_, index) => `candidate:${index} 1 udp 1 10.0.0.1 9 typ host`,
  );
  const sdp = ['v=0', 'm=video 9 UDP/TLS/RTP/SAVPF 96', ...ways.map((way) => `a=${way}`)];
  await link.receive({ description: { type: 'answer', sdp: sdp.join('\r\n') } });
  const taken = (): string => mockTake.mock.lastCall?.[0].sdp;
  expect(taken().match(/candidate/g)).toHaveLength(200);
  await link.receive({ candidate: { candidate: 'candidate:500' } });
  expect(mockAdd).not.toHaveBeenCalled();
  // Each new offer names the old ones again.
  await link.receive({ description: { type: 'answer', sdp: sdp.slice(0, 50).join('\r\n') } });
  expect(taken()).toBe(sdp.slice(0, 50).join('\r\n'));
  jest.useFakeTimers({ now: Date.now() + 60_000 });
  await link.receive({ candidate: { candidate: 'candidate:500' } });
  expect(mockAdd).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});

it('sends no more than servers take, whatever the other end asks for', async () => {
  const send = jest.fn();
  const link = new PeerLink({ ...callbacks, send });
  const offer = { description: { type: 'offer', sdp: 'v=0' } } as const;
  mockOwn = 'x'.repeat(500_000);
  await link.receive(offer);
  expect(send).not.toHaveBeenCalled();
  mockOwn = 'x'.repeat(100_000);
  await link.receive(offer);
  expect(send).toHaveBeenCalledTimes(1);
  for (let count = 0; count < 100; count += 1) await link.receive({ heard: 0 });
  const calls = send.mock.calls.length;
  expect(calls).toBeLessThan(25);

  jest.useFakeTimers({ now: Date.now() + 61_000 });
  await link.receive({ heard: 0 });
  expect(send).toHaveBeenCalledTimes(calls + 1);
  jest.useRealTimers();
  mockOwn = 'v=0';
  for (const turn of ['given', 'wanted', 'given'] as const) await link.receive({ turn });
  expect(send).toHaveBeenCalledTimes(calls + 1);
});
