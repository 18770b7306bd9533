import { figuresOf } from './trackFigures';

const sentTo = (frameWidth: number, bytesSent: number, timestamp: number) => {
  const picture = { type: 'outbound-rtp', frameWidth, frameHeight: frameWidth / 2 };
  const entries = [{ ...picture, bytesSent, timestamp }, { type: 'codec' }];
  return entries as unknown as RTCStatsReport;
};

test('of an own picture all that is sent counts, and the largest; one receiver less is no news', () => {
  const first = figuresOf([sentTo(320, 1000, 0), sentTo(640, 5000, 0)]);
  expect(first?.figures.bitrate).toBe(0);
  const second = figuresOf([sentTo(320, 2000, 1000), sentTo(640, 9000, 1000)], first?.reading);
  expect(second?.figures).toMatchObject({
    bitrate: 40,
    resolution: { width: 640, height: 320 },
  });
  const alone = figuresOf([sentTo(320, 3000, 2000)], second?.reading);
  expect(alone?.figures.bitrate).toBe(0);
  expect(figuresOf([])).toBeUndefined();
});
