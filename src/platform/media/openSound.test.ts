/*
 * Opens rooms and calls through openSound and looks at what reaches the mocked InCallManager and
 * the mocked notice. The first test follows the output on both systems, the second who shows the
 * notice. The open sounds are kept in the module and outlast a test, so each test closes its own.
 */
import { Platform } from 'react-native';
import InCallManager from 'react-native-incall-manager';
import { callsOnScreen } from '../calls/callsOnScreen';
import { showLiveNotice } from './liveNotice';
import { openSound, setLoud } from './openSound';

jest.mock('react-native-incall-manager', () => ({
  start: jest.fn(),
  stop: jest.fn(),
  setForceSpeakerphoneOn: jest.fn(),
  chooseAudioRoute: jest.fn(),
}));
jest.mock('react-native-webrtc', () => ({}));
jest.mock('./liveNotice', () => ({ showLiveNotice: jest.fn() }));

const phone = jest.mocked(InCallManager);

/** How the phone was opened last, and what is forced there: `null` leaves it to a headset. */
const route = () => [
  phone.start.mock.lastCall?.[0]?.media,
  phone.setForceSpeakerphoneOn.mock.lastCall?.[0],
];

// Each route is the media that the phone was started with, then what is forced: true for the
// loudspeaker, false for the earpiece.
test.each([
  ['android', { call: ['audio', null], loudCall: ['audio', true], room: ['video', null] }],
  ['ios', { call: ['video', false], loudCall: ['video', true], room: ['video', null] }],
] as const)('on %s the call decides, and a headset goes first', (system, expected) => {
  Platform.OS = system;
  const call = openSound('call');
  const room = openSound('room');
  // The room was opened later, yet the call decides.
  expect(route()).toEqual(expected.call);
  setLoud(true);
  expect(route()).toEqual(expected.loudCall);
  setLoud(false);
  expect(route()).toEqual(expected.call);

  call.close();
  expect(route()).toEqual(expected.room);
  // A choice of the earpiece sets isLoud to false, while a headset clears it and is chosen by its
  // name.
  room.setOutput('EARPIECE');
  expect(route()).toEqual(['video', false]);
  room.setOutput('BLUETOOTH');
  expect(phone.chooseAudioRoute).toHaveBeenLastCalledWith('BLUETOOTH');
  // Changes of route may restart the sound, but one start more than stops means that just one is
  // open.
  expect(phone.start).toHaveBeenCalledTimes(phone.stop.mock.calls.length + 1);
  room.close();
  // Closing again must not stop the phone's sound once more, or the counts would differ.
  room.close();
  expect(phone.start).toHaveBeenCalledTimes(phone.stop.mock.calls.length);
});

test('a call has one notice: the phone’s for its own call screen, else the app’s', () => {
  const hasNotice = () => jest.mocked(showLiveNotice).mock.lastCall?.[0];
  // With isInApp false the call is on the phone's own screen, so the app shows no notice for it.
  callsOnScreen.add({ uuid: 'u', handle: '1002', name: 'Lan', isIncoming: true, isInApp: false });
  const call = openSound('call');
  expect(hasNotice()).toBe(false);
  callsOnScreen.change('u', { isInApp: true });
  expect(hasNotice()).toBe(true);
  callsOnScreen.change('u', { isInApp: false });
  const room = openSound('room');
  // A room needs the app's notice even while the phone shows the call.
  expect(hasNotice()).toBe(true);
  room.close();
  expect(hasNotice()).toBe(false);
  call.close();
});
