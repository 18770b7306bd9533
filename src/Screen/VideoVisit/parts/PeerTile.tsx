/*
 * Draws one node of a meeting as a rounded video tile, with the person's initials in a circle as
 * the content behind a missing picture.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { textStyles } from '../../../Components/texts/textStyles';
import type { PeerTrackNode } from '../../../meeting/peerTrackNodes';
import { VideoTile } from '../../../meeting/VideoTile';
import type { MediaShelf } from '../../../platform/videoRooms/MediaShelf';
import { Colors } from '../../../utils/colors';
import { initialsOf } from '../records';

/**
 * The caller's style is applied after the tile's own, so it sets the size and may override the
 * colour or the corners. Only the doctor's own camera is mirrored; a shared screen would show its
 * text reversed.
 */
type Props = { node: PeerTrackNode; media?: MediaShelf; style: StyleProp<ViewStyle> };

/** Somebody in the visit, or his initials while his camera is off. */
export const PeerTile = ({ node: { peer, track }, media, style }: Props) => (
  <VideoTile
    label={peer.name}
    media={media}
    track={track}
    isMirrored={peer.isLocal && track?.source === 'regular'}
    isAway={peer.isAway}
    style={[styles.tile, style]}
  >
    <View style={styles.circle}>
      <Text style={textStyles.huge}>{initialsOf(peer.name)}</Text>
    </View>
  </VideoTile>
);

/**
 * The radius is half of the width and height, 50 of 100, which makes the box a circle.
 */
const styles = StyleSheet.create({
  tile: { backgroundColor: Colors.blue_350, borderRadius: 20 },
  circle: {
    alignItems: 'center',
    backgroundColor: Colors.red_400,
    borderRadius: 50,
    height: 100,
    justifyContent: 'center',
    width: 100,
  },
});
