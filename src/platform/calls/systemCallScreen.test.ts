/*
 * Runs the call screen against a mocked phone, whose events `phoneCallScreen.raise` plays. `heard`
 * collects what the app is told, `shown` gives the calls that aren't over, and the mocks of
 * `RNCallKeep` tell what the phone was asked to do. Timers are fake, so each test moves the clock
 * with `pass`, which also lets pending promises go on. The list of calls and the listeners outlive
 * a test, so calls are closed and `heard` is emptied between tests.
 */
import { AppState, DeviceEventEmitter, Platform } from 'react-native';
import RNCallKeep from 'react-native-callkeep';
import { phoneCallScreen } from '../../testing/phoneCallScreen';
import { callAccess } from '../permissions/callAccess';
import { callScreenEmitter, callsOnScreen } from './callsOnScreen';
import { CallEndReason, type CallScreenEvents } from './records';
import { systemCallScreen } from './systemCallScreen';

const options = { ios: {}, android: {} };
const heard: [keyof CallScreenEvents, unknown][] = [];
const shown = () => callsOnScreen.getState().filter(({ isOver }) => !isOver);
/**
 * Even without a time it is needed after a call is shown: `giveToPhone` waits for the phone's
 * permission before it hands the call over.
 */
const pass = (time = 0) => jest.advanceTimersByTimeAsync(time);

for (const event of [
  ...['didReceiveStartCallAction', 'didDisplayIncomingCall', 'answerCall', 'endCall'],
  ...['didPerformSetMutedCallAction', 'didToggleHoldCallAction'],
] as (keyof CallScreenEvents)[])
  callScreenEmitter.addListener(event, (payload) => heard.push([event, payload]));

beforeEach(async () => {
  jest.useFakeTimers();
  Platform.OS = 'android';
  phoneCallScreen.isAllowed = true;
  await systemCallScreen.setUp(options);
  // Emptied in place, because the listeners above keep pushing into this same array.
  heard.length = 0;
});

afterEach(async () => {
  for (const { uuid } of shown()) callsOnScreen.close(uuid);
  // Long enough for the ten seconds that a call from the history may wait, so that its timer
  // doesn't fire in the next test.
  await pass(60_000);
});

it('lets the phone ring, and its buttons act on the call', async () => {
  systemCallScreen.showIncomingCall('u', '1002', 'Lan');
  await pass();
  expect(RNCallKeep.displayIncomingCall).toHaveBeenCalledWith('u', '1002', 'Lan', 'number');
  // Four digits are enough for Android: only handles of up to three stay in the app.
  expect(shown()).toMatchObject([{ isInApp: false, isAnswered: false }]);

  phoneCallScreen.raise('answerCall', { callUUID: 'u' });
  phoneCallScreen.raise('didPerformSetMutedCallAction', { callUUID: 'u', muted: true });
  phoneCallScreen.raise('didToggleHoldCallAction', { callUUID: 'u', hold: true });
  expect(shown()).toMatchObject([{ isAnswered: true, isMuted: true, isHeld: true }]);
  phoneCallScreen.raise('endCall', { callUUID: 'u' });
  // The phone reports what the app itself has done, too.
  phoneCallScreen.raise('endCall', { callUUID: 'u' });
  await pass();
  expect(shown()).toEqual([]);
  expect(heard).toEqual([
    ['answerCall', { callUUID: 'u' }],
    ['didPerformSetMutedCallAction', { callUUID: 'u', muted: true }],
    ['didToggleHoldCallAction', { callUUID: 'u', hold: true }],
    ['endCall', { callUUID: 'u' }],
  ]);
});

it('keeps in the app what the phone doesn’t take', async () => {
  phoneCallScreen.isAllowed = false;
  systemCallScreen.showIncomingCall('u', '1002', 'Lan');
  await pass();
  expect(RNCallKeep.displayIncomingCall).not.toHaveBeenCalled();
  expect(shown()).toMatchObject([{ isInApp: true }]);

  phoneCallScreen.isAllowed = true;
  systemCallScreen.showIncomingCall('v', '1003', 'Minh');
  await pass();
  // The call was already marked as the phone's, and this event takes it back into the app's panel.
  phoneCallScreen.raise('createIncomingConnectionFailed', { callUUID: 'v' });
  expect(shown()).toMatchObject([{ isInApp: true }, { isInApp: true }]);
});

it('gives Android no number that it would connect with the police', async () => {
  // With three digits `giveToPhone` returns before it changes anything, so `isInApp` stays true
  // although the phone would take calls.
  systemCallScreen.startCall('u', '113', 'Hoa', 'number');
  systemCallScreen.showIncomingCall('v', '115', 'Lan');
  await pass();
  expect(RNCallKeep.startCall).not.toHaveBeenCalled();
  expect(RNCallKeep.displayIncomingCall).not.toHaveBeenCalled();
  expect(shown()).toMatchObject([{ isInApp: true }, { isInApp: true }]);
});

it('offers the phone’s call screen again after a call that nobody saw, once a day', async () => {
  phoneCallScreen.isAllowed = false;
  // Keeps the listeners from the real `AppState`, so that `miss` can play the doctor's return to
  // the app.
  const comeBack = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  const miss = async () => {
    systemCallScreen.showIncomingCall('u', '1002', 'Lan');
    callsOnScreen.change('u', { ringsOutside: true });
    systemCallScreen.reportCallEnded('u', CallEndReason.MISSED);
    await pass();
    // `splice` takes the listeners out, so each hears of one return only, as the mocked `remove`
    // does nothing.
    for (const [, listener] of comeBack.mock.calls.splice(0)) listener('active');
    await pass();
  };
  // Android loses the answers to two questions that are open at once.
  let allow = (_: 'granted') => {};
  const question = new Promise<'granted'>((resolve) => {
    allow = resolve;
  });
  // The question stays open until `allow` is called, and `setup` must wait for it.
  jest.spyOn(callAccess, 'microphone').mockReturnValueOnce(question);
  const asked = systemCallScreen.askForAccess(options);
  await pass();
  expect(RNCallKeep.setup).not.toHaveBeenCalled();
  allow('granted');
  await asked;
  // The first question was asked moments ago, less than a day, so this missed call adds no
  // listener and `setup` stays at one.
  await miss();
  expect(RNCallKeep.setup).toHaveBeenCalledTimes(1);
  // After 25 hours the day is over: the first miss asks again and stores the new time, so the
  // second one asks nothing. That makes two in all.
  await pass(25 * 60 * 60 * 1000);
  await miss();
  await miss();
  expect(RNCallKeep.setup).toHaveBeenCalledTimes(2);
});

it('ends a call on the phone once, also one that was over before the phone could show it', async () => {
  systemCallScreen.startCall('u', '3001', 'Hoa', 'number');
  await pass();
  systemCallScreen.endAllCalls();
  // The phone reports back the end that the app has asked for. It must not reach the app as a
  // second `endCall`.
  phoneCallScreen.raise('endCall', { callUUID: 'u' });
  await pass();
  expect(heard.filter(([event]) => event === 'endCall')).toHaveLength(1);

  systemCallScreen.showIncomingCall('v', '1002', 'Lan');
  // Ends the call while `giveToPhone` still waits for the permission. It then finds no call and
  // doesn't let the phone ring.
  systemCallScreen.reportCallEnded('v', 6);
  await pass();
  expect(RNCallKeep.displayIncomingCall).not.toHaveBeenCalled();
});

it('goes on with the call that the phone shows from its history', async () => {
  const start = { handle: '3001', callUUID: 'history' };
  phoneCallScreen.raise('didReceiveStartCallAction', start);
  // The handle matches the waiting call, so its id wins over `new` and the phone keeps showing one
  // call.
  expect(systemCallScreen.startCall('new', '3001', 'Hoa', 'number')).toBe('history');
  // Goes past the ten seconds, to show that a call taken over in time is no longer ended by the
  // timer.
  await pass(20_000);
  expect(heard).toEqual([
    ['didReceiveStartCallAction', start],
    ['didReceiveStartCallAction', start],
  ]);
  expect(RNCallKeep.startCall).not.toHaveBeenCalled();
  expect(shown()).toMatchObject([{ uuid: 'history', isInApp: false }]);

  phoneCallScreen.raise('didReceiveStartCallAction', { handle: '113', callUUID: 'nobody' });
  await pass(20_000);
  // Nobody placed this call, so after ten seconds it is reported as `FAILED`, which is 1. The call
  // from before is missing here because it was taken over.
  expect(jest.mocked(RNCallKeep.reportEndCallWithUUID).mock.calls).toEqual([['nobody', 1]]);
});

it('learns of a call that an iPhone has shown and answered before the app was there', async () => {
  Platform.OS = 'ios';
  const payload = { aps: {}, twi_call_sid: 'CA1' };
  // The id is in capitals on purpose: the handler makes it lower case, so `U` and the later `u`
  // are one call.
  const display = { callUUID: 'U', handle: 'Lan', localizedCallerName: 'Lan', payload };
  const names = { Display: 'didDisplayIncomingCall', Answer: 'answerCall' };
  // Stands in for the native side: the stored events are emitted again under their own names, and
  // these listeners turn them into the phone's events.
  for (const [name, event] of Object.entries(names))
    DeviceEventEmitter.addListener(name, (data) => phoneCallScreen.raise(event, data));
  // The order counts, as an answer is ignored while its call isn't in the list.
  phoneCallScreen.raise('didLoadWithEvents', [
    { name: 'Display', data: display },
    { name: 'Answer', data: { callUUID: 'u' } },
  ]);
  // This one the phone has refused, as nobody was signed in.
  phoneCallScreen.raise('didDisplayIncomingCall', { ...display, callUUID: 'V', payload: '' });
  // The server's word comes later, and so may a second push.
  systemCallScreen.showIncomingCall('u', '1002', 'Lê Lan', payload);
  // This error only says that the call is known. Any other error code would close it.
  phoneCallScreen.raise('didDisplayIncomingCall', {
    ...display,
    errorCode: 'CallUUIDAlreadyExists',
  });
  await pass();
  expect(shown()).toMatchObject([{ uuid: 'u', name: 'Lê Lan', handle: '1002', isAnswered: true }]);
  expect(RNCallKeep.displayIncomingCall).not.toHaveBeenCalled();
  // The name is still the one from the push, since the server's name only updates the display. The
  // second push and the refused call add nothing.
  expect(heard).toEqual([
    ['didDisplayIncomingCall', { callUUID: 'u', payload, localizedCallerName: 'Lan' }],
    ['answerCall', { callUUID: 'u' }],
  ]);
});
