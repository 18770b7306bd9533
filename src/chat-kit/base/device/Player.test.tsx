/*
 * Checks that silence is reported only on return to the app, and only if the sound should be
 * playing but isn't.
 */
import { act, render } from '@testing-library/react-native';
import { AppState } from 'react-native';
import { SoundPlayer } from './Player';

/**
 * Every render gets this same object, so changing `playing` on it is enough.
 */
const mockPlayer = { playing: false, play() {}, pause() {}, addListener: () => ({ remove() {} }) };
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

it('tells that the phone has silenced what was playing when the doctor left the app', () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const onSilenced = jest.fn();
  render(<SoundPlayer uri="a.mp3" onSilenced={onSilenced} />);
  const leaveAndReturn = (playing: boolean) => {
    mockPlayer.playing = playing;
    // The listener registered last, called by hand in place of the phone.
    const tell = listen.mock.lastCall?.[1];
    act(() => tell?.('background'));
    act(() => tell?.('active'));
  };
  leaveAndReturn(true);
  expect(onSilenced).not.toHaveBeenCalled();
  leaveAndReturn(false);
  expect(onSilenced).toHaveBeenCalledTimes(1);
});
