/*
 * Feeds made-up connection reports through `readingsOf` and `figuresOf`, to check the grouping by
 * size and the bitrates.
 */
import type { PictureSize } from './protocol';
import { figuresOf, readingsOf } from './trackFigures';

const sentTo = (ssrc: number, frameWidth: number, bytesSent: number, layer: PictureSize) => {
  // `timestamp` equals `bytesSent`, so a stream seen twice always has 8 kilobits a second: 1000
  // bytes * 8 / 1000 ms.
  const picture = { type: 'outbound-rtp', ssrc, frameWidth, frameHeight: frameWidth / 2 };
  const entries = [{ ...picture, bytesSent, timestamp: bytesSent }, { type: 'codec' }];
  return readingsOf(entries as unknown as RTCStatsReport, layer);
};

test('an own picture has figures for each size in which others get it, whoever comes, goes or changes', () => {
  const first = [...sentTo(1, 320, 1000, 'medium'), ...sentTo(2, 320, 1000, 'medium')];
  expect(figuresOf(first)).toMatchObject([{ layer: 'medium', bitrate: 0 }]);
  const second = [...sentTo(1, 310, 2000, 'medium'), ...sentTo(2, 640, 2000, 'full')];
  // Stream 3 has no former reading and adds 0 to the bitrate, but at 320 against 310 it gives
  // 'medium' its resolution.
  const third = [...second, ...sentTo(3, 320, 9000, 'medium')];
  expect(figuresOf(third, first)).toMatchObject([
    { layer: 'full', bitrate: 8, resolution: { width: 640, height: 320 } },
    { layer: 'medium', bitrate: 8, resolution: { width: 320, height: 160 } },
  ]);
  expect(figuresOf([], third)).toEqual([]);
});
