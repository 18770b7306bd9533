/*
 * Drives `taps` with bare objects for elements and a fake clock. The tests let something appear,
 * move or go, wait, and ask whether a tap is stray.
 */
import { taps } from './taps';

type Thing = Parameters<typeof taps.isStray>[0]['target'];

const thing = (parentElement: Thing | null = null) => ({
  parentElement,
  isConnected: true,
  // The box never moves, so only `isConnected` can show that a target has gone.
  getBoundingClientRect: () => ({ x: 0, y: 0 }),
});
const tap = (target: Thing, y = 100) =>
  taps.isStray({ target, x: 100, y, time: performance.now() });

/** Time goes on from test to test, as it always does outside. */
let begins = 0;
beforeEach(() => {
  jest.useFakeTimers();
  // `forget` drops the last tap but not the time of the last move, which must lie far back.
  begins += 10_000;
  jest.advanceTimersByTime(begins);
});
afterEach(() => taps.forget());

it('keeps taps from what has only just appeared, however late it came', () => {
  const sheet = thing();
  const confirm = thing(thing(thing(thing(sheet))));
  expect(tap(thing())).toBe(false);
  jest.advanceTimersByTime(2000);
  taps.appear(sheet);
  for (const [pause, isStray] of [
    [50, true],
    [250, true],
    [100, false],
  ] as const) {
    // The pauses add up: taps come 50, 300 and 400 milliseconds after the sheet, against a limit
    // of 350.
    jest.advanceTimersByTime(pause);
    expect(tap(confirm)).toBe(isStray);
  }
});

it('lets "back" be pressed on each screen that it leads to', () => {
  const screen = thing();
  const back = thing(screen);
  taps.mayRepeat(back);
  taps.appear(screen);
  expect(tap(thing(back))).toBe(false);
  expect(tap(thing(screen))).toBe(true);
});

it.each([
  ['the next row, just moved up', 100, 60, true],
  ['the next row, after a look', 100, 400, false],
  ['a row elsewhere', 300, 60, false],
])('after a row has gone late, a tap on %s', (_, y, pause, isStray) => {
  const list = thing();
  const row = () => thing(thing(thing(thing(list))));
  const [first, second] = [row(), row()];
  tap(first);
  jest.advanceTimersByTime(600);
  // The watch looks every 50 milliseconds and notices this at 650. Taps follow at 660, or at 1000,
  // when the 350 are just over.
  first.isConnected = false;
  jest.advanceTimersByTime(pause);
  expect(tap(second, y)).toBe(isStray);
});

it('keeps taps from what has been pushed under the finger, but for "back", which stays where it is', () => {
  const [row, back] = [thing(thing()), thing(thing())];
  taps.mayRepeat(back);
  taps.move();
  jest.advanceTimersByTime(200);
  expect([tap(row), tap(back)]).toEqual([true, false]);
  jest.advanceTimersByTime(200);
  expect(tap(row)).toBe(false);
});

it('leaves the buttons of a row alone that stays', () => {
  const row = thing(thing(thing()));
  const [first, second] = [thing(thing(thing(row))), thing(thing(thing(row)))];
  // All four taps hit one point at once, but no target has gone, so none counts as a follower.
  expect([first, second, first, first].map((target) => tap(target))).not.toContain(true);
});
