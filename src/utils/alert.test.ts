import { Alert } from 'react-native';
import { alert } from './alert';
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
