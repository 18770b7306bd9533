import { atMostEvery } from './atMostEvery';

test('runs at once, seldom while called often, and after the last call', () => {
  jest.useFakeTimers();
  let value = 0;
  const seen: number[] = [];
  const { call, end } = atMostEvery(100, () => seen.push(value));
  for (value = 1; value <= 25; value++) {
    call();
    jest.advanceTimersByTime(10);
  }
  jest.advanceTimersByTime(1000);
  expect(seen).toEqual([1, 10, 20, 26]);
  call();
  call();
  end();
  jest.advanceTimersByTime(1000);
  expect(seen).toHaveLength(5);
});
