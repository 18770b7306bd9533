/*
 * Checks which tile is on the stage and which one is marked, on nodes that the real
 * everybodysNodes builds from bare peers. Each test renders the hook, follows tiles by id and
 * reads the result after every choice.
 */
import { act, renderHook } from '@testing-library/react-native';
import { everybodysNodes } from '../../../meeting/peerTrackNodes';
import type { Peer, Track } from '../../../platform/videoRooms/records';
import { useChosenTile } from './useChosenTile';

const person = (peerID: string, isLocal: boolean, auxiliaryTracks: Partial<Track>[] = []) =>
  ({ peerID, isLocal, auxiliaryTracks }) as Peer;

test('a colleague who listens without a camera can be looked at like any other', () => {
  const nodes = everybodysNodes([person('lan', false), person('anh', true)]);
  const { result } = renderHook(() => useChosenTile(nodes));
  expect(result.current.seen?.peer.peerID).toBe('anh');
  // A tile's id is the peerID followed by the kind of tile, here "lan" and "regular".
  act(() => result.current.follow('lanregular'));
  expect(result.current.seen?.peer.peerID).toBe('lan');
});

test('a shared screen can be left and looked at again, and whatever is on the stage is marked', () => {
  const slides = [{ type: 'video', source: 'screen' }] as const;
  const nodes = everybodysNodes([person('lan', false, [...slides]), person('anh', true)]);
  const { result } = renderHook(() => useChosenTile(nodes));
  // The leading undefined reads the mark before any choice, when the shared screen has taken the
  // stage by itself.
  const marked = [undefined, 'lanregular', 'lanscreen', 'lanregular', 'anhregular'].map((id) => {
    if (id) act(() => result.current.follow(id));
    return result.current.followedId;
  });
  expect(marked).toEqual(['lanscreen', 'lanregular', 'lanscreen', 'lanregular', 'anhregular']);
});
