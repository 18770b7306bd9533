/*
 * Checks cardPlace at both sides and at both vertical limits.
 */
import { cardPlace } from './cardPlace';

test('a card that is let go rests at the nearer side, whole within the window', () => {
  const card = { width: 150, height: 110 };
  const frame = { width: 390, height: 844 };
  expect(cardPlace({ x: 100, y: -30 }, card, frame)).toEqual({ x: 0, y: 0 });
  // The card's middle, 130 + 75 = 205, lies beyond the window's, 195, so x becomes 390 - 150.
  expect(cardPlace({ x: 130, y: 800 }, card, frame)).toEqual({ x: 240, y: 734 });
});
