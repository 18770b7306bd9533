/*
 * Tests the call screen through what it is fed in the app: actions on the real store and events on
 * the real emitters, with only the phone itself mocked. Fake timers move the talk's clock and the
 * delay before a finished call disappears. Store and emitters are shared by the tests, so each
 * starts by resetting the call.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { callScreenEmitter } from '../../platform/calls/callsOnScreen';
import { TwilioPhone } from '../../platform/calls/TwilioPhone';
import { twilioPhoneEmitter } from '../../platform/calls/twilioPhoneEmitter';
import { updateDataVoiceCall } from '../../store/actions';
import { store } from '../../store/store';
import { TwilioVoiceCallScreen } from './TwilioVoiceCallScreen';

// Jest lifts this above the imports, so the screen gets these functions too and a press can be
// checked by the arguments they received.
jest.mock('../../platform/calls/TwilioPhone', () => ({
  TwilioPhone: { endCall: jest.fn(), toggleMuteCall: jest.fn(), toggleSpeaker: jest.fn() },
}));

/**
 * Called without its emitter, so `emit` must not rely on `this`.
 */
const raise = twilioPhoneEmitter.emit;
/**
 * Moves the clock inside an async `act`, so promises and renders settle as well. `pass(0)` does
 * only that settling.
 */
const pass = (time: number) => act(async () => jest.advanceTimersByTime(time));

beforeEach(async () => {
  jest.useFakeTimers();
  store.dispatch(updateDataVoiceCall({ visible: false, status: '', callSid: undefined }));
  render(
    <Provider store={store}>
      <TwilioVoiceCallScreen />
    </Provider>,
  );
  await pass(0);
});

/**
 * Brings a call to ringing. The store gets no `callSid` here; 'CA1' comes in with the ringing
 * event.
 */
const placed = async () => {
  await act(async () => {
    store.dispatch(updateDataVoiceCall({ visible: true, toName: 'Hoa', status: 'Đang kết nối' }));
  });
  raise('CallRinging', { callSid: 'CA1' });
  await pass(0);
};

it('shows a call from the ringing to the own hang-up, whose word stays a second', async () => {
  await placed();
  expect(screen.getByText('Đang đổ chuông ...')).toBeVisible();
  raise('CallConnected', { callSid: 'CA1' });
  await pass(0);
  // 65 seconds are one minute and five seconds, hence 01:05.
  await pass(65_000);
  expect(screen.getByText('01:05')).toBeVisible();
  fireEvent.press(screen.getByRole('switch', { name: 'Loa' }));
  expect(TwilioPhone.toggleSpeaker).toHaveBeenCalledWith(true);

  fireEvent.press(screen.getByRole('button', { name: 'Kết thúc' }));
  expect(TwilioPhone.endCall).toHaveBeenCalledWith('CA1');
  raise('CallDisconnected', { callSid: 'CA1' });
  // 900 ms is still within the second for which the closing words stay; the next 200 make 1100 and
  // go past it.
  await pass(900);
  expect(screen.getByText('Kết thúc cuộc gọi')).toBeVisible();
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

it('mutes the call that runs, not one that failed before', async () => {
  await placed();
  raise('CallConnectFailure', { callSid: 'CA1', errorMessage: 'Decline' });
  await pass(1000);
  callScreenEmitter.emit('answerCall', { callUUID: 'u' });
  await pass(0);
  fireEvent.press(screen.getByRole('switch', { name: 'Mic' }));
  // The call now running has no `callSid`, so undefined is expected. 'CA1' here would mean that
  // the failed call's id had been kept.
  expect(TwilioPhone.toggleMuteCall).toHaveBeenCalledWith(undefined, true);
});
