/*
 * Lays a scrolling box over a tile, with one block of figures for each size of its picture.
 * Picture and sound are looked up separately on the same shelf, and each block repeats the same
 * sound figures.
 */
import { ScrollView, StyleSheet } from 'react-native';
import type { PeerTrackNode } from '../../../../meeting/peerTrackNodes';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import { Colors } from '../../../../utils/colors';
import { PeerRTCStatsView } from './PeerRTCStatsView';
import { useTrackFigures } from './useTrackFigures';

type Props = { node: PeerTrackNode; media: MediaShelf };

/** Connection statistics over a tile */
export default function PeerRTCStatsContainer({ node: { peer, track }, media }: Props) {
  const layers = useTrackFigures(media, track);
  // The microphone doesn't belong to a shared screen, so no sound is looked up there.
  const [audio] = useTrackFigures(media, track?.source === 'screen' ? undefined : peer.audioTrack);
  // A muted or unmeasured picture has no entries; the single undefined still gives one block, with
  // zeros.
  return (
    <ScrollView style={styles.box}>
      {(layers.length > 0 ? layers : [undefined]).map((video) => (
        <PeerRTCStatsView
          key={video?.layer ?? ''}
          videoTrackStats={video}
          audioTrackStats={audio}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: {
    backgroundColor: Colors.shade_60,
    borderRadius: 8,
    left: 8,
    maxHeight: 170,
    minWidth: 124,
    position: 'absolute',
    top: 8,
  },
});
