/*
 * Puts a Pager on a black background and draws a MeetingTile for each node of a page. Which page
 * is in front, and what happens when the doctor turns it, is left to sight, which goes through
 * unchanged. Pages out of sight get their tiles just the same.
 */
import { StyleSheet, View } from 'react-native';
import type { MediaShelf } from '../platform/videoRooms/MediaShelf';
import { Colors } from '../utils/colors';
import { MeetingTile } from './MeetingTile';
import { Pager } from './Pager';
import type { Sight } from './useSight';

type Props = { sight: Sight; media?: MediaShelf };

/** One large picture, or several to turn through; the newest is in sight. */
export const Stage = ({ sight, media }: Props) => (
  <View style={styles.stage}>
    <Pager
      sight={sight}
      renderPage={({ nodes }) =>
        nodes.map((node) => <MeetingTile key={node.id} node={node} media={media} />)
      }
    />
  </View>
);

const styles = StyleSheet.create({ stage: { backgroundColor: Colors.black, flex: 1 } });
