/*
 * Checks the date rules for beds and stays: rounding, least length, the real end of a stay, and
 * how stays become cards and lanes in a week. The moment that counts as now is passed in wherever
 * a result depends on it, so the tests give the same answer on any day. Most dates lie around
 * Monday, 21 December 2026.
 */
import type { Reservation, ReservationNote, ReservationRow } from '../../api/records/beds';
import { changeLanguage } from '../../i18n/i18n';
import { hospitalTime } from '../../utils/hospitalClock';
import { firstSpan } from './assign/records';
import { cardsOf } from './bed/records';
import { lanesOf } from './bed/timeTable/records';
import {
  daysFromToday,
  endOfStay,
  isOvertime,
  nextHalfHour,
  toMinute,
  weekOf,
  withLeastStay,
} from './records';
import { diaryOf, stayLength } from './stay/records';
import { rangeOf } from './ward/records';

/**
 * A text without a zone is read as hospital time; those ending in Z are UTC, seven hours behind
 * it.
 */
const at = (text: string) => hospitalTime(text);
/**
 * A running stay from Monday 14:00 to Wednesday 10:00, unless the test changes it. The cast lets
 * it leave out the other fields of a row.
 */
const stay = (given: Partial<ReservationRow>) =>
  ({
    ID: 1,
    name: 'Hoa',
    status: 2,
    date_in: '2026-12-21T14:00:00',
    date_out: '2026-12-23T10:00:00',
    ...given,
  }) as ReservationRow;

it('begins with the next half hour and lasts at least one', () => {
  const rounded = (text: string) => toMinute(nextHalfHour(at(text)));
  expect(rounded('2026-12-21T10:00:00')).toBe('2026-12-21 10:00');
  expect(rounded('2026-12-21T10:00:01')).toBe('2026-12-21 10:30');
  // Rounding up may cross midnight, and here even the year.
  expect(rounded('2026-12-31T23:45:00')).toBe('2027-01-01 00:00');
  const { timeOut } = withLeastStay({
    timeIn: at('2026-12-21T15:00:00'),
    timeOut: at('2026-12-21T14:30:00'),
  });
  // The end lay before the beginning, so it moves to 15:00 plus half an hour.
  expect(toMinute(timeOut)).toBe('2026-12-21 15:30');
});

it('looks for beds from now when the time of who is moved is over', () => {
  const now = at('2026-12-21T10:30:00');
  const endOf = (date_out?: string) => {
    const previous = date_out ? ({ date_out } as Reservation) : undefined;
    return toMinute(firstSpan(previous, now).timeOut);
  };
  expect(endOf()).toBe('2026-12-21 14:30');
  expect(endOf('2026-12-24T08:00:00')).toBe('2026-12-24 08:00');
  // This end is already past at 10:30, so the result is the same as with no previous stay.
  expect(endOf('2026-12-21T08:00:00')).toBe('2026-12-21 14:30');
});

it('counts the days to a day, whatever the hour', () => {
  const now = at('2026-12-29T16:44:00');
  const days = ['2027-04-10T10:00:00', '2026-12-30T00:00:00', '2026-12-29T23:30:00', '2025-12-29'];
  // The last day lies a year back and still counts as 365, because the distance has no sign. 23:30
  // today is 0 days away and midnight half an hour later is 1.
  expect(days.map((day) => daysFromToday(at(day), now))).toEqual([102, 1, 0, 365]);
});

it('tells how long a stay is', () => {
  const from = '2026-12-21T08:00:00';
  // Written without a zone, like the times of a stay.
  const after = (hours: number) => at(from).add(hours, 'hour').format('YYYY-MM-DDTHH:mm:ss');
  // Units come back as translation keys; cutting off "calendar." leaves short words to compare.
  const text = (to: string) =>
    stayLength(from, to)
      .map(([count, unit]) => `${count}${unit.slice('calendar.'.length)}`)
      .join(' ');
  // Parts of a half hour count as a whole one: 4.25 hours show 30 minutes and 4.75 become 5 hours.
  // An end before the beginning shows as 0 hours.
  const cases = [
    [4, '4hour'],
    [4.25, '4hour 30minute'],
    [4.75, '5hour'],
    [1 / 3, '30minute'],
    [23.75, '24hour'],
    [24 + 1 / 6, '1day 30minute'],
    [48, '2day'],
    [0, '0hour'],
    [-5, '0hour'],
    // Neither an hour too much nor a day below zero
    [60.9 * 24, '2month'],
    [400 * 24, '1year 1month 4day'],
  ] as const;
  // The hours are compared along with the text, so that a failure tells which case it was.
  for (const [hours, shown] of cases) expect([hours, text(after(hours))]).toEqual([hours, shown]);
});

it('ends a stay when the patient has left his bed, and is late only while he is there', () => {
  const left = { date_out_actual: '2026-12-22T04:00:00.000Z' };
  // Discharged, or in another bed
  for (const status of [4, 6] as const)
    expect(endOfStay(stay({ status, ...left }))).toBe(left.date_out_actual);
  // With a status that doesn't mean he left, the actual time is ignored and the planned end
  // counts.
  expect(endOfStay(stay({ status: 3, ...left }))).toBe('2026-12-23T10:00:00');
  // Moved at one, an hour before he was to come
  const moved = stay({ status: 6, date_out_actual: '2026-12-21T06:00:00.000Z' });
  // 06:00 UTC is 13:00 in the hospital, before the 14:00 of `date_in`, so the stay ends as it
  // begins and has no negative length.
  expect(endOfStay(moved)).toBe(moved.date_in);
  // The minute of the planned end itself is already late.
  const [before, then] = [at('2026-12-23T09:59:00'), at('2026-12-23T10:00:00')];
  expect([isOvertime(stay({}), before), isOvertime(stay({}), then)]).toEqual([false, true]);
  expect(isOvertime(stay({ status: 4 }), then)).toBe(false);
  expect(isOvertime(stay({ date_out: undefined }), then)).toBe(false);
});

it('begins the week on Monday in every language', async () => {
  for (const language of ['vi', 'en', 'fr'] as const) {
    await changeLanguage(language);
    // The 27th is a Sunday, where a week that began on Sunday would give other dates.
    const { from, to } = weekOf(at('2026-12-27T22:00:00'));
    expect([toMinute(from), toMinute(to)]).toEqual(['2026-12-21 00:00', '2026-12-27 23:59']);
  }
  const month = rangeOf('month', at('2026-02-10T08:00:00'));
  expect(toMinute(month.to)).toBe('2026-02-28 23:59');
});

it('draws a stay on each day of this week that it touches', () => {
  // Status 4 by default, so that the stay is over and its cards end at `date_out`.
  const cards = (given: Partial<ReservationRow>) =>
    cardsOf(stay({ status: 4, ...given }), at('2026-12-23T12:00:00')).map(
      ({ day, startTime, endTime }) => `${day} ${startTime}-${endTime}`,
    );
  expect(cards({})).toEqual(['1 14:00-23:59', '2 00:00-23:59', '3 00:00-10:00']);
  // An end at midnight leaves no empty card on the following day.
  expect(cards({ date_out: '2026-12-22T00:00:00' })).toEqual(['1 14:00-23:59']);
  // It began on Saturday of the week before, so its first card starts on Monday at midnight.
  expect(cards({ date_in: '2026-12-19T20:00:00', date_out: '2026-12-22T09:00:00' })).toEqual([
    '1 00:00-23:59',
    '2 00:00-09:00',
  ]);
  // 09:30 UTC is 16:30 in the hospital, and the actual end goes before the planned one.
  expect(cards({ date_out_actual: '2026-12-21T09:30:00.000Z' })).toEqual(['1 14:00-16:30']);
  // An empty actual end counts as none.
  expect(cards({ date_out_actual: '' })).toEqual(cards({}));
  // A stay without length draws nothing.
  expect(cards({ date_out: '2026-12-21T14:00:00' })).toEqual([]);
  // Days after Sunday belong to the next week and are cut off.
  expect(cards({ date_in: '2026-12-27T21:00:00', date_out: '2026-12-30T09:00:00' })).toEqual([
    '7 21:00-23:59',
  ]);
  // Late or without a planned end, and still there
  for (const date_out of ['2026-12-22T09:00:00', undefined])
    expect(cards({ status: 2, date_out })).toEqual([
      '1 14:00-23:59',
      '2 00:00-23:59',
      '3 00:00-23:59',
    ]);
});

it('keeps the diary of a stay apart from those before and after it', () => {
  const entry = (ID: number, status: number, type_able_id: number) =>
    ({ ID, status, type_able_id }) as ReservationNote;
  // Newest first: two entries of stay 2, then three of stay 1.
  const all = [entry(5, 5, 2), entry(4, 7, 2), entry(3, 6, 1), entry(2, 5, 1), entry(1, 2, 1)];
  const ids = (stayId: number) => diaryOf(all, stayId).map((group) => group.map(({ ID }) => ID));
  // The stay's own entries come first, then those of the earlier stay. Seen from stay 1, the later
  // entries are left out.
  expect(ids(2)).toEqual([
    [5, 4],
    [3, 2, 1],
  ]);
  expect(ids(1)).toEqual([[3, 2, 1]]);
  // Without entries there is still one group, an empty one.
  expect(diaryOf([], 1)).toEqual([[]]);
});

it('shows a late patient beside the next one, and everybody else in the whole column', () => {
  const card = (courseId: string, day: number, startTime: string, endTime: string) => ({
    courseId,
    day,
    startTime,
    endTime,
    color: '',
  });
  // "next" stands before "late" on purpose: lanes go by the start time, not by the order of the
  // list.
  const events = [
    card('next', 4, '09:00', '23:59'),
    card('late', 4, '00:00', '23:59'),
    card('before', 3, '00:00', '23:59'),
    card('morning', 5, '00:00', '10:00'),
    card('noon', 5, '10:00', '14:00'),
  ];
  const places = lanesOf(events);
  const shown = events.map((event) => {
    const { lane = 0, lanes } = places.get(event) ?? {};
    return `${event.courseId} ${lane + 1}/${lanes}`;
  });
  // Both cards of day 4 run until 23:59 and share the column. On day 5 "noon" starts just as
  // "morning" ends, so each has the full width.
  expect(shown).toEqual(['next 2/2', 'late 1/2', 'before 1/1', 'morning 1/1', 'noon 1/1']);
});
