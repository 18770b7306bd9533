/*
 * Runs the real VoiceClient with its line to the server, its audio and its sounds mocked. The
 * callbacks that the client hands to the line and the audio are gathered in `mockFar`, through
 * which a test plays the server and the other end. What the client sends is recorded by
 * `mockTell`, while `mockInvite` and `mockResume` supply the server's answers. A test usually
 * registers, passes a push in, moves the fake clock with `pass` and then checks the words sent or
 * the events emitted.
 */
import { callsOnScreen } from './callsOnScreen';
import { lostLine } from './lostLine';
import { twilioPhoneEmitter } from './twilioPhoneEmitter';
import { VoiceClient } from './VoiceClient';

const mockInvite = jest.fn();
const mockTell = jest.fn();
const mockResume = jest.fn();
/** What the server and the other end bring about */
const mockFar = {} as {
  onState(callSid: string, state: string): void;
  onOpen(): void;
  onLost(): void;
  onAway(isAway: boolean): void;
};

jest.mock('./CallAudio', () => ({
  CallAudio: class {
    openMicrophone() {}
    connect = (options: object) => void Object.assign(mockFar, options);
    resume() {}
    close() {}
  },
}));
jest.mock('./callSounds', () => ({ callSounds: { prepare() {}, play() {}, stop() {} } }));
jest.mock('./VoiceLine', () => ({
  VoiceLine: class {
    constructor(listeners: object) {
      Object.assign(mockFar, listeners);
    }
    ask = (question: (socket: object) => unknown) =>
      question({
        emitWithAck: (what: string, ...rest: unknown[]) => {
          // Sent with an acknowledgement, yet recorded together with the plain messages, so that
          // one list shows the order of them all.
          if (what === 'end') return mockTell(what, ...rest);
          return what === 'invite' ? mockInvite() : what === 'resume' ? mockResume() : true;
        },
      });
    tell = (...message: unknown[]) => mockTell(...message);
    watch() {}
    rest() {}
    close = () => mockTell('close');
  },
}));
jest.mock('../../utils/newUUID', () => ({ newUUID: () => crypto.randomUUID() }));

const push = { twi_account_sid: 'AC', twi_call_sid: 'CA1' };
const seat = { callSid: 'CA1', iceServers: [], from: '1002', callerName: 'Lan' };
const events: string[] = [];
for (const event of ['CallInvite', 'CancelledCallInvite'] as const)
  twilioPhoneEmitter.addListener(event, ({ callSid }) => events.push(`${event} ${callSid}`));

const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);

beforeEach(() => {
  jest.useFakeTimers();
  jest.resetAllMocks();
  // The reset has dropped the return values too: by default the server takes every message and
  // knows a resumed call as connected.
  mockTell.mockReturnValue(true);
  mockResume.mockReturnValue('connected');
  // Emptied in place, because the listeners above write to this very array.
  events.length = 0;
  callsOnScreen.setState([], true);
});

// An iPhone shows a call as soon as its push comes.
it.each([
  ['answers', (client: VoiceClient) => client.acceptCallInvite('CA1'), 'answer', 1],
  // It has left the phone's screen, and must not ring there again.
  ['declines', (client: VoiceClient) => client.endCall('CA1'), 'end', 0],
])(
  '%s as soon as it can what was pressed before the device was registered',
  async (_, press, word, shown) => {
    mockInvite.mockResolvedValue(seat);
    const client = new VoiceClient();
    client.handleMessage(push);
    press(client);
    // Without a registration the press is only remembered.
    expect(mockTell).not.toHaveBeenCalled();
    await client.register('access', 'device');
    await pass();
    expect(mockTell).toHaveBeenCalledWith(word, expect.anything());
    expect(callsOnScreen.getState()).toHaveLength(shown);
  },
);

it('takes back a call that the server doesn’t know any more, or that nobody is signed in for', async () => {
  const client = new VoiceClient();
  client.handleMessage({ ...push, twi_call_sid: 'CA0' });
  // Nobody registers, and just after a minute the call has been taken back.
  await pass(60_001);
  expect(events).toEqual(['CancelledCallInvite CA0']);

  await client.register('access', 'device');
  mockInvite.mockResolvedValue(null);
  // The same push may come twice.
  client.handleMessage(push);
  client.handleMessage(push);
  await pass();
  // Two pushes for the same call bring a single event; the slice skips that of `CA0`.
  expect(events.slice(1)).toEqual(['CancelledCallInvite CA1']);
});

it('hears who has called in vain before it could ring, and not by a name that a patient has chosen', async () => {
  const heard = jest.fn();
  const listener = twilioPhoneEmitter.addListener('CancelledCallInvite', heard);
  const missed = { from: '3001', missedAt: '2026-12-31T19:40:00.000Z' };
  // An answer with `missedAt` and no seat: the call was over before it could ring here.
  mockInvite.mockResolvedValue({ ...missed, callerName: 'BS Hoa', isPatient: true });
  const client = new VoiceClient();
  await client.register('access', 'device');
  await client.handleMessage(push);
  await pass();
  // Something stands before the name, so a patient who calls himself "BS Hoa" doesn't appear under
  // that name alone.
  const callerName = expect.stringMatching(/: BS Hoa$/);
  expect(heard.mock.calls).toEqual([[{ callSid: 'CA1', ...missed, callerName }]]);
  listener.remove();
});

it('calls the line lost until the sound is back, which the server is before', async () => {
  mockInvite.mockResolvedValue(seat);
  const client = new VoiceClient();
  await client.register('access', 'device');
  await client.handleMessage(push);
  mockFar.onState('CA1', 'connected');
  await pass();
  mockFar.onLost();
  mockFar.onAway(true);
  mockFar.onOpen();
  await pass();
  // The line is open and the server says 'connected', but the sound is still away, so only
  // `onAway(false)` ends the loss.
  expect(lostLine.getState()).toBe(true);
  mockFar.onAway(false);
  expect(lostLine.getState()).toBe(false);
});

it('answers and hangs up again when that was lost with the connection', async () => {
  mockInvite.mockResolvedValue(seat);
  const client = new VoiceClient();
  await client.register('access', 'device');
  await client.handleMessage(push);
  client.acceptCallInvite('CA1');
  // The server still has the call ringing, so the answer didn't reach it and is sent again on
  // resuming.
  mockResume.mockReturnValue('ringing');
  mockFar.onLost();
  mockFar.onOpen();
  await pass();
  // No acknowledgement for the first 'end', which makes the client send a second.
  mockTell.mockReturnValueOnce(undefined);
  client.endCall('CA1');
  await pass();
  expect(mockTell.mock.calls.map(([what]) => what)).toEqual(['answer', 'answer', 'end', 'end']);
});

it('tells the server that it has given up a call, so that the doctor can call again', async () => {
  mockInvite.mockResolvedValue(seat);
  const client = new VoiceClient();
  await client.register('access', 'device');
  await client.handleMessage(push);
  mockFar.onLost();
  // The line stays lost for just over twelve seconds, after which the client has ended the call by
  // itself.
  await pass(12_001);
  expect(mockTell).toHaveBeenCalledWith('end', expect.anything());
});

it('hears what happened to a call as the server let it in', async () => {
  const answer = Promise.withResolvers();
  mockInvite.mockReturnValue(answer.promise);
  const client = new VoiceClient();
  await client.register('access', 'device');
  client.handleMessage(push);
  answer.resolve(seat);
  // The invite is answered, but the client hasn't yet run on from its await. The cancellation must
  // not get lost there, and comes out after the invite.
  mockFar.onState('CA1', 'cancelled');
  await pass();
  expect(events).toEqual(['CallInvite CA1', 'CancelledCallInvite CA1']);
});

it('keeps the line after signing out until the server knows that the call is over', async () => {
  mockInvite.mockResolvedValue(seat);
  const client = new VoiceClient();
  await client.register('access', 'device');
  await client.handleMessage(push);
  await client.unregister('device');
  // Signing out left the line open for this call; 'close' follows only once 'end' is acknowledged.
  client.endCall('CA1');
  await pass();
  expect(mockTell.mock.calls.map(([what]) => what)).toEqual(['end', 'close']);
});
