/*
 * Pins down who appears on the stage and in the strip, and where a released card comes to rest,
 * using plain objects without a real room.
 */
import type { PeerTrackNode } from '../../../meeting/peerTrackNodes';
import { cardPlace } from './cardPlace';
import { stagePages, stripNodes } from './stagePages';

/**
 * Holds just the fields these tests need; the cast hides that the others are undefined.
 */
const node = (id: string, source = 'regular', isLocal = false) =>
  ({ id, peer: { isLocal }, track: { source } }) as PeerTrackNode;

test('the stage shows shared screens, then whom the doctor follows, else himself', () => {
  const nodes = [node('lan'), node('anh', 'regular', true), node('slides', 'screen')];
  const ids = (found: readonly PeerTrackNode[]) => found.map(({ id }) => id);
  expect(ids(stagePages(nodes, 'lan'))).toEqual(['slides', 'lan']);
  expect(ids(stagePages(nodes.slice(0, 2)))).toEqual(['anh']);
  expect(ids(stripNodes(nodes))).toEqual(['anh', 'lan']);
});

// Free space is 390 - 150 = 240 across and 844 - 110 = 734 down, so 100 goes to 0, 130 to 240, and
// 800 is held at 734.
test('a card that is let go rests at the nearer side, whole within the window', () => {
  const card = { width: 150, height: 110 };
  const frame = { width: 390, height: 844 };
  expect(cardPlace({ x: 100, y: -30 }, card, frame)).toEqual({ x: 0, y: 0 });
  expect(cardPlace({ x: 130, y: 800 }, card, frame)).toEqual({ x: 240, y: 734 });
});
