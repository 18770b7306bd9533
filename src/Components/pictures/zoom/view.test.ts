/*
 * Checks the geometry of zooming, moving, pulling and turning with plain numbers, without any
 * gestures or rendering.
 */
import { isPulledDown, moveBy, scaleOf, turnBy, WHOLE, zoomTo } from './view';

/**
 * At this shape the whole picture fills the frame exactly, so any zoom above 1 can be moved both
 * ways.
 */
const frame = { width: 400, height: 800, shape: 0.5 };
const CORNER = { x: 0, y: 0 };

it('zooms around the point that is pinched and leaves no gap at an edge', () => {
  // The point lies 100 right of the centre; 100 - 100 * 3 gives x = -200. At zoom 3 the picture is
  // 1200 by 2400, so it can move 400 sideways and 800 up or down.
  const close = zoomTo(WHOLE, 3, { x: 300, y: 400 }, frame);
  expect(close).toEqual({ zoom: 3, x: -200, y: 0 });
  expect(moveBy(close, { x: -999, y: 999 }, frame)).toEqual({ zoom: 3, x: -400, y: 800 });
  // Clamping to a reach of 0 can give -0, which `toEqual` tells from 0; hence `Math.abs`.
  expect(Object.values(zoomTo(close, 0.2, CORNER, frame)).map(Math.abs)).toEqual([1, 0, 0]);
  expect(zoomTo(WHOLE, 99, CORNER, frame).zoom).toBe(8);
});

it.each([
  ['an ECG, lower than the screen', 4, 2, { x: 200, y: 0 }],
  ['an ECG, closer', 4, 8, { x: 1400, y: 0 }],
  ['a photo taken across', 2, 8, { x: 1400, y: 400 }],
  ['a narrow strip', 0.25, 2, { x: 0, y: 400 }],
])('keeps %s in sight, however far it is dragged', (_, shape, zoom, edge) => {
  // With shape 4 and zoom 2 the picture is 800 by 200: it can move (800 - 400) / 2 = 200 sideways,
  // but not up or down.
  const picture = { ...frame, shape };
  const enlarged = zoomTo(WHOLE, zoom, { x: 200, y: 400 }, picture);
  expect(moveBy(enlarged, { x: 9999, y: 9999 }, picture)).toMatchObject(edge);
});

it('shrinks a whole picture that is pulled down, and no other', () => {
  // A pull of 400 gives 1 - 400 / (3 * 800) = 5/6.
  expect([0, 400, 600].map((y) => scaleOf({ ...WHOLE, y }, frame))).toEqual([1, 5 / 6, 3 / 4]);
  expect(scaleOf({ zoom: 2, x: 0, y: 400 }, frame)).toBe(2);
});

it('closes only a whole picture that is pulled past the middle, or fast enough to get there', () => {
  const pulled = (y: number) => moveBy(WHOLE, { x: 50, y }, frame);
  expect(pulled(200)).toEqual({ zoom: 1, x: 0, y: 200 });
  const isClosed = (way: number, speed: number) => isPulledDown(pulled(way), speed, frame);
  expect(isClosed(410, 0)).toBe(true);
  expect(isClosed(390, 0)).toBe(false);
  expect(isClosed(210, 2000)).toBe(true);
  expect(isClosed(190, 2000)).toBe(false);
  expect(isClosed(-10, 9000)).toBe(false);
  expect(isPulledDown({ zoom: 2, x: 0, y: 410 }, 2000, frame)).toBe(false);
});

// At zoom 2 the reach is 200, so x = -200 is the right edge. The flick counts as 50 + 0.3 * 700 =
// 260, more than half the width. A way of 400 downwards outweighs each sideways one, so none of
// them turns.
it.each([
  ['the next, from its right edge', -200, -210, 0, 1],
  ['the former, by a flick from its left edge', 200, 50, 700, -1],
  ['nowhere by a short drag', -200, -150, 0, 0],
  ['nowhere from within the picture', 0, -390, -2000, 0],
  ['nowhere from the other edge', 200, -390, -2000, 0],
])('a drag over an enlarged picture leads to %s', (_, x, way, speed, step) => {
  const begun = { zoom: 2, x, y: 0 };
  expect(turnBy(begun, { x: way, y: 20 }, speed, frame)).toBe(step);
  expect(turnBy(begun, { x: way, y: 400 }, speed, frame)).toBe(0);
});
