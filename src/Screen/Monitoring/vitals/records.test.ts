/*
 * Pins down how readings are turned into text, chart points and alarms, and how a plan's settings
 * are combined with a patient's values. Most cases are tables of inputs and expected results, so a
 * new rule usually means a new row. The last test replaces the system clock and shifts the shared
 * server clock, and puts both back at its end.
 */
import type { PersonStat, StatHistory, VitalSignSetting } from '../../../api/records/monitoring';
import { localTime } from '../../../utils/dates';
import { serverClock } from '../../../utils/serverClock';
import { ticksTo } from './parts/chartPaths';
import {
  alarmAt,
  alarmOf,
  allSigns,
  dayPoints,
  isImpossible,
  measuredAt,
  measuredAtText,
  readingText,
  watchedSigns,
} from './records';

/**
 * The time is a day of March with its hour: '04T07:00' becomes '2026-03-04T07:00:00'. Since
 * updated_at is the same for all, it can't decide which reading is the last.
 */
const reading = (id: number, time: string, value: string): StatHistory => ({
  id,
  code: 'huyet_ap',
  value,
  created_at: `2026-03-${time}:00`,
  // All of them were entered later.
  updated_at: '2026-03-09T08:00:00',
});

it('draws the last value of each day and skips what is no number', () => {
  // Readings 2 and 3 share one time, and 3 is expected to stand for that day.
  const readings = [
    reading(1, '04T07:00', '150/95'),
    reading(3, '05T07:00', '130/80'),
    reading(2, '05T07:00', '170/99'),
    reading(4, '06T07:00', 'cao'),
    reading(5, '07T07:00', '140/90'),
    reading(6, '07T21:00', '120/75'),
  ];
  // Handed over newest first, the order in which the history queries return them, while the points
  // come out oldest first.
  expect(dayPoints([...readings].reverse())).toEqual([
    { day: '04/03/2026', numbers: [150, 95] },
    { day: '05/03/2026', numbers: [130, 80] },
    { day: '07/03/2026', numbers: [120, 75] },
  ]);
  // A trailing zero goes and a decimal comma becomes a point; pairs and words stay as they are.
  const texts = ['36.50', '39,2', '120/80', 'cao'];
  expect(texts.map(readingText)).toEqual(['36.5', '39.2', '120/80', 'cao']);
});

// Each row is value, minimum, maximum and whether it lies outside. A value equal to a limit is
// inside, null sets no limit, and 0 to 0 judges nothing, so even 500 passes.
it.each([
  [150, 90, 140, true],
  [95, 90, 140, false],
  [85, 90, 140, true],
  [140, 90, 140, false],
  [1, null, 10, false],
  [11, 0, 10, true],
  [500, 0, 0, false],
])('judges %d between %p and %p', (value, min_threshold, max_threshold, outside) => {
  expect(!!alarmAt(value, { min_threshold, max_threshold })).toBe(outside);
});

it('tells a slip of the finger from an alarm', () => {
  const of = (code: string, unit: string, values: string[]) =>
    values.filter((value) => isImpossible({ code, unit }, value));
  // The first number has to be greater than the second, so 80/120 and even 120/120 are refused,
  // while the extreme 240/140 passes.
  expect(of('huyet_ap', 'mmHg', ['240/140', '60/30', '82/1380', '80/120', '120/120'])).toEqual([
    '82/1380',
    '80/120',
    '120/120',
  ]);
  // Both refused values are 36.5 with its decimal point lost or misplaced.
  expect(of('nhiet_do', '°C', ['28', '42.5', '365', '3.65'])).toEqual(['365', '3.65']);
  expect(of('glucose', 'mmol/L', ['1.1', '55', '550'])).toEqual(['550']);
  expect(of('glucose', 'mg/dL', ['40', '550'])).toEqual([]);
  // In the other unit that doctors know
  expect(of('glucose', 'mmol/L', ['98', '126'])).toEqual(['98', '126']);
  // The unit decides: 5.4 is refused here in mg/dL, whereas 1.1 passed above in mmol/L.
  expect(of('glucose', 'mg/dL', ['5.4', '14.2'])).toEqual(['5.4', '14.2']);
  // 12/8 is 120/80 written in tens; the very low 38/18 must still be accepted.
  expect(of('huyet_ap', 'mmHg', ['38/18', '12/8', '16/10'])).toEqual(['12/8', '16/10']);
  // A sign without known bounds accepts anything.
  expect(of('vong_eo', 'cm', ['0', '999'])).toEqual([]);
});

it.each([
  [0, '3.2', '32'],
  [1, '14.5', '98.5'],
  [9, '90', '285'],
  [40, '300', '685'],
])('at %p years, %p kg may be right, %p kg lacks its comma', (years, right, wrong) => {
  // The extra month keeps the age at the intended number of whole years; with 0 it makes a baby
  // one month old.
  const birthday = localTime().subtract(years, 'year').subtract(1, 'month').format('YYYY-MM-DD');
  const isAsked = (value: string) => isImpossible({ code: 'weight', unit: 'kg' }, value, birthday);
  expect([right, wrong].map(isAsked)).toEqual([false, true]);
});

it.each([
  ['39,2', 36, 37.5, '↑'],
  ['88/60', 90, 140, '↓'],
  ['124/78', 90, 140, undefined],
  ['152/88', 90, 140, '↑'],
  ['> 33.3', 3.9, 10, '↑'],
  ['<1.1', 3.9, 10, '↓'],
  [undefined, 90, 140, undefined],
])('%p between %p and %p is marked %p', (value, min_threshold, max_threshold, sign) => {
  // Of a pair, the first number is judged: 88 in 88/60 is below 90. A leading > or < is skipped,
  // so '> 33.3' counts as 33.3.
  expect(alarmOf(value, { min_threshold, max_threshold })?.sign).toBe(sign);
});

it('shows the watched signs with the thresholds of the plan, measured or not', () => {
  const setting = (code: string, is_monitor: 0 | 1) =>
    ({ code, name: code, unit: 'x', is_monitor, min_threshold: 1, max_threshold: 2 }) as const;
  const settings = [setting('spo2', 1), setting('pulse', 0), setting('breath', 1)];
  // Differs from the plan's 1 and 2 on purpose, to prove that the plan's thresholds win.
  const stat = { min_threshold: null, max_threshold: 9 };
  const stats = ['weight', 'spo2'].map((code) => ({ code, name: code, value: '5', stat }));
  const given = [settings as VitalSignSetting[], stats as PersonStat[]] as const;
  // Pulse is switched off and weight isn't in the plan, so both are missing. Breath was never
  // measured and gets its person id from the argument 7.
  expect(watchedSigns(...given, 7)).toMatchObject([
    { code: 'spo2', value: '5', stat: { min_threshold: 1, max_threshold: 2 } },
    { code: 'breath', person_id: 7, stat: { min_threshold: 1, max_threshold: 2 } },
  ]);
  // The plan's settings come first in their own order, then measured signs that it doesn't list.
  expect(allSigns(...given).map(({ code }) => code)).toEqual(['spo2', 'pulse', 'breath', 'weight']);
});

it.each([
  ['glucose', 'mmol/L', 'mg/dL', [70, 180], [3.88, 9.99]],
  ['glucose', 'mg/dL', 'mmol/L', [null, 10], [null, 180]],
  ['glucose', 'mmol/L', 'mmol/máu', [3.9, 10], [3.9, 10]],
  ['cholesterol', 'mmol/L', 'mg/dL', [0, 200], [0, 200]],
])('judges %s in %s by thresholds in %s', (code, unit, own, [min, max], [least, most]) => {
  const setting = { code, name: code, unit: own, is_monitor: 1 } as const;
  const settings = [{ ...setting, min_threshold: min, max_threshold: max }] as VitalSignSetting[];
  const stats = [{ ...setting, unit, value: '25' }] as unknown as PersonStat[];
  const [sign] = watchedSigns(settings, stats, 7);
  // Thresholds follow the unit of the value. Dividing by about 18.02 turns 70 into 3.88 and 180
  // into 9.99, where a plain 18 would give 10. An unknown unit or another substance leaves them
  // unchanged, and null stays null.
  expect(sign?.stat).toEqual({ min_threshold: least, max_threshold: most });
});

it.each([
  [152, [0, 50, 100, 150, 200]],
  [0.3, [0, 0.1, 0.2, 0.3]],
  [0, [0, 0.25, 0.5, 0.75, 1]],
])('has round numbers beside a chart up to %d', (highest, ticks) => {
  // For 152, steps of 25 would reach only 100, so 50 is taken and the ticks end at 200. For 0.3,
  // the exact comparison also proves that no rounding remainder such as 0.30000000000000004 is
  // left.
  expect(ticksTo(highest)).toEqual(ticks);
});

it('names no hour for what was added for a day', () => {
  // Midnight sharp stands for a whole day; a single minute later already counts as a time.
  const times = ['2026-03-04T00:00:00', '2026-03-04T00:01:00', '2026-03-04T06:30:00'];
  expect(times.map(measuredAtText)).toEqual(['04/03/2026', '04/03/2026 00:01', '04/03/2026 06:30']);
});

it('takes today for now or for when a value was typed, and any other day for its beginning', () => {
  // A fixed "now" of 14:30 on 5 March makes the expected texts exact.
  jest.useFakeTimers({ now: new Date(2026, 2, 5, 14, 30) });
  expect(measuredAt({ day: new Date(2026, 2, 5) })).toBe('14:30 05-03-2026');
  expect(measuredAt({ day: new Date(2026, 2, 4) })).toBe('00:00 04-03-2026');
  const typedAt = new Date(2026, 2, 5, 3);
  expect(measuredAt({ typedAt })).toBe('03:00 05-03-2026');
  // A chosen day other than today outweighs the time of typing.
  expect(measuredAt({ typedAt, day: new Date(2026, 2, 4) })).toBe('00:00 04-03-2026');
  // The second argument takes the place of now when no time of typing is given.
  expect(measuredAt({}, new Date(2026, 2, 4, 21, 5))).toBe('21:05 04-03-2026');

  // The phone's clock is ten minutes slow.
  serverClock.hear({ headers: { date: new Date(2026, 2, 5, 14, 40).toUTCString() } });
  // The server's time counts, not the phone's, which still says 14:30.
  expect(measuredAt()).toBe('14:40 05-03-2026');
  expect(measuredAt({ day: new Date(2026, 2, 4) })).toBe('00:00 04-03-2026');
  // The server clock is shared, so its shift is set back to zero before real time returns.
  serverClock.hear({ headers: { date: new Date().toUTCString() } });
  jest.useRealTimers();
});
