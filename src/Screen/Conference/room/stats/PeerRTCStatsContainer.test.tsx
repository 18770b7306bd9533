/*
 * Renders the statistics over a tile against a faked reader and checks the texts on the screen.
 * The reader hands out made-up reports by track, the shelf turns them into figures, and fake
 * timers stand in for the seconds between readings. The reader's call count shows whether
 * measuring goes on.
 */
import { act, render, screen } from '@testing-library/react-native';
import { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import type { PictureSize } from '../../../../platform/videoRooms/protocol';
import type { Peer, Track } from '../../../../platform/videoRooms/records';
import PeerRTCStatsContainer from './PeerRTCStatsContainer';

const camera = { trackId: 'camera', type: 'video', source: 'regular' } as Track;
const microphone = { trackId: 'microphone', type: 'audio', source: 'regular' } as Track;
const peer = { peerID: 'lan', audioTrack: microphone, videoTrack: camera } as Peer;

type Line = [trackId: string, entry: object, layer?: PictureSize];

const show = async (lines: Line[]) => {
  // The place in the list serves as ssrc, so each line counts as a stream of its own.
  const read = jest.fn(async () =>
    lines.map(([trackId, entry, layer], ssrc) => {
      const report = [{ ssrc, timestamp: Date.now(), ...entry }];
      return [trackId, report as unknown as RTCStatsReport, layer] as const;
    }),
  );
  const node = { id: 'lan', peer, track: camera };
  render(<PeerRTCStatsContainer node={node} media={new MediaShelf(read)} />);
  // Lets the first reading's promises settle, so that its figures are on the screen.
  await act(() => jest.advanceTimersByTimeAsync(0));
  return read;
};

const linesOn = () => screen.queryAllByText(/./).map(({ props }) => props.children);

beforeEach(() => jest.useFakeTimers());

test('a tile shows what is known of its picture and sound, for as long as it is there', async () => {
  const picture = { frameWidth: 640, frameHeight: 360, framesPerSecond: 29.97, jitter: 0.0125 };
  const read = await show([['camera', { type: 'inbound-rtp', ...picture }]]);
  // 29.97 frames are cut to 29, and a jitter of 0.0125 seconds is shown as 12.50 milliseconds. The
  // microphone has no report, so its lines stay at 0.00.
  expect(linesOn()).toEqual([
    ...['Width 640', 'Height 360', 'FPS 29', 'Bitrate(V) 0.00', 'Bitrate(A) 0.00'],
    ...['Jitter(V) 12.50', 'Jitter(A) 0.00'],
  ]);
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(read).toHaveBeenCalledTimes(2);
  screen.unmount();
  await jest.advanceTimersByTimeAsync(5000);
  expect(read).toHaveBeenCalledTimes(2);
});

test('an own picture has a block for each size in which it goes out, without what only others know', async () => {
  const sent = { type: 'outbound-rtp', qualityLimitationReason: 'cpu' };
  // The microphone needs its entry: without any figures its jitter would be shown as 0.00.
  await show([
    ['camera', { ...sent, frameWidth: 320 }, 'medium'],
    ['camera', { ...sent, frameWidth: 1280 }, 'full'],
    ['microphone', { type: 'outbound-rtp' }],
  ]);
  const lines = linesOn();
  expect(lines.filter((line) => line === 'high' || line === 'medium')).toEqual(['high', 'medium']);
  expect(lines).toContain('Reason cpu');
  expect(lines.join()).not.toContain('Jitter');
});
