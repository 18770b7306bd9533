/*
 * Checks the full-screen film's retry and the preview's loading wheel against a fake player. Tests
 * reach the players through `mockPlayers` and send status changes by calling `tell`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { ActivityIndicator } from 'react-native';
import { changeLanguage } from '../../i18n/i18n';
import { openScreen } from '../../testing/openScreen';
import { RecordingPreview } from './parts/RecordingPreview';
import VideoFullScreen from './VideoFullScreen';

/** Like the browsers' player, it says nothing more once it has failed. */
class MockPlayer {
  status = 'idle';
  play = jest.fn();
  tell?: (change: { status: string }) => void;
  /**
   * Ignores the event's name and keeps just the latest listener, which is enough for a single
   * status subscription.
   */
  addListener(_: string, listener: MockPlayer['tell']) {
    this.tell = listener;
    return { remove() {} };
  }
}

/**
 * Jest lets a hoisted mock factory use outer variables when their names begin with `mock`.
 */
const mockPlayers: MockPlayer[] = [];
const mockState = useState;

jest.mock('expo-video', () => ({
  VideoView: 'VideoView',
  // State keeps one player per mounted component, so a second entry in `mockPlayers` proves a new
  // mount.
  useVideoPlayer: () =>
    mockState(() => {
      const player = new MockPlayer();
      mockPlayers.push(player);
      return player;
    })[0],
}));

beforeEach(() => {
  // Emptied in place, because the mock factory holds on to this very array.
  mockPlayers.length = 0;
});

test('a recording that didn’t come can be asked for again', async () => {
  await changeLanguage('en');
  await openScreen(VideoFullScreen, {}, { media: { uri: 'https://zeva.test/film.mp4' } });
  screen.getByRole('heading', { name: 'Video' });
  act(() => mockPlayers[0]?.tell?.({ status: 'error' }));
  fireEvent.press(screen.getByRole('button', { name: 'Reload' }));
  expect(screen.queryByRole('button', { name: 'Reload' })).toBeNull();
  // The second player, not the failed first one, was started.
  expect(mockPlayers[1]?.play).toHaveBeenCalledTimes(1);
});

test('the preview of a recording turns a wheel while it loads', async () => {
  await openScreen(() => <RecordingPreview media={{ uri: 'https://zeva.test/film.mp4' }} />, {});
  const wheels = () => screen.UNSAFE_queryAllByType(ActivityIndicator).length;
  expect(wheels()).toBe(1);
  act(() => mockPlayers.at(-1)?.tell?.({ status: 'readyToPlay' }));
  expect(wheels()).toBe(0);
});
