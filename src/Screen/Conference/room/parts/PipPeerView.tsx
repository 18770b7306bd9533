/*
 * Picks one tile for the picture-in-picture window and draws it without names or buttons. The
 * pages are built as for the stage, with four to a page, and tileInPicture takes one of them.
 */
import { StyleSheet } from 'react-native';
import { VideoTile } from '../../../../meeting/VideoTile';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import type { Peer } from '../../../../platform/videoRooms/records';
import { useRoomSettings } from '../../../../store/roomSettings';
import { gridPages, isInSpotlight, stageTiles, tileInPicture } from '../people';
import { roomColors } from '../roomColors';
import { PersonPicture } from './PersonPicture';

type Props = { peers: readonly Peer[]; media?: MediaShelf; spotlight?: string | null };

/** The room as a small picture above other apps: one of the others, and nothing else */
export default function PipPeerView({ peers, media, spotlight }: Props) {
  const { mirrorCamera } = useRoomSettings();
  // With the doctor, Lan and Dung in the room it is Lan; the doctor himself comes when nobody else
  // is there.
  const node = tileInPicture(gridPages(stageTiles(peers), 4, spotlight));
  // Nobody is on the stage, for example when there are only guests.
  if (!node) return null;
  const { peer, track } = node;
  // A shared screen is neither mirrored nor cropped, as its text has to stay readable to the edge.
  const isScreen = track?.source === 'screen';
  return (
    <VideoTile
      isInConference
      label={peer.name}
      media={media}
      track={track}
      size="small"
      isMirrored={mirrorCamera && peer.isLocal && !isScreen}
      isFilled={!isScreen && !isInSpotlight(node, spotlight)}
      isAway={peer.isAway}
      style={styles.picture}
    >
      <PersonPicture peer={peer} size={96} />
    </VideoTile>
  );
}

const styles = StyleSheet.create({ picture: { backgroundColor: roomColors.surface, flex: 1 } });
