/*
 * Checks the order of `stagePages`: a shared screen precedes the followed person, and the local
 * tile appears when there is neither.
 */
import type { PeerTrackNode } from './peerTrackNodes';
import { stagePages } from './stagePages';

const node = (id: string, source = 'regular', isLocal = false) =>
  ({ id, peer: { isLocal }, track: { source } }) as PeerTrackNode;

test('the stage shows shared screens, then whom the doctor follows, else himself', () => {
  const nodes = [node('lan'), node('anh', 'regular', true), node('slides', 'screen')];
  const ids = (found: readonly PeerTrackNode[]) => found.map(({ id }) => id);
  expect(ids(stagePages(nodes, 'lan'))).toEqual(['slides', 'lan']);
  // The slice drops `slides` and nobody is followed, so the local `anh` remains.
  expect(ids(stagePages(nodes.slice(0, 2)))).toEqual(['anh']);
});
