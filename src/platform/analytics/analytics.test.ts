/*
 * Checks what the analytics client sends by reading the bodies handed to a mocked fetch. Fake
 * timers stand in for the pauses between bundles, so each test logs events, lets time pass and
 * then looks at the requests. The client is shared by the module, which is why each test starts
 * with a key of its own.
 */
import { initAnalytics } from './analytics';
import type { AnalyticsBundle } from './records';

const send = jest.spyOn(globalThis, 'fetch');
/**
 * The async form lets promises settle between timers, which send needs after its fetch.
 */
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
  // Under the key id the cycle passes the filter of names and reaches JSON.stringify, which
  // throws; under most other names it would be dropped and the event sent.
  cycle.id = cycle;
  analytics.logEvent('one');
  analytics.logEvent('broken', cycle);
  initAnalytics('a').logEvent('two');
  await pass(5000);
  await pass(60_000);
  // The first request fails after 5 seconds, so the same two events go out again 60 seconds later.
  expect(bundles()).toEqual([
    ['a', 'one', 'two'],
    ['a', 'one', 'two'],
  ]);

  analytics.logEvent('three');
  // Changing the key sends what the old client still holds at once, so 'three' goes out under 'a'
  // before 'four'.
  initAnalytics('b').logEvent('four');
  await pass(5000);
  expect(bundles().slice(2)).toEqual([
    ['a', 'three'],
    ['b', 'four'],
  ]);
});

test('patients, doctors, diagnoses and files are known by their ids alone', async () => {
  jest.useFakeTimers();
  const analytics = initAnalytics('c');
  analytics.setUserProperties({ 'Doctor ID': 7, 'Doctor Name': 'Trần Minh Anh' });
  analytics.logEvent('View Contact Detail', {
    Screen: 'Contact Detail',
    'Patient ID': 12,
    'Patient Name': 'Nguyễn Thị Hoa',
    'mdt name': 'U phổi',
    'file name': 'Hoa.pdf',
    'org id': [3, 4],
  });
  await pass(5000);
  const { events } = JSON.parse(String(send.mock.lastCall?.[1]?.body)) as AnalyticsBundle;
  expect(events[0]).toMatchObject({
    properties: { Screen: 'Contact Detail', 'Patient ID': 12, 'org id': [3, 4] },
    user_properties: { 'Doctor ID': 7 },
  });
  expect(JSON.stringify(events)).not.toMatch(/Hoa|Anh|U phổi/);
});
