import { act, renderHook } from '@testing-library/react-native';
import { everybodysNodes } from '../../../meeting/peerTrackNodes';
import type { Peer } from '../../../platform/videoRooms/records';
import { useChosenTile } from './useChosenTile';

test('a colleague who listens without a camera can be looked at like any other', () => {
  const person = (peerID: string, isLocal: boolean) =>
    ({ peerID, isLocal, auxiliaryTracks: [] }) as unknown as Peer;
  const nodes = everybodysNodes([person('lan', false), person('anh', true)]);
  const { result } = renderHook(() => useChosenTile(nodes));
  expect(result.current.seen?.peer.peerID).toBe('anh');
  act(() => result.current.follow('lanregular'));
  expect(result.current.seen?.peer.peerID).toBe('lan');
});
