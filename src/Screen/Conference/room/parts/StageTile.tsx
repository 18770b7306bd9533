/*
 * Draws one tile of the stage: the picture of a person or his shared screen, with a mark in the
 * corner and, if wanted, figures about the connection. The doctor's own shared screen takes
 * another way and ends in OwnSharedScreen. Marks come from the metadata of the peer, while
 * mirroring, quality and figures follow the settings of the room.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { lazyPart } from '../../../../Components/frame/lazyPart';
import { Images } from '../../../../Image/Images';
import { aboutOf } from '../../../../meeting/aboutPeer';
import { MeetingTile } from '../../../../meeting/MeetingTile';
import type { PeerTrackNode } from '../../../../meeting/peerTrackNodes';
import type { MediaShelf } from '../../../../platform/videoRooms/MediaShelf';
import { useRoomSettings } from '../../../../store/roomSettings';
import { roomColors } from '../roomColors';
import { roomTexts } from '../roomTexts';
import { PersonPicture } from './PersonPicture';

/**
 * Loaded when the figures are first shown. If that fails, the tile simply goes without them.
 */
const PeerRTCStats = lazyPart(
  () => import('../stats/PeerRTCStatsContainer'),
  () => null,
);

const OwnSharedScreen = lazyPart(
  () => import('./OwnSharedScreen'),
  () => null,
);

type Props = {
  node: PeerTrackNode;
  /**
   * Undefined on a page that is out of sight; the figures are then left out too.
   */
  media?: MediaShelf;
  isAlone: boolean;
  /**
   * Shows the picture uncropped, as for the one in the spotlight.
   */
  isWhole: boolean;
  onStopScreen?: () => void;
};

/**
 * Looks at the source first, so the doctor's own screen is "Anh's screen", while his camera is
 * "You (Anh)".
 */
const nameOn = ({ peer, track }: PeerTrackNode) => {
  if (track?.source === 'screen') return `${peer.name}'s screen`;
  return peer.isLocal ? `You (${peer.name})` : peer.name;
};

/** Somebody on the stage */
export const StageTile = ({ node, media, isAlone, isWhole, onStopScreen }: Props) => {
  const { isHandRaised, isBRBOn } = aboutOf(node.peer);
  // Has to stay above the early return below, as hooks must run in the same order at each drawing.
  const { autoSimulcast, mirrorCamera, showStats } = useRoomSettings();
  // Both conditions are needed: his own camera and the screens of others are drawn as usual tiles.
  if (node.peer.isLocal && node.track?.source === 'screen')
    return <OwnSharedScreen name={nameOn(node)} onStop={onStopScreen} />;
  // The full size is asked for when the tile has the page to itself, or when autoSimulcast is off;
  // else a medium one will do.
  return (
    <View style={styles.box}>
      <MeetingTile
        isInConference
        node={node}
        media={media}
        name={nameOn(node)}
        size={isAlone || !autoSimulcast ? 'full' : 'medium'}
        isWhole={isWhole}
        isMirrored={mirrorCamera}
        placeholder={<PersonPicture peer={node.peer} size={96} />}
        style={styles.tile}
      />
      {isHandRaised ? (
        <Image source={Images.RAISEHAND} resizeMode="contain" style={[styles.mark, styles.hand]} />
      ) : null}
      {isBRBOn && !isHandRaised ? <Text style={[styles.mark, styles.away]}>BRB</Text> : null}
      {showStats && media ? <PeerRTCStats node={node} media={media} /> : null}
    </View>
  );
};

/**
 * Both marks lie in the same corner, which is why a raised hand hides the BRB sign.
 */
const styles = StyleSheet.create({
  box: { flex: 1 },
  tile: { backgroundColor: roomColors.surface, borderRadius: 16 },
  mark: { left: 10, position: 'absolute', top: 10 },
  hand: { height: 28, width: 28 },
  away: {
    ...roomTexts.caption,
    color: roomColors.text,
    borderColor: roomColors.text,
    borderRadius: 4,
    borderWidth: 1,
    paddingHorizontal: 4,
  },
});
