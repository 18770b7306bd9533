import { Alert, AppState } from 'react-native';
import { alert } from './alert';
import { ask } from './ask';
import { systemAlert } from './systemAlert.android';
import { taps } from './taps';

const shown = jest.spyOn(Alert, 'alert').mockImplementation(() => {});
const answer = () => shown.mock.lastCall?.[2]?.[0]?.onPress?.();

it('asks again when a tap on what it covers has answered it', () => {
  jest.useFakeTimers();
  const discard = jest.fn();
  const covered = {
    parentElement: null,
    isConnected: true,
    getBoundingClientRect: () => ({ x: 0, y: 0 }),
  };
  taps.isStray({ target: covered, x: 0, y: 0, time: 0 });
  alert('Unsaved', 'Leave?', [{ text: 'Leave', onPress: discard }]);
  jest.advanceTimersByTime(250);
  answer();
  expect(discard).not.toHaveBeenCalled();
  expect(shown).toHaveBeenCalledTimes(2);
  jest.advanceTimersByTime(400);
  answer();
  expect(discard).toHaveBeenCalledTimes(1);
});

it('lets nobody leave a question without an answer that its form waits for', () => {
  const isDismissible = () => shown.mock.lastCall?.[3]?.cancelable !== false;
  ask('', 'Send the changed text, too?', [
    { text: 'Keep the first', value: false },
    { text: 'Send both', value: true },
  ]);
  expect(isDismissible()).toBe(false);
  ask('', 'Send?', [{ text: 'Cancel', style: 'cancel', value: false }]);
  expect(isDismissible()).toBe(true);
});

it('keeps a question on Android until it is answered, whatever comes meanwhile', () => {
  const change = jest.spyOn(AppState, 'addEventListener');
  const leave = jest.fn();
  const texts = () => shown.mock.calls.map(([title]) => title);
  systemAlert('Still saving', 'Leave?', [{ text: 'Leave', onPress: leave }]);
  systemAlert('Not saved');
  expect(texts()).toEqual(['Still saving']);

  // Android has dropped it if another app was in front.
  change.mock.lastCall?.[1]('active');
  answer();
  answer();
  expect(texts()).toEqual(['Still saving', 'Still saving', 'Not saved']);
  expect(leave).toHaveBeenCalledTimes(1);
  change.mock.lastCall?.[1]('active');
  expect(shown).toHaveBeenCalledTimes(3);
});
