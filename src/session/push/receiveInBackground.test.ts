import { TwilioPhone } from '../../platform/calls/TwilioPhone';
import { localNotices } from '../../platform/push/localNotices';
import { updateDataVoiceCall } from '../../store/actions';
import { store } from '../../store/store';
import { receiveInBackground } from './receiveInBackground';

jest.mock('../../platform/calls/TwilioPhone', () => ({
  TwilioPhone: { handleMessage: jest.fn() },
}));
jest.mock('../../platform/push/localNotices', () => ({ localNotices: { show: jest.fn() } }));

const show = jest.mocked(localNotices.show);
const callerName = () => store.getState().voiceReducer.voiceInfo.callerName;

beforeEach(() => {
  // After a call's push the phone is kept awake for a while, which would keep this process, too.
  jest.useFakeTimers();
  store.dispatch(updateDataVoiceCall({ callerName: 'somebody before' }));
});

test('a chat message is shown, also without a sender', () => {
  const chatPush = JSON.stringify({ sender: { name: 'Bình' } });
  for (const sendbird of [chatPush, '{}', 'no JSON']) receiveInBackground({ data: { sendbird } });
  expect(show.mock.calls.map(([{ title }]) => title)).toEqual(['Bình', '']);
  expect(callerName()).toBe('somebody before');
});

test('a call rings under the name of its caller, never under an earlier one', () => {
  const twi_params = 'params=%7B%22zevaCallerName%22%3A%22L%C3%AA+Thu%22%7D';
  const data = { twi_account_sid: 'AC', twi_call_sid: 'CA', twi_params };
  receiveInBackground({ data });
  expect(TwilioPhone.handleMessage).toHaveBeenCalledWith({ ...data, from: 'Lê Thu' });
  expect(callerName()).toBe('Lê Thu');

  receiveInBackground({ data: { ...data, twi_params: 'params=%' } });
  expect(callerName()).toBe('');
});

test('chat pushes and empty ones are no calls', () => {
  receiveInBackground({});
  receiveInBackground({ data: { id: 'm1', channel_id: 'c1' } });
  expect(TwilioPhone.handleMessage).not.toHaveBeenCalled();
});
