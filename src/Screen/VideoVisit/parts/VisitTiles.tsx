import { ScrollView, StyleSheet } from 'react-native';
import type { Nodes } from '../../../meeting/peerTrackNodes';
import type { MediaShelf } from '../../../platform/videoRooms/MediaShelf';
import { useIsWide } from '../../../utils/useOwnWidth';
import { PeerTile } from './PeerTile';

/** On a phone all of them are in sight at once. */
const PLACE = 600;
const HIGHEST = 300;

type Props = { nodes: Nodes; media?: MediaShelf };

/**
 * Everybody in the visit: below each other on a phone. In a wide window the patient fills it, and the
 * doctor sees himself in a corner.
 */
export const VisitTiles = ({ nodes, media }: Props) => {
  const { isWide, onLayout } = useIsWide();
  const styleOf = ({ peer }: Nodes[number]) => {
    if (!isWide) return { height: Math.min(PLACE / nodes.length, HIGHEST) };
    return peer.isLocal && nodes.length > 1 ? styles.corner : styles.large;
  };
  return (
    <ScrollView onLayout={onLayout} contentContainerStyle={isWide ? styles.stage : styles.rows}>
      {nodes.map((node) => (
        <PeerTile key={node.id} node={node} media={media} style={styleOf(node)} />
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  rows: { gap: 12 },
  stage: { flexDirection: 'row', gap: 12, height: '100%' },
  large: { flex: 1 },
  corner: { bottom: 12, height: 150, position: 'absolute', right: 12, width: 200, zIndex: 1 },
});
