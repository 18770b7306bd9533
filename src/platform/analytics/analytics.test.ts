import { initAnalytics } from './analytics';
import type { AnalyticsBundle } from './records';

const send = jest.spyOn(globalThis, 'fetch');
const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

const bundles = () =>
  send.mock.calls.map(([, options]) => {
    const { key, events } = JSON.parse(String(options?.body)) as AnalyticsBundle;
    return [key, ...events.map(({ name }) => name)];
  });

test('events go out together, wait for the network, and never fail a screen', async () => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  send.mockRejectedValueOnce(new TypeError('No network')).mockResolvedValue(new Response());

  const analytics = initAnalytics('a');
  const cycle: Record<string, unknown> = {};
  cycle.self = cycle;
  analytics.logEvent('one');
  analytics.logEvent('broken', cycle);
  initAnalytics('a').logEvent('two');
  await pass(5000);
  await pass(60_000);
  expect(bundles()).toEqual([
    ['a', 'one', 'two'],
    ['a', 'one', 'two'],
  ]);

  analytics.logEvent('three');
  initAnalytics('b').logEvent('four');
  await pass(5000);
  expect(bundles().slice(2)).toEqual([
    ['a', 'three'],
    ['b', 'four'],
  ]);
});
