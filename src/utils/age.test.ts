import { ageInYears, ageThisYear } from './age';

afterEach(() => jest.useRealTimers());

it.each([
  ['2026-03-04T16:59:00Z', 57, 58],
  ['2026-03-04T17:01:00Z', 58, 58],
])('at %s, whoever was born on March 5, 1968 has had %i birthdays', (now, years, thisYear) => {
  jest.useFakeTimers({ now: new Date(now) });
  for (const birthday of ['1968-03-05', '1968-03-05T00:00:00Z'])
    expect([ageInYears(birthday), ageThisYear(birthday)]).toEqual([years, thisYear]);
});
