/*
 * Follows the order and timing of batches on a fake clock, two tasks per 50 milliseconds.
 */
import { inBatches } from './inBatches';

test('a few tasks run at once, the others after a pause and in order', () => {
  jest.useFakeTimers();
  const done: number[] = [];
  const runsAfter = (time: number) => {
    jest.advanceTimersByTime(time);
    return done.splice(0);
  };
  const add = inBatches(2, 50);
  for (const number of [1, 2, 3, 4, 5]) add(() => done.push(number));
  expect(runsAfter(0)).toEqual([1, 2]);
  expect(runsAfter(50)).toEqual([3, 4]);
  // Added during the pause, it has to queue behind 5.
  add(() => done.push(6));
  expect(runsAfter(49)).toEqual([]);
  expect(runsAfter(1)).toEqual([5, 6]);
  expect(runsAfter(100)).toEqual([]);
  // The last pause ended with nothing waiting, so both places are free.
  add(() => done.push(7));
  expect(runsAfter(0)).toEqual([7]);
});
