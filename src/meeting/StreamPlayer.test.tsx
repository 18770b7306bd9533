/*
 * Plays sequences of app states to StreamPlayer and counts how often it loads the stream again,
 * with a fake player whose playing flag the test sets by hand.
 */
import { render } from '@testing-library/react-native';
import { AppState, type AppStateStatus, Platform } from 'react-native';
import { StreamPlayer } from './StreamPlayer';

const mockPlayer = {
  playing: true,
  addListener: () => ({ remove() {} }),
  play() {},
  replaceAsync: jest.fn(async () => {}),
};

// Jest moves this above the imports and lets the factory use an outer variable only because its
// name starts with "mock"; it is read later, when the hook is called.
jest.mock('expo-video', () => ({ useVideoPlayer: () => mockPlayer, VideoView: () => null }));

test('a stream goes on below an iPhone’s notices, and is live again after a while in the background', () => {
  const listen = jest.spyOn(AppState, 'addEventListener').mockReturnValue({ remove() {} });
  render(<StreamPlayer url="live.m3u8" />);
  // Returns the total since the test began, not the restarts of this call, so the expected numbers
  // add up: 0, 1, 2, 3 and again 3.
  const follow = (...states: AppStateStatus[]) => {
    for (const state of states) listen.mock.lastCall?.[1](state);
    return mockPlayer.replaceAsync.mock.calls.length;
  };
  expect(follow('inactive', 'active')).toBe(0);
  // The player still claims to be playing, so it is the background alone that brings the restart.
  expect(follow('inactive', 'background', 'active')).toBe(1);
  // A phone call that was declined has paused it.
  mockPlayer.playing = false;
  expect(follow('inactive', 'active')).toBe(2);

  // From here on the background no longer counts by itself; only a player that isn't playing is
  // started anew.
  Platform.OS = 'android';
  expect(follow('background', 'active')).toBe(3);
  // Back from full screen
  mockPlayer.playing = true;
  expect(follow('background', 'active')).toBe(3);
});
