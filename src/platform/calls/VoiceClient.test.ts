import { twilioPhoneEmitter } from './twilioPhoneEmitter';
import { VoiceClient } from './VoiceClient';

const mockInvite = jest.fn();
const mockTell = jest.fn();

jest.mock('./CallAudio', () => ({
  CallAudio: class {
    openMicrophone() {}
    close() {}
  },
}));
jest.mock('./callSounds', () => ({ callSounds: { play() {}, stop() {} } }));
jest.mock('./VoiceLine', () => ({
  VoiceLine: class {
    ask = (question: (socket: object) => unknown) =>
      question({ emitWithAck: (what: string) => (what === 'invite' ? mockInvite() : true) });
    tell = (...message: unknown[]) => mockTell(...message);
    watch() {}
    rest() {}
    close() {}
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
  events.length = 0;
});

// An iPhone shows a call as soon as its push comes.
it.each([
  ['answers', (client: VoiceClient) => client.acceptCallInvite('CA1'), 'answer'],
  ['declines', (client: VoiceClient) => client.endCall('CA1'), 'end'],
])(
  '%s as soon as it can what was pressed before the device was registered',
  async (_, press, word) => {
    mockInvite.mockResolvedValue(seat);
    const client = new VoiceClient();
    client.handleMessage(push);
    press(client);
    expect(mockTell).not.toHaveBeenCalled();
    await client.register('access', 'device');
    await pass();
    expect(mockTell).toHaveBeenCalledWith(word, expect.anything());
  },
);

it('takes back a call that the server doesn’t know any more, or that nobody is signed in for', async () => {
  const client = new VoiceClient();
  client.handleMessage({ ...push, twi_call_sid: 'CA0' });
  await pass(60_001);
  expect(events).toEqual(['CancelledCallInvite CA0']);

  await client.register('access', 'device');
  mockInvite.mockResolvedValue(null);
  // The same push may come twice.
  client.handleMessage(push);
  client.handleMessage(push);
  await pass();
  expect(events.slice(1)).toEqual(['CancelledCallInvite CA1']);
});
