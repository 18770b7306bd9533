/*
 * Drives RNTwilioPhone from both sides while the voice client is mocked. `raise` emits what the
 * voice service would report, and `callButtons` and `callScreenEmitter` act as the call screen;
 * the checks then read the calls on the screen, the recorded ids and what reached the mocked
 * client. Timers are fake, so a test calls `events` to let pending events through before it looks.
 * The class keeps its state in static fields, which is why it is set back before each test.
 */
import { Platform } from 'react-native';
import { localNotices } from '../push/localNotices';
import { callHost } from './callHost';
import { callButtons, callScreenEmitter, callsOnScreen } from './callsOnScreen';
import { RNTwilioPhone } from './RNTwilioPhone';
import { TwilioPhone } from './TwilioPhone';
import { twilioPhoneEmitter } from './twilioPhoneEmitter';

jest.mock('./TwilioPhone', () => ({
  TwilioPhone: {
    startCall: jest.fn(async () => {}),
    register: jest.fn(),
    unregister: jest.fn(),
    acceptCallInvite: jest.fn(),
    endCall: jest.fn(),
    toggleMuteCall: jest.fn(),
    toggleHoldCall: jest.fn(),
  },
}));

jest.mock('../../utils/newUUID', () => ({ newUUID: () => crypto.randomUUID() }));

const options = { ios: {}, android: {} };
const raise = twilioPhoneEmitter.emit;
/**
 * Calls that are over can still be in the state, marked `isOver`, so they don't count as shown.
 */
const shown = () => callsOnScreen.getState().filter(({ isOver }) => !isOver);
const events = () => jest.advanceTimersByTime(0);

beforeEach(() => {
  jest.useFakeTimers();
  Platform.OS = 'android';
  Object.assign(RNTwilioPhone, { calls: [], deviceToken: null, activeCall: null, callID: null });
  callHost.callerName = () => '';
  RNTwilioPhone.initialize(options, async () => 'access');
});

afterEach(() => {
  // Run before closing for what the test left pending, and after it for what closing sets off.
  jest.runAllTimers();
  for (const { uuid } of shown()) callsOnScreen.close(uuid);
  jest.runAllTimers();
});

describe('an outgoing call', () => {
  const start = () => RNTwilioPhone.startCall('BN3001', 'Hoa', 'BS1001', { zevaCallerName: 'Anh' });

  it('goes to the voice service and shows the bare account id', async () => {
    await start();
    // The service gets the whole id; only the handle on the screen loses its `BN`.
    expect(TwilioPhone.startCall).toHaveBeenCalledWith('access', {
      to: 'BN3001',
      from: 'BS1001',
      zevaCallerName: 'Anh',
    });
    expect(shown()).toMatchObject([{ handle: '3001', name: 'Hoa' }]);
  });

  it.each(['the call screen', 'the voice service'])('is known once %s spoke last', async (last) => {
    await start();
    const [{ uuid = '' } = {}] = shown();
    // With the events let through here, the uuid is filled in first and the sid completes the
    // entry; otherwise the sid waits for the uuid.
    if (last === 'the voice service') events();
    raise('CallRinging', { callSid: 'CA1' });
    events();
    expect(RNTwilioPhone.calls).toEqual([{ uuid, sid: 'CA1', payload: null }]);
    expect(RNTwilioPhone.activeCall).toBeNull();
  });

  it('is muted when it connects, although the button was pressed before it was placed', async () => {
    const placing = start();
    // Not awaited: `startCall` shows the call before its first await, so the uuid is there while
    // the token is still being fetched.
    const [{ uuid = '' } = {}] = shown();
    callButtons.mute(uuid, true);
    await placing;
    raise('CallRinging', { callSid: 'CA1' });
    events();
    // Forgets any earlier mute, so that the check below sees what connecting sends.
    jest.mocked(TwilioPhone.toggleMuteCall).mockClear();
    raise('CallConnected', { callSid: 'CA1' });
    events();
    expect(TwilioPhone.toggleMuteCall).toHaveBeenCalledWith('CA1', true);
    expect(TwilioPhone.toggleHoldCall).not.toHaveBeenCalled();
  });

  it('leaves the screen when the other end is busy before it rings', async () => {
    await start();
    // The active call now has its uuid but no sid, so no entry is found for `CA1` and the call has
    // to be ended without one.
    events();
    raise('CallConnectFailure', { callSid: 'CA1', errorMessage: 'Busy Here' });
    events();
    expect(shown()).toEqual([]);
    expect(RNTwilioPhone.activeCall).toBeNull();
  });

  it('leaves the screen when it could not be placed, and is not tried again', async () => {
    jest.mocked(TwilioPhone.startCall).mockRejectedValueOnce(new Error('no connection'));
    await expect(start()).rejects.toThrow();
    events();
    // Looks at the whole state, since a failed call is removed and not just marked as over.
    expect(callsOnScreen.getState()).toEqual([]);
    expect(TwilioPhone.startCall).toHaveBeenCalledTimes(1);
  });

  it('is shown while its token is on the way, and not placed once hung up', async () => {
    const tokens: ((token: string) => void)[] = [];
    RNTwilioPhone.fetchAccessToken = () => new Promise((resolve) => tokens.push(resolve));
    const first = start();
    events();
    const [{ uuid = '' } = {}] = shown();
    callButtons.end(uuid);
    events();
    const second = RNTwilioPhone.startCall('BN3002', 'Minh');
    // Both tokens arrive only now. The first start finds the second one's uuid in `startedCall`
    // and returns before it reaches the service.
    for (const resolve of tokens) resolve('access');
    await Promise.all([first, second]);
    expect(jest.mocked(TwilioPhone.startCall).mock.calls).toEqual([['access', { to: 'BN3002' }]]);
  });
});

describe('an incoming call', () => {
  // An empty name falls through like a missing one: with none in the invite and '' stored, the
  // pushed 'Minh' is shown, and without that the fixed 'Bác sĩ'.
  it.each([
    ['Hoa', 'Lan', 'Minh', 'Hoa'],
    [undefined, 'Lan', 'Minh', 'Lan'],
    [undefined, '', 'Minh', 'Minh'],
    [undefined, '', undefined, 'Bác sĩ'],
  ])('from %j, stored as %j and pushed as %j, shows %s', (callerName, stored, pushed, name) => {
    callHost.callerName = () => stored;
    // Replaces the listeners from `beforeEach`, which were added without a pushed name.
    RNTwilioPhone.listenTwilioPhone(pushed);
    raise('CallInvite', { callSid: 'CA2', from: '1002', callerName });
    events();
    expect(shown()).toMatchObject([{ name, handle: '1002', isIncoming: true }]);
  });

  it('is answered, muted and ended by the buttons of the screen', () => {
    raise('CallInvite', { callSid: 'CA2', from: '1002' });
    events();
    const [{ uuid = '' } = {}] = shown();
    callButtons.answer(uuid);
    callButtons.mute(uuid, true);
    callButtons.end(uuid);
    events();
    expect(TwilioPhone.acceptCallInvite).toHaveBeenCalledWith('CA2');
    expect(TwilioPhone.toggleMuteCall).toHaveBeenCalledWith('CA2', true);
    expect(TwilioPhone.endCall).toHaveBeenCalledWith('CA2');
    expect(RNTwilioPhone.calls).toEqual([]);
  });

  it('goes when the caller gives up', () => {
    raise('CallInvite', { callSid: 'CA2', from: '1002' });
    events();
    raise('CancelledCallInvite', { callSid: 'CA2' });
    events();
    expect(shown()).toEqual([]);
  });

  it('is recorded on an iPhone when its call screen shows it', () => {
    Platform.OS = 'ios';
    // The listeners from `beforeEach` were set up while the platform was still Android.
    RNTwilioPhone.initialize(options, async () => 'access');
    // On an iPhone the handler of the invite returns at once, so the entry expected below can't
    // come from here.
    raise('CallInvite', { callSid: 'CA3', from: '1002' });
    const payload = { aps: {}, twi_call_sid: 'CA3' };
    callScreenEmitter.emit('didDisplayIncomingCall', {
      callUUID: 'u',
      payload,
      localizedCallerName: 'Lan',
    });
    events();
    expect(RNTwilioPhone.calls).toEqual([
      { uuid: 'u', sid: 'CA3', payload: { twi_call_sid: 'CA3' } },
    ]);
  });
});

it('ends the last call that rang when the screen ends one that it does not know', () => {
  RNTwilioPhone.callID = 'CA9';
  callScreenEmitter.emit('endCall', { callUUID: 'unknown' });
  // Sent twice to show that the id in `callID` is used up by the first.
  callScreenEmitter.emit('endCall', { callUUID: 'unknown' });
  events();
  expect(jest.mocked(TwilioPhone.endCall).mock.calls).toEqual([['CA9']]);
});

it('says when somebody has called in vain who never rang here', () => {
  const showNotice = jest.spyOn(localNotices, 'show').mockImplementation();
  const missed = { from: '3001', callerName: 'Hoa', missedAt: '2026-12-31T19:40:00.000Z' };
  raise('CancelledCallInvite', { callSid: 'CA1', ...missed });
  // Without `missedAt`, a caller and a name there is nothing to tell, so this one brings no
  // notice.
  raise('CancelledCallInvite', { callSid: 'CA2' });
  events();
  // 19:40 UTC on 31 December is 02:40 on 1 January at UTC+7, so the day and the year change too.
  const message = expect.stringContaining('02:40 01/01/2027');
  expect(showNotice.mock.calls).toMatchObject([[{ title: 'Hoa', message }]]);
});

it('listens once, however often it is told to', () => {
  const stranger = jest.fn();
  twilioPhoneEmitter.addListener('CallInvite', stranger);
  // Each call first removes all listeners of the voice events, which is why `stranger` is gone as
  // well.
  RNTwilioPhone.listenTwilioPhone();
  RNTwilioPhone.listenTwilioPhone();
  raise('CallInvite', { callSid: 'CA4', from: '1002' });
  events();
  expect(shown()).toHaveLength(1);
  expect(stranger).not.toHaveBeenCalled();
});

it('unregisters the device that it registered, also without an access token', async () => {
  await RNTwilioPhone.unregister();
  expect(TwilioPhone.unregister).not.toHaveBeenCalled();

  await RNTwilioPhone.registerTwilioPhone('device');
  RNTwilioPhone.fetchAccessToken = () => Promise.reject(new Error('expired'));
  await RNTwilioPhone.unregister();
  expect(TwilioPhone.unregister).toHaveBeenCalledWith(undefined, 'device');
});

it('goes on ringing for whoever has signed in since, however late answers to the one before come', async () => {
  const never = new Promise<never>(() => {});
  const answers: ((token: string) => void)[] = [];
  RNTwilioPhone.fetchAccessToken = () => new Promise((resolve) => answers.push(resolve));
  const late = RNTwilioPhone.registerTwilioPhone('former');
  const next = RNTwilioPhone.registerTwilioPhone('next');
  // Answered in reverse, so the later sign-in is served first; the former then finds another
  // `deviceToken` and doesn't register.
  for (const answer of answers.reverse()) answer('access');
  await Promise.all([late, next]);
  expect(jest.mocked(TwilioPhone.register).mock.calls).toEqual([['access', 'next']]);

  RNTwilioPhone.fetchAccessToken = () => never;
  const leaving = RNTwilioPhone.unregister();
  // Past the 3000 ms that `unregister` gives the token, so it goes on with the device token alone.
  jest.advanceTimersByTime(5000);
  await leaving;
  expect(TwilioPhone.unregister).toHaveBeenCalledWith(undefined, 'next');
});
