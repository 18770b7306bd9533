/*
 * Tests the voice calls together with the strip that leads back to them, since both are drawn from
 * shared stores and take turns on the screen. Calls come in by two ways: phone events with the
 * Redux voice state for placed calls, and `callsOnScreen` with its buttons for incoming ones. Only
 * the phone and the safe area are mocked; time is faked, so timers and delays are exact.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { coveringCall } from '../../navigation/liveRooms';
import { callButtons, callScreenEmitter, callsOnScreen } from '../../platform/calls/callsOnScreen';
import { TwilioPhone } from '../../platform/calls/TwilioPhone';
import { twilioPhoneEmitter } from '../../platform/calls/twilioPhoneEmitter';
import { updateDataVoiceCall } from '../../store/actions';
import { store } from '../../store/store';
import { CallStrip } from './CallStrip';
import { VoiceCalls } from './VoiceCalls';

jest.mock('../../platform/calls/TwilioPhone', () => ({
  TwilioPhone: { endCall: jest.fn(), toggleMuteCall: jest.fn(), toggleSpeaker: jest.fn() },
}));

// A fixed inset of 0 lets the strip render without a safe area provider around it.
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));

const raise = twilioPhoneEmitter.emit;
/**
 * The async `act` also lets promises and renders finish, so `pass(0)` is the step between raising
 * an event and looking at the screen.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));

/**
 * Kept apart from the setup because one test has to draw again after it has prepared a call.
 */
const draw = () =>
  render(
    <Provider store={store}>
      <CallStrip />
      <VoiceCalls />
    </Provider>,
  );

// The stores outlive each test, so the call 'u' and the voice state are cleared before anything is
// drawn.
beforeEach(async () => {
  jest.useFakeTimers();
  callsOnScreen.remove('u');
  store.dispatch(updateDataVoiceCall({ visible: false, status: '', callSid: undefined }));
  draw();
  await pass(0);
});

const placed = async () => {
  await act(async () => {
    store.dispatch(updateDataVoiceCall({ visible: true, toName: 'Hoa', status: 'Đang kết nối' }));
  });
  // Gives the placed call its id, which the hang-up is later checked against.
  raise('CallRinging', { callSid: 'CA1' });
  await pass(0);
};

it('shows a call from the ringing to the own hang-up, whose word stays a second', async () => {
  await placed();
  expect(screen.getByText('Đang đổ chuông ...')).toBeVisible();
  raise('CallConnected', { callSid: 'CA1' });
  await pass(0);
  // The connected call was settled first, so the timer is on the screen for the whole 65 seconds
  // and reads 01:05.
  await pass(65_000);
  expect(screen.getByText('01:05')).toBeVisible();
  fireEvent.press(screen.getByRole('switch', { name: 'Loa' }));
  expect(TwilioPhone.toggleSpeaker).toHaveBeenCalledWith(true);

  fireEvent.press(screen.getByRole('button', { name: 'Kết thúc' }));
  expect(TwilioPhone.endCall).toHaveBeenCalledWith('CA1');
  raise('CallDisconnected', { callSid: 'CA1' });
  await pass(900);
  expect(screen.getByText('Kết thúc cuộc gọi')).toBeVisible();
  // 900 and 200 make 1100 ms, just past the second for which the closing words stay.
  await pass(200);
  expect(screen.queryByText('Kết thúc cuộc gọi')).toBeNull();
  expect(store.getState().voiceReducer.voiceInfo.showTime).toBe(false);
});

it('says why a call failed', async () => {
  await placed();
  raise('CallConnectFailure', { callSid: 'CA1', errorMessage: 'Busy Here' });
  await pass(0);
  expect(screen.getByText('Người dùng bận ...')).toBeVisible();
  await pass(1000);
  expect(screen.queryByText('Hoa')).toBeNull();
});

it('names whom the doctor has answered, until that call is given up before it is connected', async () => {
  // The avatar is left in the voice state on purpose: answering Lan's call has to clear it, or she
  // would appear with another person's picture.
  act(() => {
    store.dispatch(updateDataVoiceCall({ avatar: 'hoa.png' }));
    callsOnScreen.add({ uuid: 'u', handle: '1002', name: 'Lan', isIncoming: true, isInApp: false });
    callButtons.answer('u');
  });
  await pass(0);
  expect(screen.getByText('Lan')).toBeVisible();
  expect(store.getState().voiceReducer.voiceInfo.avatar).toBeNull();
  const other = { callUUID: 'v', payload: {}, localizedCallerName: 'Minh' };
  callScreenEmitter.emit('didDisplayIncomingCall', other);
  // This cancels another invite, 'CA2', while a second caller is displayed; the answered call must
  // stay.
  raise('CancelledCallInvite', { callSid: 'CA2' });
  await pass(0);
  expect(screen.getByText('Lan')).toBeVisible();

  // Now the answered call itself is closed, and after the cancelled invite its name has to be
  // gone.
  act(() => callsOnScreen.close('u'));
  raise('CancelledCallInvite', { callSid: 'CA1' });
  await pass(0);
  expect(screen.queryByText('Lan')).toBeNull();
});

it('shows a call that was answered before the app was open, muted as on the phone’s screen, also while another caller rings', async () => {
  // The setup has already drawn the app, so it is taken down first; the call must be in the store
  // before the drawing under test.
  screen.unmount();
  callsOnScreen.add({ uuid: 'u', handle: '1002', name: 'Lan', isIncoming: true, isInApp: false });
  // Active since 5000 ms ago on the faked clock, so the timer has to start at 00:05 and not at
  // zero.
  callsOnScreen.change('u', { isAnswered: true, activeSince: Date.now() - 5000 });
  draw();
  await pass(0);
  expect(screen.getByText('Lan')).toBeVisible();
  expect(screen.getByText('00:05')).toBeVisible();
  // A function, so that each check finds the switch as it is then drawn.
  const microphone = () => screen.getByRole('switch', { name: 'Mic' });
  act(() => callButtons.mute('u', true));
  // The switch stands for the microphone being on: muted means unchecked.
  expect(microphone()).not.toBeChecked();
  const second = { uuid: 'v', handle: '1003', name: 'Minh', isIncoming: true, isInApp: false };
  act(() => callsOnScreen.add(second));
  // Adding the second, unanswered caller must neither replace the shown call nor reset its mute.
  expect(microphone()).not.toBeChecked();
  fireEvent.press(microphone());
  expect(microphone()).toBeChecked();
  // The press has to reach the call in the store, not just the switch on the screen.
  expect(callsOnScreen.find('u')?.isMuted).toBe(false);

  // What comes in below it hasn't been read.
  expect(coveringCall.getState().isOpen).toBe(true);
  // Made small, the panel gives way to the strip and no longer counts as covering; the strip's
  // button brings the panel back and disappears itself.
  fireEvent.press(screen.getByRole('button', { name: 'Thu nhỏ' }));
  expect(screen.queryByRole('switch', { name: 'Mic' })).toBeNull();
  expect(coveringCall.getState().isOpen).toBe(false);
  fireEvent.press(screen.getByRole('button', { name: 'Mở cuộc gọi' }));
  expect(microphone()).toBeVisible();
  expect(screen.queryByRole('button', { name: 'Mở cuộc gọi' })).toBeNull();
  // The setup clears only 'u', so this test removes its second call itself.
  act(() => callsOnScreen.remove('v'));
});
