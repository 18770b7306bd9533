import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { whiteTexts } from '../Components/texts/whiteTexts';
import { Images } from '../Image/Images';
import { useText } from '../i18n/useText';
import type { MediaShelf } from '../platform/videoRooms/MediaShelf';
import type { PictureSize } from '../platform/videoRooms/protocol';
import { soundsOf } from '../platform/videoRooms/tracksOf';
import { Colors } from '../utils/colors';
import { nameOnTile } from './nameOnTile';
import type { PeerTrackNode } from './peerTrackNodes';
import { VideoTile } from './VideoTile';

type Props = {
  node: PeerTrackNode;
  media?: MediaShelf;
  size?: PictureSize;
  /** As it stands on the tile */
  name?: string;
  /** Stands for somebody whose camera is off. */
  placeholder?: ReactNode;
  /** The whole picture, also where it leaves a margin */
  isWhole?: boolean;
  /** The doctor sees himself as in a mirror, unless he doesn't want to. */
  isMirrored?: boolean;
  isInConference?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** Somebody's camera or shared screen, with his name and whether he can be heard */
export const MeetingTile = ({ node, media, size, style, ...more }: Props) => {
  const { peer, track } = node;
  const isScreen = track?.source === 'screen';
  const t = useText();
  const {
    name = nameOnTile(node, t),
    placeholder,
    isWhole,
    isMirrored = true,
    isInConference,
  } = more;
  // On his own tile the doctor looks whether his microphone is on, also while his screen is heard.
  const isSilent = peer.isLocal || soundsOf(peer).length === 0;
  return (
    <VideoTile
      label={peer.name}
      media={media}
      track={track}
      isMirrored={isMirrored && peer.isLocal && !isScreen}
      isFilled={!isScreen && !isWhole}
      size={size}
      isAway={peer.isAway}
      isInConference={isInConference}
      style={[styles.tile, style]}
    >
      {placeholder ?? <Image source={Images.NO_CAMERA} style={styles.noCamera} />}
      <View style={styles.label}>
        <Text numberOfLines={2} style={whiteTexts.caption}>
          {name}
        </Text>
      </View>
      {peer.audioTrack?.isMuted && !isScreen && isSilent ? (
        <View style={styles.muted}>
          <Image source={Images.MUTE} style={styles.mute} />
        </View>
      ) : null}
    </VideoTile>
  );
};

const above = { position: 'absolute', zIndex: 1 } as const;

const styles = StyleSheet.create({
  tile: { backgroundColor: Colors.gray_910, height: '100%', width: '100%' },
  noCamera: { height: 28, tintColor: Colors.white, width: 28 },
  label: {
    ...above,
    backgroundColor: Colors.backdrop,
    borderRadius: 6,
    bottom: 4,
    left: 4,
    maxWidth: '92%',
    paddingHorizontal: 6,
    paddingVertical: 2,
  },
  muted: {
    ...above,
    backgroundColor: Colors.backdrop,
    borderRadius: 12,
    padding: 4,
    right: 4,
    top: 4,
  },
  mute: { height: 14, tintColor: Colors.white, width: 14 },
});
