import { StyleSheet, View } from 'react-native';
import type { MediaShelf } from '../platform/videoRooms/MediaShelf';
import { Colors } from '../utils/colors';
import { MeetingTile } from './MeetingTile';
import { Pager } from './Pager';
import type { PeerTrackNode } from './peerTrackNodes';

type Props = { pages: PeerTrackNode[]; media?: MediaShelf };

/** One large picture, or several to turn through; the newest is in sight. */
export const Stage = ({ pages, media }: Props) => (
  <View style={styles.stage}>
    <Pager
      pages={pages.map((node) => ({ id: node.id, nodes: [node], weight: 1 }))}
      renderPage={({ nodes }) =>
        nodes.map((node) => <MeetingTile key={node.id} node={node} media={media} />)
      }
    />
  </View>
);

const styles = StyleSheet.create({ stage: { backgroundColor: Colors.black, flex: 1 } });
