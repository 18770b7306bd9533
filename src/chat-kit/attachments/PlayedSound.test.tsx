import { act, render } from '@testing-library/react-native';
import { callButtons, callsOnScreen } from '../../platform/calls/callsOnScreen';
import { nativeHandlers } from '../base/nativeHandlers';
import { PlayedSound } from './PlayedSound';
import { playSound, sound } from './sound';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

it('falls silent when the doctor answers a call', () => {
  nativeHandlers.Sound = { Player: () => null } as never;
  render(<PlayedSound />);
  act(() => playSound('a.mp3'));
  act(() => callsOnScreen.add({ uuid: '1', handle: '', name: 'Lan', isIncoming: true }));
  expect(sound.getState().isPaused).toBe(false);
  act(() => callButtons.answer('1'));
  expect(sound.getState().isPaused).toBe(true);
});
